namespace Engine.Text;

/// <summary>A line by the clusters it holds. Distances count from the upper-left corner of the text's box, y down.</summary>
internal record struct TextLine
{
    public int First;

    /// <summary>Behind the last cluster, blanks at the end and the sign of a new line included.</summary>
    public int Next;

    /// <summary>Behind the last cluster that counts for the width.</summary>
    public int ShownEnd;

    public bool EndsParagraph;
    public bool HasEllipsis;

    /// <summary>Whether the line ends inside a word that may be divided there.</summary>
    public bool HasHyphen;
    public float Width;
    public float Ascent;
    public float Descent;
    public float X;
    public float Baseline;

    /// <summary>The cluster that the dots or the hyphen at the end look like.</summary>
    public readonly int TailModel => Math.Max(First, ShownEnd - 1);

    public readonly bool HasTail => HasEllipsis || HasHyphen;

    public readonly float Top => Baseline - Ascent;

    public readonly float Bottom => Baseline + Descent;

    public readonly ShapedText TailIn(FontFace face) => HasEllipsis ? face.Dots : face.Hyphen;
}
