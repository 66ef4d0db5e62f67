using Zephra.Shops;

namespace Vyx2.Shops;

internal static class Spending
{
    /// <summary>Returns the item's price in the two currencies whose spending earns fame.</summary>
    public static (int GlintCoins, int Diamonds) GetGlintCoinAndDiamondPrices(this IItemRelation? item) => item?.Listing?.Price switch
    {
        { Currency: Currencies.Soft } price => ((int)price.SalesPrice, 0),
        { Currency: Currencies.Hard } price => (0, (int)price.SalesPrice),
        _ => (0, 0),
    };
}
