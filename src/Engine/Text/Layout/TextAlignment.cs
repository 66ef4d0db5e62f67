namespace Engine.Text;

/// <summary>
/// Combines a horizontal alignment of the lines with a vertical alignment of the whole text.
/// Files store these numbers, so they must stay the same.
/// </summary>
[Flags]
public enum TextAlignment
{
    Left = 1,
    Center = 2,
    Right = 4,

    /// <summary>Widens the spaces so that each line fills the width, except for the last line of a paragraph.</summary>
    Justified = 8,

    /// <summary>Widens the spaces so that every line fills the width, including the last line of a paragraph.</summary>
    Flush = 16,

    /// <summary>Centres the visible shape of each line, instead of the space that its letters take.</summary>
    GeometryCenter = 32,

    Top = 256,
    Middle = 512,
    Bottom = 1024,

    /// <summary>Puts the baseline of the first line at half the height of the box.</summary>
    Baseline = 2048,

    /// <summary>Centres the lines vertically, from the capital letters of the first one to the baseline of the last one.</summary>
    Midline = 4096,

    /// <summary>Centres the capital letters of the first line vertically.</summary>
    Capline = 8192,

    TopLeft = Top | Left,
    TopCenter = Top | Center,
    TopRight = Top | Right,
    MiddleLeft = Middle | Left,
    MiddleCenter = Middle | Center,
    MiddleRight = Middle | Right,
    BottomLeft = Bottom | Left,
    BottomCenter = Bottom | Center,
    BottomRight = Bottom | Right,
}
