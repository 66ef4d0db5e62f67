using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>An animation of an avatar in a creation, and the item that provides it.</summary>
public class AvatarAnimationModel
{
    public string? Name = "";
    public string? ShopListingId;
    public string? InventoryId;

    /// <summary>The item that provides the animation. It is not stored; setting it to null leaves the animation's name unchanged.</summary>
    public VYXItemRelation? ItemRelation
    {
        get;
        set
        {
            field = value;
            Name = value is null ? Name : value.Asset;
            InventoryId = value?.InventoryId;
            ShopListingId = value?.ListingId;
        }
    }

    /// <summary>Marks the new animation's item as in use, and no longer the old one's. Returns the new animation.</summary>
    public static T Exchange<T>(T former, T next)
        where T : AvatarAnimationModel?
    {
        former?.ItemRelation?.IsUsed = false;
        next?.ItemRelation?.IsUsed = true;
        return next;
    }

    public AvatarAnimationModel Clone() => (AvatarAnimationModel)MemberwiseClone();
}
