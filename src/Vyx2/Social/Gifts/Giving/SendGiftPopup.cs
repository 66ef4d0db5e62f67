/*
 * Leads the player from the choice of a gift to the finished sending, largely through GiftsEvent
 * on the event bus. OpenSelectGiftUI shows the picker, GIFT_SELECTED brings the item back, and its
 * picture enables the send button. A click there has the message checked, hides the popup and
 * publishes OPEN_CONFIRMATION_POPUP; the result closes the popup or brings it back. isSelecting
 * and isConfirming say which answer is awaited, so that events at other times are ignored.
 * Separately, the popup learns the daily limit and whether the receiver reads messages.
 */
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>
/// Lets the player select a gift, and write a message if he may and the other one reads it. While he confirms the gift in another popup, this one is
/// hidden.
/// </summary>
public sealed class SendGiftPopup : UILoadable, ISendGiftView
{
    public const string ReceiverProfileKey = "RECEIVER_PROFILE_KEY";

    /// <summary>The id of the container for the list of the player's items.</summary>
    public const string SelectorContainerId = "gift-selector";

    /// <summary>The words that a player has begun for a gift to somebody, until he has given it. He may have to buy one first.</summary>
    private static readonly StaticState<(string? Giver, string? Receiver, string Words)> Begun = new(() => default);

    private Profile? receiver;
    private VYXItemRelation? pickedItem;
    private GiftImage? giftImage;
    private InputFieldUI messageBox = null!;
    private TextUI withoutWords = null!;
    private ButtonUI sendButton = null!;
    private ButtonUI openInventoryButton = null!;
    private UIBase giftArea = null!;
    private UIBase form = null!;
    private bool isSelecting;
    private bool isConfirming;

    /// <summary>Whether the receiver reads messages; null until it is known.</summary>
    private bool? isRead;

    /// <summary>
    /// Empty while the box is hidden, so words kept in it are not sent.
    /// </summary>
    private string Message => messageBox.Visible ? messageBox.GetEnteredText() : "";

    public static Dictionary<string, object?> CreateParametersObject(Profile profile) => new() { [ReceiverProfileKey] = profile };

