namespace Vyx2.Creations;

/// <summary>The format in which old documents store an avatar's mood and emote. It is only read.</summary>
public sealed class AvatarAnimationElementModel(string? name = "")
{
    public string? Name = name;
    public string? ShopListingId;
    public string? InventoryId;

    public AvatarAnimationElementModel Clone() => (AvatarAnimationElementModel)MemberwiseClone();
}
