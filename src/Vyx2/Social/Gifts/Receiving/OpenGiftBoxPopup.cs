/*
 * Shows a gift in a popup, with two ways to its content. SetupData sends a sent or opened gift to
 * ShowHistoryGift, which draws the content without a box. Otherwise taps on the box run through
 * Bump, and ClaimItem starts Claim, which opens the gift on the server, lets EndClaim update the
 * popup and then looks the item up in the inventory for its picture. ExtractParameters must have
 * read giftData before SetupData uses it. ShowOtherParty fills otherParty later, and the reply
 * button, the analytics and the chat depend on it.
 */
using System.Numerics;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Lets the player unwrap a gift. If he has already opened it, or has sent it himself, its content is shown at once.</summary>
public sealed class OpenGiftBoxPopup : OpenGiftPopupBase
{
    public const string GiftDataParameter = "Gift_Data";

    /// <summary>The room that the button below the message takes.</summary>
    private const float FootHeight = 70f;

    private Gift giftData = new();
    /// <summary>
    /// Stays null until ShowOtherParty has found the player, and also afterwards if he has no name.
    /// </summary>
    private Profile? otherParty;
    private int taps;

    private static GiftPickupConfig.GiftPickupItem Look => new()
    {
        PopupData = new PopupData
        {
            GiftBoxSprite = "giftbox_01_box",
            GiftLidSprite = "giftbox_01_lid",
        },
    };

    /// <summary>
    /// A gift that the player sent counts as history in whichever state it is, so ClaimItem does
    /// not try to open it.
    /// </summary>
    private bool IsHistoryGift => giftData.State == GiftsService.GiftState.Opened || giftData.IsFromPlayer();

    public static Dictionary<string, object?> CreateParametersObject(GiftPickupConfig.GiftPickupItem? giftPickupItemData, Gift giftData) => new()
    {
        [GiftPickupPopup.GiftPickupItemDataKey] = giftPickupItemData,
        [GiftDataParameter] = giftData,
    };

    /// <summary>Opens the popup for a gift, and closes the one that is open.</summary>
    public static void Open(Gift gift, string layerName)
    {
        Managers.UIManager.CloseAll<OpenGiftBoxPopup>(keepPersistent: false);
        Managers.UIManager.Open<OpenGiftBoxPopup>(layerName, parameters: CreateParametersObject(Look, gift));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "gift_received_popup";
    }

    protected override void ExtractParameters()
    {
        GiftPickupItemData = Parameters?.GetValueOrDefault(GiftPickupPopup.GiftPickupItemDataKey) as GiftPickupConfig.GiftPickupItem;
        // A missing or mistyped parameter gives an empty gift, so the other methods need no null
        // check.
        giftData = Parameters?.GetValueOrDefault(GiftDataParameter) as Gift ?? new Gift();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick("close", Close);
        this.OnClick("reply", () => Reply(Lifetime).Detach("A giver could not be thanked"));
    }

    protected override void SetupData()
    {
        GiftStatus = TimeLimitedRewardsState.Active;
        MessageLocalsKey = giftData.IsFromPlayer() ? "VYX2_GIFTS_YOUSENTAGIFT" : "VYX2_GIFTS_YOUGOTAGIFT";
        ShowMessage(giftData.Message);
        ShowOtherParty(Lifetime).Detach("A gift does not say whose it is");
        if (IsHistoryGift)
            ShowHistoryGift(Lifetime).Detach("What is in a gift is not known");
        else if (giftData.GivenAt is null)
            FetchMessage(Lifetime).Detach("A gift's message is not shown");
    }

    protected override bool GetInitialAnimatorAvailability() => true;

    protected override void GiftInteractionButtonClicked()
    {
        // Gives each tap the number of taps before it. If BumpsBeforeOpening were 3, four taps
        // would pass, with 0 to 3, and further ones would be ignored.
        if (taps <= BumpsBeforeOpening)
            Bump(taps++).Detach("A gift box does not open");
    }

    protected override void ClaimItem()
    {
        if (!IsHistoryGift)
            Claim(Lifetime).Detach("A gift could not be taken");
    }

    /// <summary>Plays the reaction to a tap. Waits for those of earlier taps, so that quick taps all count.</summary>
    private async Task Bump(int bumpsBefore)
    {
        // The third tap, for example, passes 2 and waits until the animator has counted two bumps.
        await App.Loop.Until(() => AnimatorIsInitialized && Animator!.GetInteger(TapCount) >= bumpsBefore, Lifetime);
        TriggerBumpAnimation();
        ShowGiftImageAfterFinalBoxAnimation();
    }

    private void ShowMessage(string? message)
    {
        Part("message").Visible = !string.IsNullOrEmpty(message);
        Part<TextUI>("message-text").SetText(message);
    }

    private void HideBox()
    {
        GiftBoxContainer?.Visible = false;
        Part("top").Visible = false;
        Part("hint").Visible = false;
    }

