using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sends gifts. A game overrides the methods that open screens.</summary>
public class GiftsController : BaseController
{
    private static readonly StaticState<ISendGiftView?> RegisteredView = new(() => null);

    /// <summary>The open screen on which the player chooses an item, or null.</summary>
    public IGiftSelectorController? GiftSelector { get; set; }

    /// <summary>The screen for sending gifts; all gift controllers share it.</summary>
    public static ISendGiftView? View => RegisteredView.Value;

    public static void SetView(ISendGiftView? view) => RegisteredView.Value = view;

    public virtual void OpenGiftCenter()
    {
    }

    public virtual void OpenSendGiftUI(IGiftPayload? payload)
    {
    }

    public virtual void OpenSelectGiftUI(IGiftPayload? payload)
    {
    }

    public virtual void CloseSelectGiftUI()
    {
        GiftSelector?.Close();
        GiftSelector = null;
    }

    public virtual void OpenConfirmationPopup(IGiftPayload? payload)
    {
    }

    public virtual void GivenGiftEventReceived()
    {
    }

    public void CloseGiftCenter() => View?.Close();

    /// <summary>Sends a gift and publishes the service's answer, even if it is a refusal.</summary>
    public async Task SendGift(IGiftPayload payload, CancellationToken token)
    {
        var answer = await Services.Require<IManagedGiftsService>().GiveGift(payload.ReceiverProfileId, payload.ItemModel, payload.Message, "", payload.SendingId, token);
        EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.GIFT_SENT, new GiftPayload(answer, payload.ItemModel)));
    }
}
