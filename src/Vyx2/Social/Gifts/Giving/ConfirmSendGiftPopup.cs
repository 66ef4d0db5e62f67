/*
 * Publishes SEND_GIFT when the player confirms, and waits for the answer as another GiftsEvent. In
 * between, isSending blocks both buttons; while it is false, answers are ignored. Success and
 * refusals with a reason close the popup, while an answer without a reason leaves it open for
 * another try. The decision goes out through ReportDecision, and SendGiftPopup relies on it to
 * close or to appear again.
 */
using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Asks for a final confirmation, sends the gift and shows the result. Always reports once: either sent or cancelled.</summary>
public sealed class ConfirmSendGiftPopup : UILoadable
{
    public const string SelectedGiftKey = "SELECTED_GIFT_KEY";
    public const string GiftMessageKey = "GIFT_MESSAGE_KEY";

    private Profile? receiver;
    private VYXItemRelation? selectedGift;
    private GiftPayload? gift;
    private GiftImage? giftImage;
    private ButtonUI cancelButton = null!;
    private ButtonUI confirmButton = null!;
    private bool isSending;
    /// <summary>
    /// Set by the first report, after which later ones are dropped; it also stops a further
    /// confirmation.
    /// </summary>
    private bool hasReported;

    public static Dictionary<string, object?> CreateParametersObject(Profile receiverProfile, VYXItemRelation? selectedGift, string? message) => new()
    {
        [SendGiftPopup.ReceiverProfileKey] = receiverProfile,
        [SelectedGiftKey] = selectedGift,
        [GiftMessageKey] = message,
    };

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "send_gift_confirmation_popup";
        RegisterDependency<TextAsset>("item_snapshot", checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        receiver = Parameters?.GetValueOrDefault(SendGiftPopup.ReceiverProfileKey) as Profile;
        selectedGift = Parameters?.GetValueOrDefault(SelectedGiftKey) as VYXItemRelation;
        cancelButton = this.OnClick("cancel", CancelButtonClicked)!;
        confirmButton = this.OnClick("confirm", ConfirmButtonClicked)!;
        this.Listen<GiftsEvent>(OnGiveGiftResult);

        var description = Part<TextUI>("description");
        if (selectedGift is null)
        {
            description.SetText(receiver?.Name);
            Report.Error("selectedGiftModel is null");
            return;
        }

        description.SetLocalizeKey("VYX2_GIFTS_GIVENTO", [selectedGift.DisplayName(), receiver?.Name]);
        // Attached after the null check above, so SetupGiftPreview can count on a gift.
        Part<UILoadable>("snapshot").Loaded += SetupGiftPreview;
    }

    protected override void OnDisposed()
    {
        giftImage?.Dispose();
        // Covers a popup that goes away without a decision; after an earlier report this does
        // nothing.
        ReportDecision(GiftsEventType.SEND_GIFT_CANCELED);
        base.OnDisposed();
    }

    private void SetupGiftPreview(UILoadable snapshot)
    {
        giftImage = new GiftImage(snapshot.Part<ImageRawUI>("item-image"));
        giftImage.Show(GiftPreview.Of(selectedGift!));
    }

    private void CancelButtonClicked()
    {
        if (isSending)
            return;

        ReportDecision(GiftsEventType.SEND_GIFT_CANCELED);
        Close();
    }

    private void ConfirmButtonClicked()
    {
        if (isSending || hasReported)
            return;

        SetSending(true);
        // A second try after an answer without a reason sends the same payload object again.
        gift ??= new GiftPayload(Current.Profile, receiver, selectedGift, Parameters?.GetValueOrDefault(GiftMessageKey) as string, "");
        EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.SEND_GIFT, gift));
    }

    private void OnGiveGiftResult(GiftsEvent giftEvent)
    {
        if (!isSending || giftEvent.Type is not (GiftsEventType.GIFT_SENT or GiftsEventType.GIFT_LIMIT_REACHED))
            return;

        SetSending(false);
        // The order matters: success first, then a refusal that names an error or a limit, and
        // last a GIFT_SENT event with no payload or no reason, which gets the general message.
        switch (giftEvent.Payload?.GiveGiftPayload)
        {
            case { Success: true } answer:
                // True if words were sent but the returned gift has none; a message of blanks
                // doesn't count as words.
                GiftingSucceded(isWithoutWords: !string.IsNullOrWhiteSpace(gift?.Message) && answer.Gift is { Message: null or "" });
                break;
            case { } refusal when refusal.Error is not null || refusal.GiftLimit is not null:
                GiftingFailed(refusal);
                break;
            case var _ when giftEvent.Type == GiftsEventType.GIFT_SENT:
                GiftMessages.ShowError();
                break;
        }
    }

    /// <param name="isWithoutWords">Whether the receiver reads no messages, which the player did not know when he wrote his words.</param>
    private void GiftingSucceded(bool isWithoutWords)
    {
        // Has to come before the popup is disposed, or OnDisposed would report a cancellation
        // first.
        ReportDecision(GiftsEventType.SEND_GIFT_CONFIRMED);
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
        {
            HostImage = "img_host_notification_giftsent",
            Locale = isWithoutWords ? "VYX2_GIFTS_WITHOUT_WORDS_{0}" : "VYX2_GIFTS_GIFTSENTNOTIFICATION",
            FormatItems = [receiver?.Name],
        });
        Close();
    }

    private void GiftingFailed(GiveGiftPayload giveGiftsResult)
    {
        ReportDecision(GiftsEventType.SEND_GIFT_CANCELED);
        // A wait of 3700 seconds is shown as 1 hour and 2 minutes, since 61.7 minutes are rounded
        // up to 62. Without a wait time, the server's error is shown, or a general text if that is
        // null.
        if (giveGiftsResult.GiftLimit is { WaitTime: > 0 } limit)
            GiftMessages.ShowWaitTime(limit.WaitTime);
        else
            GiftMessages.ShowError(giveGiftsResult.Error);
        Close();
    }

    private void SetSending(bool value)
    {
        isSending = value;
        cancelButton.SetEnabled(!value);
        confirmButton.SetEnabled(!value);
    }

    private void ReportDecision(GiftsEventType decision)
    {
        if (hasReported)
            return;

        // Set before publishing, so that a handler that closes the popup can't cause a second
        // report.
        hasReported = true;
        EventBus.Instance?.Publish(new GiftsEvent(decision));
    }
}