    public void OpenSelectGiftUI()
    {
        ShowGiftArea(true);
        EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.OPEN_SELECT_GIFT, new GiftPayload(giftId: null, senderProfile: null, receiver)));
    }

    public void OnPickedItemFromTheGiftSelector(GiftsEvent e)
    {
        if (!isSelecting || e.Type != GiftsEventType.GIFT_SELECTED)
            return;

        CloseGiftSelector();
        pickedItem = e.Payload?.ItemModel as VYXItemRelation;
        // Stays off until giftImage raises Shown, so a gift can't be sent while its picture is
        // still loading.
        sendButton.SetEnabled(false);
        if (pickedItem is null)
            return;

        Part("add-gift").Visible = false;
        Part<TextUI>("gift-name").SetLocalizeKey(pickedItem.Name);
        giftImage!.Show(GiftPreview.Of(pickedItem));
    }

    public void CloseGiftSelector()
    {
        // Picking, the back button and disposal come here; the check keeps CLOSE_SELECT_GIFT from
        // being published when the picker is not open.
        if (!isSelecting)
            return;

        ShowGiftArea(false);
        EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.CLOSE_SELECT_GIFT));
    }

    public void OpenConfirmationPopup()
    {
        // Set before publishing, as ConfirmationResult drops a result that comes while this is
        // false.
        isConfirming = true;
        Hide(withTransition: false);
        EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.OPEN_CONFIRMATION_POPUP, new GiftPayload(pickedItem, Message, receiver)));
    }

    public void ConfirmationResult(GiftsEvent e)
    {
        if (!isConfirming || e.Type is not (GiftsEventType.SEND_GIFT_CANCELED or GiftsEventType.SEND_GIFT_CONFIRMED))
            return;

        isConfirming = false;
        if (e.Type == GiftsEventType.SEND_GIFT_CONFIRMED)
        {
            // The gift is given, so its words must not turn up in the next one to the same player.
            Begun.Value = default;
            GiftAnalytics.Sent(receiver!, pickedItem?.ItemId);
            ProfilePopup.Instance.OrNull()?.RefreshGiftbutton();
            Close();
        }
        else if (this.IsAlive())
        {
            Show(withTransition: true);
            // Undoes the lock that SendButtonClicked left in place when it opened the
            // confirmation.
            AllowChanges(true);
        }
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "send_gift_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        receiver = Parameters?.GetValueOrDefault(ReceiverProfileKey) as Profile;
        form = Part("form");
        giftArea = Part("gift-area");
        messageBox = Part<InputFieldUI>("message");
        withoutWords = Part<TextUI>("without-words");
        this.OnClick("close", Close);
        this.OnClick("background", Close);
        this.OnClick("gift-area-back", CloseGiftSelector);
        openInventoryButton = this.OnClick("open-inventory", OpenSelectGiftUI)!;
        sendButton = this.OnClick("send", () => SendButtonClicked().Detach("A gift's message could not be checked"))!;
        sendButton.SetEnabled(false);
        giftImage = new GiftImage(Part<ImageRawUI>("gift-image"));
        giftImage.Shown += () => sendButton.SetEnabled(true);

        this.Listen<GiftsEvent>(OnPickedItemFromTheGiftSelector);
        this.Listen<GiftsEvent>(ConfirmationResult);
        this.Listen<StandingEvent>(_ => ShowMessageBox());
        SetupProfileData();
        // The saved words have to be in the box before ShowMessageBox, which looks at the text to
        // decide on the notice.
        GoOnWithWords();
        ShowMessageBox();
        UpdateGiftLeftText(Lifetime).Detach("It is not known how many gifts the player may send");
    }

    protected override void OnDisposed()
    {
        CloseGiftSelector();
        giftImage?.Dispose();
        base.OnDisposed();
    }

    private void SetupProfileData()
    {
        if (receiver is null)
            return;

        Part<AvatarSnapshotUI>("receiver").Show(receiver);
        Part<TextUI>("receiver-name").SetText(receiver.Name);
        LearnWhetherHeReads(receiver, Lifetime).Detach("It is not known whether a gift's receiver reads messages");
    }

    private async Task LearnWhetherHeReads(Profile reader, CancellationToken token)
    {
        isRead = await MessageReaders.CanRead(reader, token);
        ShowMessageBox();
    }

    /// <summary>Words that the player had begun before he could no longer write stay in the hidden field, and he reads why they don't go with the gift.</summary>
    private void ShowMessageBox()
    {
        // While isRead is null the box stays hidden. If it is false, the notice names the
        // receiver, whether or not the player may chat. If it is true, but the player may not chat
        // and the box holds "hi", the notice says that messages are not allowed.
        var mayWrite = AccountGate.IsOpen(Wish.Chat);
        messageBox.Visible = mayWrite && isRead == true;
        withoutWords.Visible = isRead == false || (!mayWrite && messageBox.GetEnteredText().Length > 0);
        if (isRead == false)
            withoutWords.SetLocalizeKey("VYX2_GIFTS_WITHOUT_WORDS_{0}", [receiver?.Name]);
        else
            withoutWords.SetLocalizeKey("VYX2_GIFTS_MESSAGE_NOT_ALLOWED");
    }

    private void GoOnWithWords()
    {
        var (giver, reader) = (Current.Profile?.Id, receiver?.Id);
        // Words return if both giver and receiver match. There is one draft in all: words begun
        // for one player survive a visit to another until something is typed there, which
        // overwrites them.
        if (Begun.Value is { Words: { } words } begun && (begun.Giver, begun.Receiver) == (giver, reader))
            messageBox.SetTextWithoutNotify(words);
        messageBox.InputField.Changed.Add(written => Begun.Value = (giver, reader, written));
    }

    private void ShowGiftArea(bool isShown)
    {
        isSelecting = isShown;
        // CloseGiftSelector also runs during disposal, when these parts may be gone already.
        giftArea.OrNull()?.Visible = isShown;
        form.OrNull()?.Visible = !isShown;
    }

    private void AllowChanges(bool isAllowed)
    {
        sendButton.SetEnabled(isAllowed);
        openInventoryButton.SetEnabled(isAllowed);
        PreCheckTextHandler.EnableInput(messageBox.InputField, isAllowed);
    }

    private async Task UpdateGiftLeftText(CancellationToken token)
    {
        GiftLimit limit;
        try
        {
            limit = await Services.GiftsService.GetGiftLimit(token);
        }
        catch (ServiceException)
        {
            // The server enforces the limit anyway.
            return;
        }

        // A negative count leaves the text as it is. With a limit of 5, a count of 0 gives the
        // FIRST text with 5, a count of 3 gives 2, and a count of 7 gives 0 rather than -2.
        if (limit.CurrentCount >= 0)
        {
            var key = limit.CurrentCount == 0 ? "VYX2_GIFTS_GIFTSLEFTTODAY_FIRST" : "VYX2_GIFTS_GIFTSLEFTTODAY";
            Part<TextUI>("gifts-left").SetLocalizeKey(key, [Math.Max(0, limit.CurrentLimit - limit.CurrentCount)]);
        }

        if (limit.Allowed)
            return;

        // Waits until the player has closed the message, so that the popup doesn't vanish before
        // he has read it.
        await GiftMessages.ShowLimit(limit, token);
        ProfilePopup.Instance.OrNull()?.RefreshGiftbutton();
        Close();
    }

    private async Task SendButtonClicked()
    {
        // Both are read before the first await: the text to tell later whether the filter changed
        // it, the token to tell whether the popup's lifetime has ended.
        var (token, written) = (Lifetime, messageBox.GetEnteredText());
        // Input is locked during the check, so the player can't alter the text between the check
        // and the confirmation.
        AllowChanges(false);
        try
        {
            var isRejected = messageBox.Visible && await PreCheckTextHandler.TestForFiltering(messageBox, token);
            if (!isRejected)
            {
                OpenConfirmationPopup();
                return;
            }

            AllowChanges(true);

            // If the filter has objected to a text, it has changed it. An unchanged text means that the filter could not be asked.
            if (messageBox.GetEnteredText() == written)
                GiftMessages.ShowError();
        }
        catch (Exception) when (!token.IsCancellationRequested)
        {
            // Not reached once the token is cancelled; the exception then passes by without
            // touching the controls. The rethrow hands the failure on to Detach.
            AllowChanges(true);
            GiftMessages.ShowError();
            throw;
        }
    }
}
