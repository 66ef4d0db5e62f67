/*
 * Holds the offers of a response; a missing list becomes empty.
 */
namespace Zephra.Shops;

public sealed record OffersData(List<Offer>? Offers)
{
    public List<Offer> Offers { get; } = Offers ?? [];
}
