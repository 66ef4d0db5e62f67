namespace Engine.Text;

/// <summary>Whether a text goes on in a new line at the edge of its box; the numbers stand in files.</summary>
public enum TextWrapping
{
    Off = 0,
    On = 1,

    /// <summary>Blanks at the end of a line take room and may wrap, as they must while a text is edited.</summary>
    KeepWhiteSpace = 2,
}
