namespace Zephra.Shops;

/// <summary>An offer in the words of the game, before it becomes a package.</summary>
public sealed class PackageData
{
    /// <summary>Of the offer.</summary>
    public string Id { get; set; } = "";

    /// <summary>Stays the same from one offer of a product to the next.</summary>
    public string GameProductId { get; set; } = "";

    public bool IsSubscription { get; set; }

    public Price Cost { get; set; }

    public Contents Content { get; set; } = new();

    public string? Description { get; set; }

    public DateTime ExpirationTime { get; set; }

    public StoreProduct StoreProduct { get; set; }

    public bool VipRestricted { get; set; }

    public Sale Sale { get; set; }

    /// <summary>The one of its products that a phone's store sells now.</summary>
    public string? StoreId { get; set; }
}
