/*
 * Gives the glint coins heading its layout; the base renders nothing.
 */
namespace Vyx2.Shops;

public sealed class HowToEarnItemRendererGlintCoins : HowToEarnItemRendererTitle
{
    public override string GetResourceId() => "how_to_title_glintcoins_item_renderer";
}
