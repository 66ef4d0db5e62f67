/*
 * Gives the diamonds heading its layout; the base renders nothing.
 */
namespace Vyx2.Shops;

public sealed class HowToEarnItemRendererDiamonds : HowToEarnItemRendererTitle
{
    public override string GetResourceId() => "how_to_title_diamonds_item_renderer";
}
