namespace Vyx2.Rooms;

/// <summary>A sprite that replaces another one while a switch is on.</summary>
[Authored]
public sealed class PictureCover
{
    public string Switch { get; set; } = "";

    /// <summary>Key of the sprite. It is loaded only when it is first shown, because most replacements belong to other days.</summary>
    public string Sprite { get; set; } = "";
}
