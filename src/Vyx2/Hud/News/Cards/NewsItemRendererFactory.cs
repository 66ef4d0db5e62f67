/*
 * Chooses the card class for a news item by its type.
 */
using Zephra.Hud;
using Zephra.Shops;

namespace Vyx2.Hud;

public sealed class NewsItemRendererFactory : ShopRendererFactory
{
    /// <summary>
    /// False for a missing item too. Lists must be filtered with this first, because
    /// GetRendererTypeBasedOnModel throws for a type without a card.
    /// </summary>
    public static bool HasRendererFor(NewsItem? item) => item?.Type is NewsRendererTypes.BANNER or NewsRendererTypes.NEWS;

    public override Type GetRendererTypeBasedOnModel(object? model) => ((NewsItem)model!).Type switch
    {
        NewsRendererTypes.BANNER => typeof(NewsItemRendererBanner),
        NewsRendererTypes.NEWS => typeof(NewsItemRendererNews),
        var other => throw new ArgumentException($"News Renderer of type {other} not found", nameof(model)),
    };
}
