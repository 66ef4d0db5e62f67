/*
 * Keeps the behaviour of the ordinary row and swaps only its layout.
 */
namespace Vyx2.Shops;

public sealed class HowToEarnItemRendererBuyTopUpPackage : HowToEarnItemRenderer
{
    public override string GetResourceId() => "how_to_topup_item_renderer";
}
