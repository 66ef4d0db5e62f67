namespace Vyx2.Rooms;

/// <summary>How a picture looks while a switch is on.</summary>
[Authored]
public sealed class PictureCover
{
    public string Switch { get; set; } = "";

    /// <summary>The key of the sprite, which is read when it is first shown: there are more for other days.</summary>
    public string Sprite { get; set; } = "";
}
