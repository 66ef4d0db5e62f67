namespace Zephra.Avatars;

/// <summary>An item of an avatar in the oldest stored form.</summary>
public class AvatarItemModel
{
    public string? ObjectId { get; set; }

    public string? InventoryId { get; set; }

    public string? GraphicsKey { get; set; }

    public List<Color>? Colors { get; set; }

    public string? Type { get; set; }
}
