using Vyx2.Account;
using Vyx2.Hud;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Controls the gift centre's button and badge. The button appears with the first gift or at a certain level.</summary>
public sealed class GiftCenterNotificationController : NotificationControllerSingleton<GiftCenterNotificationController>
{
    private int latestCheck;

    /// <summary>Checks for gifts after each reconnection, because notifications sent in between are lost.</summary>
    public GiftCenterNotificationController() => EventBus.Instance.BindToEvent<PresenceEvent>(e =>
    {
        if (e.Type == PresenceEventType.AUTHENTICATION_SUCCESS && MyProfile.Instance.HasAttributes)
            CheckGiftCenterNotification();
    });

    public RectTransform? GiftCenterButton
    {
        get;
        set
        {
            field = value;
            UpdateMainUIButton();
        }
    }

    private static UnlockedFeatures? Unlocked => MyProfile.Instance is { HasAttributes: true } player ? player.Attributes?.GetUnlockedFeatures() : null;

    /// <summary>Checks whether unopened gifts are waiting, and updates the badge. If the server does not answer, the badge stays unchanged.</summary>
    public void CheckGiftCenterNotification() => Check(++latestCheck).Detach("It is not known whether gifts are waiting");

    public override void ShowNotifications(bool doShow)
    {
        base.ShowNotifications(doShow);
        if (doShow)
            SetAsUnlocked();
        UpdateMainUIButton();
    }

    /// <summary>Resets the badge first, because it may still belong to the previous player.</summary>
    protected override void OnUserLoggedIn()
    {
        base.ShowNotifications(false);
        GiftCenterButton.OrNull()?.SceneObject.SetActive(Unlocked?.GiftCenter == true);
        CheckGiftCenterNotification();
    }

    private static void SetAsUnlocked()
    {
        if (Unlocked is not { GiftCenter: false } features)
            return;

        features.GiftCenter = true;
        MyProfile.Instance.SaveProfileAttributes();
    }

    private async Task Check(int number)
    {
        if (await Services.GiftsService.CheckGifts(pageSize: 1, cursor: "", CancellationToken.None) is { } page && number == latestCheck)
            ShowNotifications(page.GiftPages.Count > 0);
    }

    private void UpdateMainUIButton()
    {
        if (DataModels.Get<Experience>().ExperienceData?.Level >= LevelGatingLevelUpSettings.Gifting.Level)
            SetAsUnlocked();
        GiftCenterButton.OrNull()?.SceneObject.SetActive(Unlocked?.GiftCenter == true);
    }
}
