namespace LocalBackend.Shops;

/// <summary>The better conditions of an offer during a sale.</summary>
/// <param name="Price">The lower price; null if the price stays the same.</param>
/// <param name="Soft">Additional coins.</param>
/// <param name="Hard">Additional diamonds.</param>
internal sealed record OfferSale(decimal? Price, int Soft, int Hard);
