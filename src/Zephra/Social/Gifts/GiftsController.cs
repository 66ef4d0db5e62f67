using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sends gifts. Which screens lead there is for a game to say.</summary>
public class GiftsController : BaseController
{
    private static readonly StaticState<ISendGiftView?> RegisteredView = new(() => null);

    /// <summary>The open list of things to give, or null.</summary>
    public IGiftSelectorController? GiftSelector { get; set; }

    /// <summary>All gifts controllers have the same.</summary>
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

    /// <summary>Publishes the answer, be it a refusal.</summary>
    public async Task SendGift(IGiftPayload payload, CancellationToken token)
    {
        var answer = await Services.Require<IManagedGiftsService>().GiveGift(payload.ReceiverProfileId, payload.ItemModel, payload.Message, "", payload.SendingId, token);
        EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.GIFT_SENT, new GiftPayload(answer, payload.ItemModel)));
    }
}
