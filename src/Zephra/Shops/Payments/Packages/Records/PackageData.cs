namespace Zephra.Shops;

/// <summary>The service's offer in the game's own format; packages are created from it.</summary>
public sealed class PackageData
{
    /// <summary>The offer's id.</summary>
    public string Id { get; set; } = "";

    /// <summary>The product's id. It stays the same when the product is offered again in a new offer.</summary>
    public string GameProductId { get; set; } = "";

    public bool IsSubscription { get; set; }

    public Price Cost { get; set; }

    public Contents Content { get; set; } = new();

    public string? Description { get; set; }

    public DateTime ExpirationTime { get; set; }

    public StoreProduct StoreProduct { get; set; }

    public bool VipRestricted { get; set; }

    public Sale Sale { get; set; }

    /// <summary>The id under which a phone's store sells the package now: the sale product during a sale, otherwise the regular one.</summary>
    public string? StoreId { get; set; }
}
