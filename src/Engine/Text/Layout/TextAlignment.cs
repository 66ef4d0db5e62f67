namespace Engine.Text;

/// <summary>One value for the lines joined with one for the block; the numbers stand in files.</summary>
[Flags]
public enum TextAlignment
{
    Left = 1,
    Center = 2,
    Right = 4,

    /// <summary>Stretches the blanks of every line but the last of a paragraph.</summary>
    Justified = 8,

    /// <summary>Stretches the blanks of the last lines too.</summary>
    Flush = 16,

    /// <summary>Centres what is seen of the letters, not the room they take.</summary>
    GeometryCenter = 32,

    Top = 256,
    Middle = 512,
    Bottom = 1024,

    /// <summary>Puts the first line's baseline at half the height.</summary>
    Baseline = 2048,

    /// <summary>Centres what is seen of the letters.</summary>
    Midline = 4096,

    /// <summary>Centres the capital letters.</summary>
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
