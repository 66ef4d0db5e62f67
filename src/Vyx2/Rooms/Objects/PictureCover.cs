using Engine.Drawing;

namespace Vyx2.Rooms;

/// <summary>How a picture looks while a switch is on.</summary>
[Authored]
public sealed class PictureCover
{
    public string Switch { get; set; } = "";

    public Sprite Sprite { get; set; } = null!;
}
