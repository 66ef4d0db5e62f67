namespace Engine.Text;

/// <summary>
/// A line of text, as a range of clusters. Positions are relative to the upper-left corner of
/// the text's box, with y pointing down.
/// </summary>
internal record struct TextLine
{
    public int First;

    /// <summary>The index after the last cluster, including spaces at the end and the line break.</summary>
    public int Next;

    /// <summary>The index after the last cluster that counts for the width.</summary>
    public int ShownEnd;

    public bool EndsParagraph;
    public bool HasEllipsis;

    /// <summary>Whether the line ends with a hyphen inside a word.</summary>
    public bool HasHyphen;
    public float Width;
    public float Ascent;
    public float Descent;
    public float X;
    public float Baseline;

    /// <summary>The cluster whose style applies to the ellipsis or hyphen at the end of the line.</summary>
    public readonly int TailModel => Math.Max(First, ShownEnd - 1);

    public readonly bool HasTail => HasEllipsis || HasHyphen;

    public readonly float Top => Baseline - Ascent;

    public readonly float Bottom => Baseline + Descent;

    public readonly ShapedText TailIn(FontFace face) => HasEllipsis ? face.Dots : face.Hyphen;
}
