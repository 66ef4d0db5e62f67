namespace Vyx2.Creations;

/// <summary>What old documents hold for an avatar's mood and emote. It is read and never written.</summary>
public sealed class AvatarAnimationElementModel(string? name = "")
{
    public string? Name = name;
    public string? ShopListingId;
    public string? InventoryId;

    public AvatarAnimationElementModel Clone() => (AvatarAnimationElementModel)MemberwiseClone();
}
