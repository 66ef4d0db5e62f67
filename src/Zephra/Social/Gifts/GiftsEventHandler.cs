/*
 * Turns each gift event into a call on the gifts controller and starts the sending itself on
 * SEND_GIFT. Execute first chooses the controller and then picks a handler by the event's type;
 * most handlers are virtual and can be replaced one by one. Sending runs on after Execute has
 * returned and reports back through the event bus: the controller publishes GIFT_SENT with the
 * service's answer, while this class publishes the events for a failure or a reached limit.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Handles the steps of sending a gift; a controller opens the screens for them.</summary>
public class GiftsEventHandler : IEventHandler<GiftsEvent>
{
    /// <summary>
    /// Null until Execute has called SetGiftsController; the handlers rely on that order.
    /// </summary>
    protected GiftsController GiftsController { get; set; } = null!;

    public void Execute(GiftsEvent e)
    {
        SetGiftsController();
        // GIFT_LIMIT_REACHED has no case, so that event has no effect here.
        switch (e.Type)
        {
            case GiftsEventType.OPEN_GIFT_CENTER:
                HandleOpenGiftCenterUI(e);
                break;
            case GiftsEventType.OPEN_SEND_GIFT:
                HandleOpenSendGiftUI(e);
                break;
            case GiftsEventType.OPEN_SELECT_GIFT:
                HandleOpenSelectGiftUI(e);
                break;
            case GiftsEventType.GIFT_SELECTED:
                HandleGiftSelected(e);
                break;
            case GiftsEventType.CLOSE_SELECT_GIFT:
                HandleCloseSelectGiftUI(e);
                break;
            case GiftsEventType.OPEN_CONFIRMATION_POPUP:
                HandleOpenConfirmationPopup(e);
                break;
            case GiftsEventType.SEND_GIFT_CONFIRMED:
                HandleSendGiftConfirmed(e);
                break;
            case GiftsEventType.SEND_GIFT_CANCELED:
                HandleSendGiftCanceled(e);
                break;
            case GiftsEventType.SEND_GIFT:
                HandleSendGiftEvent(e);
                break;
            case GiftsEventType.GIFT_SENT:
                HandleGiftSentEvent(e);
                break;
            case GiftsEventType.GIFT_RECEIVED:
                HandleGivenGiftEventReceived();
                break;
        }
    }

    /// <summary>Chooses the controller before each event. A game can override this to open its own screens.</summary>
    protected virtual void SetGiftsController() => GiftsController = Controllers.Get<GiftsController>();

    protected virtual void HandleOpenGiftCenterUI(GiftsEvent e) => GiftsController.OpenGiftCenter();

    protected virtual void HandleOpenSendGiftUI(GiftsEvent e) => GiftsController.OpenSendGiftUI(e.Payload);

    protected virtual void HandleOpenSelectGiftUI(GiftsEvent e) => GiftsController.OpenSelectGiftUI(e.Payload);

    /// <summary>
    /// Only closes the selector; the chosen item in the payload is not used here.
    /// </summary>
    protected virtual void HandleGiftSelected(GiftsEvent e) => GiftsController.CloseSelectGiftUI();

    protected virtual void HandleCloseSelectGiftUI(GiftsEvent e) => GiftsController.CloseSelectGiftUI();

    protected virtual void HandleOpenConfirmationPopup(GiftsEvent e) => GiftsController.OpenConfirmationPopup(e.Payload);

    /// <summary>
    /// Empty because a confirmation alone sends nothing; the gift goes out on SEND_GIFT.
    /// </summary>
    protected virtual void HandleSendGiftConfirmed(GiftsEvent e)
    {
    }

    protected virtual void HandleSendGiftCanceled(GiftsEvent e)
    {
    }

    /// <summary>
    /// Called for successes, refusals and failures alike; an override must look at Success in the
    /// payload's answer to tell them apart.
    /// </summary>
    protected virtual void HandleGiftSentEvent(GiftsEvent e)
    {
    }

    protected virtual void HandleGivenGiftEventReceived() => GiftsController.GivenGiftEventReceived();

    /// <summary>
    /// Nobody awaits the sending, so its exceptions do not reach the publisher of the event.
    /// SEND_GIFT must come with a payload.
    /// </summary>
    private void HandleSendGiftEvent(GiftsEvent e) =>
        Send(e.Payload!, DataModels.Get<UserSession>().CancellationToken).Detach("A gift was not sent");

    private async Task Send(IGiftPayload gift, CancellationToken token)
    {
        try
        {
            await GiftsController.SendGift(gift, token);
        }
        catch (TooManyRequestsException)
        {
            // Published before the popup is awaited, so that listeners need not wait for it.
            EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.GIFT_LIMIT_REACHED));
            await GenericPopupBuilder.Create()
                .WithHeader("VYX2_GIFTS_CANNOTGIVE")
                .WithBody("VYX2_GIFT_DAILY_LIMIT")
                .WithAcceptButton("OK")
                .WithCloseOnOverlayClick()
                .Build()
                .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, token);
        }
        catch (Exception) when (!token.IsCancellationRequested)
        {
            // The empty answer has Success false and no Error, which tells listeners that the
            // attempt is over. The exception then goes on to the detached task. After a
            // cancellation the filter does not match, and no event is published.
            EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.GIFT_SENT, new GiftPayload(new GiveGiftPayload(), gift.ItemModel)));
            throw;
        }
    }
}
