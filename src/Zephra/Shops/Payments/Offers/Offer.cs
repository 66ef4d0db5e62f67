namespace Zephra.Shops;

/// <summary>An offer for real money, as the service describes it.</summary>
public sealed class Offer
{
    public string Id { get; set; } = "";

    public string GameProductId { get; set; } = "";

    /// <summary>Whether the offer is a subscription. Offers where this is null are ignored.</summary>
    public bool? AutoRenewableSubscription { get; set; }

    public List<object>? Benefits { get; set; }

    public OfferCost Cost { get; set; }

    public OfferCost StandardCost { get; set; }

    public string? CountryGeoLocated { get; set; }

    public OfferContent Content { get; set; }

    public string? Description { get; set; }

    public DateTimeOffset ExpirationTime { get; set; }

    public string? PricingStrategyName { get; set; }

    public List<PspProduct>? PspProductIds { get; set; }

    public bool? VipRestricted { get; set; }

    public bool IsOnSale => !string.IsNullOrEmpty(PricingStrategyName);
}
