/*
 * Keeps the gift button of a profile in step with the user's gift limit and the relationship.
 * Setup starts the loading of the limit in LoadLimit; until it arrives, limit is null and the
 * button is disabled, which OpenSendGiftPopup relies on. ProfilePopup calls Setup again on each
 * refresh, after Dispose has removed the click handler.
 */
using Engine.UI;
using Vyx2.Hud;
using Vyx2.UI;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The gift button in another player's profile. If no gift can be sent, a click on it explains why.</summary>
public sealed class ProfilePopupGiftingHandler : ZephraBehaviour, IDisposable
{
    private ProfilePopup profilePopup = null!;
    private CancellationToken cancellationToken;
    private GiftLimit? limit;

    public LevelGating LevelGatingIcon { get; set; } = null!;

    public Button OpenGiftingPopupButton { get; set; } = null!;

    public void Setup(ProfilePopup profilePopup, CancellationToken cancellationToken)
    {
        this.profilePopup = profilePopup;
        this.cancellationToken = cancellationToken;
        // A refresh sets up the button anew, and it must not use the limit from before.
        limit = null;
        OpenGiftingPopupButton.Setup(OpenSendGiftPopup, !profilePopup.IsMyProfile());
        LevelGatingIcon.HideLock();
        UpdateIfAllowedToSendGift();
        UpdateGiftButton();
    }

    public void UpdateGiftButton()
    {
        if (!profilePopup.IsMyProfile())
            LoadLimit(cancellationToken).Detach("The gift limit could not be loaded");
    }

    public void UpdateIfAllowedToSendGift() =>
        OpenGiftingPopupButton.IsInteractable = limit is not null && profilePopup.GetRelationshipState() != RelationshipState.BlockedByOther;

    public void OpenSendGiftPopup()
    {
        // Zero is tested first because waiting a day does not help a user whose level is too low.
        // With CurrentLimit 0, Allowed false and NextLimit 5, the third case would otherwise tell
        // him to come back tomorrow.
        if (limit!.CurrentLimit == 0)
            ProfileMessages.Explain("VYX2_EARNMOREFAME", "VYX2_GIFTS_LEVELLOCK", limit.NextLevel);
        else if (limit.Allowed)
            EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.OPEN_SEND_GIFT, new GiftPayload(giftId: null, senderProfile: null, profilePopup.GetProfile())));
        else if (limit.NextLimit > limit.CurrentLimit)
            ProfileMessages.Explain("VYX2_COMEBACKTOMORROW", "VYX2_GIFTS_LIMITREACHED", limit.CurrentLimit, limit.NextLevel, limit.NextLimit);
        else
            ProfileMessages.Explain("VYX2_COMEBACKTOMORROW", "VYX2_GIFT_DAILY_LIMIT");
    }

    public void Dispose() => OpenGiftingPopupButton.TearDown(OpenSendGiftPopup);

    private async Task LoadLimit(CancellationToken token)
    {
        try
        {
            limit = await Services.GiftsService.GetGiftLimit(token);
            // A limit of 0 shows the lock but does not disable the button, so that a click can
            // explain which level is needed.
            if (limit.CurrentLimit == 0)
                LevelGatingIcon.LockUntil(limit.NextLevel);
            else
                LevelGatingIcon.HideLock();
            UpdateIfAllowedToSendGift();
        }
        catch (ServiceException)
        {
            // The button stays unchanged.
        }
    }
}
