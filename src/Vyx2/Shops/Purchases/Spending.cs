using Zephra.Shops;

namespace Vyx2.Shops;

internal static class Spending
{
    /// <summary>What an item costs in the two currencies that bring fame.</summary>
    public static (int GlintCoins, int Diamonds) GetGlintCoinAndDiamondPrices(this IItemRelation? item) => item?.Listing?.Price switch
    {
        { Currency: Currencies.Soft } price => ((int)price.SalesPrice, 0),
        { Currency: Currencies.Hard } price => (0, (int)price.SalesPrice),
        _ => (0, 0),
    };
}
