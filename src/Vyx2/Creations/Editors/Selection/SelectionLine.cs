using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>One side of a frame: a light line, with a dark one behind it that shows at its rims.</summary>
public sealed class SelectionLine : Component
{
    public LineRenderer Line { get; set; } = null!;

    public LineRenderer Rim { get; set; } = null!;

    /// <summary>In pixels of a window that is 720 high, as is the other.</summary>
    public float Width { get; set; } = 3f;

    public float RimWidth { get; set; } = 7f;

    public void Place(Vector3 start, Vector3 end, float pixel)
    {
        Line.Start = start;
        Line.End = end;
        Line.Width = Width * pixel;
        Rim.Start = start;
        Rim.End = end;
        Rim.Width = RimWidth * pixel;
    }

    public void SetPlain(bool isPlain) => Rim.Enabled = !isPlain;
}
