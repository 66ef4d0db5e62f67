/*
 * Gives the result list the same renderer for each row, whatever the model is.
 */
using Zephra.Shops;

namespace Vyx2.MiniGames;

public sealed class GameResultListItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => typeof(GameResultListItemRenderer);
}
