/*
 * Maps the ItemRenderer value of a HowToEarnItem to the class that draws the row, so a new value
 * needs its own arm here.
 */
using Zephra.Shops;
using static Vyx2.Shops.HowToEarnItem;

namespace Vyx2.Shops;

public sealed class HowToEarnItemRendererFactory : ShopRendererFactory
{
    /// <summary>
    /// A null model or one of another type turns into null, matches no named arm and ends in the
    /// exception.
    /// </summary>
    public override Type GetRendererTypeBasedOnModel(object? model) => (model as HowToEarnItem)?.ItemRenderer switch
    {
        ItemRendererType.Default => typeof(HowToEarnItemRenderer),
        ItemRendererType.GlintCoinsTitle => typeof(HowToEarnItemRendererGlintCoins),
        ItemRendererType.FameTitle => typeof(HowToEarnItemRendererFame),
        ItemRendererType.DiamondsTitle => typeof(HowToEarnItemRendererDiamonds),
        ItemRendererType.MyHomeItemRenderer => typeof(HowToEarnItemRendererMyHome),
        ItemRendererType.BuyVip => typeof(HowToEarnItemRendererBuyVIP),
        ItemRendererType.BuyTopUp => typeof(HowToEarnItemRendererBuyTopUpPackage),
        _ => throw new ArgumentException("Renderer does not exist", nameof(model)),
    };
}
