using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>A background for texts, and the margins between its edges and the letters.</summary>
[Authored]
public sealed class BackgroundSetting
{
    public Sprite? Image { get; set; }

    public float Left { get; set; }

    public float Top { get; set; }

    public float Right { get; set; }

    public float Bottom { get; set; }
}
