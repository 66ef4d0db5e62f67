using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>An animation that an avatar of a creation plays, and the item that it comes from.</summary>
public class AvatarAnimationModel
{
    public string? Name = "";
    public string? ShopListingId;
    public string? InventoryId;

    /// <summary>Not stored. Without an item the animation keeps its name.</summary>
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

    /// <summary>Moves the mark of being in use from one animation's item to the other's.</summary>
    public static T Exchange<T>(T former, T next)
        where T : AvatarAnimationModel?
    {
        former?.ItemRelation?.IsUsed = false;
        next?.ItemRelation?.IsUsed = true;
        return next;
    }

    public AvatarAnimationModel Clone() => (AvatarAnimationModel)MemberwiseClone();
}
