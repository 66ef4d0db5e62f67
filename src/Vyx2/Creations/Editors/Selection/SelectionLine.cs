using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>One side of a selection frame: a light line, and behind it a wider dark one that forms its rims.</summary>
public sealed class SelectionLine : Component
{
    public LineRenderer Line { get; set; } = null!;

    public LineRenderer Rim { get; set; } = null!;

    /// <summary>Width of the light line, in pixels of a window that is 720 pixels high; the rim's width has the same unit.</summary>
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
