/*
 * Chooses HighScoreListItemRenderer for every model, even null, without inspecting it.
 */
using Zephra.Shops;

namespace Vyx2.Social;

public sealed class HighScoreListItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => typeof(HighScoreListItemRenderer);
}
