using Zephra.Social;

namespace Vyx2.Social;

public sealed class GiftsEventHandlerOverride : GiftsEventHandler
{
    protected override void SetGiftsController() => GiftsController = Controllers.Get<GiftsControllerOverride>();
}
