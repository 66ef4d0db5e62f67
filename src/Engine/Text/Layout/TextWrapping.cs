namespace Engine.Text;

/// <summary>Whether text continues on a new line at the edge of its box. Files store these numbers, so they must stay the same.</summary>
public enum TextWrapping
{
    Off = 0,
    On = 1,

    /// <summary>Like On, but spaces at the end of a line keep their width and may wrap too. Text that is being edited needs this.</summary>
    KeepWhiteSpace = 2,

    /// <summary>Like On, but a word that is longer than a line is not divided. With <see cref="TextOverflow.Ellipsis"/> it ends in dots.</summary>
    WholeWords = 3,
}
