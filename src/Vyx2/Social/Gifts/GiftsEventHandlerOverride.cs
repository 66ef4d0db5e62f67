using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Social;

public sealed class GiftsEventHandlerOverride : GiftsEventHandler
{
    protected override void SetGiftsController() => GiftsController = Controllers.Get<GiftsControllerOverride>();

    /// <summary>The item may be listed in the shops behind the popups, for example among the player's own clothes.</summary>
    protected override void HandleGiftSentEvent(GiftsEvent e)
    {
        foreach (var shop in App.Scenes.FindAll<ShopController>())
            shop.LoadItemsForSelectedCategories().Detach("A shop still lists what was given away");
    }
}