    /// <summary>Lets the panel end below the message, since no button follows.</summary>
    private void HideFoot() => Part("panel").RectTransform.OffsetMin += new Vector2(0f, FootHeight);

    private async Task ShowOtherParty(CancellationToken token)
    {
        // Without a record there is no profile. A record with an id is converted directly, while
        // one without an id is replaced by the profile found under the id stored in the gift.
        var profile = giftData.RecordOfOther() switch
        {
            null => null,
            { Id.Length: > 0 } record => Managers.ProfileManager.ConvertAndAddProfile(record),
            _ => await Managers.ProfileManager.GetProfileFromCacheOrService(giftData.IsFromPlayer() ? giftData.ReceiverProfileId : giftData.GiverProfileId, token),
        };

        otherParty = string.IsNullOrEmpty(profile?.Name) ? null : profile;
        GiftParty.Show(giftData, otherParty, Part<AvatarSnapshotUI>("face"), Part<TextUI>("subtitle"));
        if (otherParty is { IsMember: true } && GetComponentById("vip").OrNull() is { } place)
            UIFactory.CreateVipBadge(place.RectTransform, DontDestroy);
    }

    /// <summary>Loads the message of the gift, because the notification of a new gift contains only ids.</summary>
    private async Task FetchMessage(CancellationToken token)
    {
        var waiting = await Services.GiftsService.CheckGifts(GiftsService.RecentGifts, cursor: null, token);
        // If the gift is not among the recent ones, Find gives null and the message part is
        // hidden.
        ShowMessage(waiting?.GiftPages.Find(gift => gift.GiftId == giftData.GiftId)?.Message);
    }

    private async Task ShowHistoryGift(CancellationToken token)
    {
        HideBox();
        // HideFoot adds to the offset on each call, so it must run only once. EndClaim can call it
        // too, but ClaimItem keeps history gifts away from there.
        HideFoot();
        await ShowGiftImageRightAway(token);
        var preview = await GiftPreview.Of(giftData.GiftItem, token);
        SetupGiftImage(preview.Key, preview.Colors);
    }

    /// <summary>Opens the gift. It reaches the inventory even if the popup closes meanwhile; only the display is cancelled.</summary>
    private async Task Claim(CancellationToken showing)
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        OpenGiftPayload? answer = null;
        try
        {
            answer = await Services.Require<IManagedGiftsService>().OpenGift(giftData.GiftId ?? "", session);
        }
        finally
        {
            // Runs also when the request throws; the answer is then null, and EndClaim shows an
            // error and closes the popup. Once the session has ended, the UI is left alone.
            if (!session.IsCancellationRequested)
                EndClaim(answer);
        }

        // EndClaim has already dealt with this failure.
        if (answer is not { Success: true, GiftItem.Id: { } inventoryId })
            return;

        if (await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(Current.Profile!.Id!, [inventoryId], null, session) is not [var item, ..])
        {
            Report.Error("A gift was taken but is not in the inventory");
            return;
        }

        if (item is CarriableItemRelation)
            EventBus.Instance.Publish(new CarriablesInventoryEvent(CarriablesInventoryEvent.EventType.ItemReceived) { ItemModel = item });
        if (otherParty is not null)
            GiftAnalytics.Received(otherParty, item.Item.Id);

        // The event and the analytics above do not depend on the popup; the lines below only draw,
        // so they are skipped once it has closed.
        showing.ThrowIfCancellationRequested();
        var preview = GiftPreview.Of(item);
        SetupGiftImage(preview.Key, preview.Colors);
    }

    private void EndClaim(OpenGiftPayload? answer)
    {
        // The gift centre and the activity bar are refreshed after a failure too, before the popup
        // closes.
        RefreshRelatedUI();
        // Success without an item id counts as a failure, because Claim needs the id to find the
        // item.
        if (answer is not { Success: true, GiftItem.Id: not null })
        {
            GiftMessages.ShowError(answer?.Error);
            Close();
        }
        else if (IsLoaded())
        {
            HideBox();
            // An unknown giver yields null, not false, and so gets no reply button, just like a
            // blocked one. Reply relies on this when it uses otherParty without a check.
            if (otherParty?.RelationshipState.IsBlocked() == false)
                Part("reply").Visible = true;
            else
                HideFoot();
        }
    }

    private void RefreshRelatedUI()
    {
        Controllers.Get<GiftsControllerOverride>().UpdateGiftCenter();
        if (giftData.GiverProfileId is { } giverId)
            EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.CLEAR_SPECIFIC_ACTIVITY, new ActivityBarPayload(ActivityType.GIFT_RECEIVED, giverId, null)));
    }

    /// <summary>The gift makes way only for a chat: who may not write yet would not find its giver again.</summary>
    private async Task Reply(CancellationToken token)
    {
        if (!await MessageReaders.CanChatOrExplain(otherParty!, token))
            return;

        Messenger.Open(otherParty!, nameof(UIConfig.FixedLayers.Back));
        Close();
    }
}
