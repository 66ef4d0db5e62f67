namespace LocalBackend.Shops;

/// <summary>What is better about an offer while a sale runs.</summary>
/// <param name="Price">In place of the regular one, if it is lower.</param>
/// <param name="Soft">Coins on top.</param>
/// <param name="Hard">Diamonds on top.</param>
internal sealed record OfferSale(decimal? Price, int Soft, int Hard);
