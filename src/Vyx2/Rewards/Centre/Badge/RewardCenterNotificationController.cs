using Vyx2.Account;
using Vyx2.Core;
using Vyx2.Hud;
using Zephra.Account;
using Zephra.Net;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Controls the badge on the button of the reward centre, and the button itself, which is hidden until the player's first reward.</summary>
public sealed class RewardCenterNotificationController : NotificationControllerSingleton<RewardCenterNotificationController>, IRewardCenterNotifications
{
    private const string NotKnown = "It is not known whether rewards wait";

    public RewardCenterNotificationController()
    {
        EventBus.Instance.BindToEvent<NewsMissedEvent>(_ => CheckUnlessOpen(areListsOld: true));
        EventBus.Instance.BindToEvent<NewDayEvent>(_ =>
        {
            // What was earned yesterday and not claimed waits among the rewards from now on.
            if (Current.IsSignedIn)
                CheckUnlessOpen(areListsOld: true);
        });
        EventBus.Instance.BindToEvent<ClaimedRewardEvent>(OnClaimed);
    }

    public RectTransform? RewardCenterButton
    {
        get;
        set
        {
            field = value;
            UpdateMainUIButton();
        }
    }

    private static CancellationToken Session => DataModels.Get<UserSession>().CancellationToken;

    private static UnlockedFeatures? Unlocked => MyProfile.Instance.Attributes?.GetUnlockedFeatures();

    /// <summary>Shows the badge if any reward waits for the player, and gives whether one does.</summary>
    public async Task<bool> CheckRewardCenterNotification()
    {
        var hasAny = await ServiceLocator.GetInstance<ICollectsController>().HasAnyCollects(Session);
        ShowNotifications(hasAny);
        return hasAny;
    }

    /// <summary>
    /// Updates the badge unless the reward centre is open. Opening it hides the badge; rewards that are left at its closing show the
    /// badge again.
    /// </summary>
    public void CheckUnlessOpen(bool areListsOld = false)
    {
        if (!FeatureManager.Instance.TryGetFirstInstanceOf<RewardCenterFeature>(out _))
            Check(areListsOld).Detach(NotKnown);
    }

    public override void ShowNotifications(bool doShow)
    {
        base.ShowNotifications(doShow);
        if (doShow && Unlocked is { RewardCenter: false } features)
        {
            features.RewardCenter = true;
            MyProfile.Instance.SaveProfileAttributes();
        }

        UpdateMainUIButton();
    }

    protected override void OnUserLoggedIn()
    {
        UpdateMainUIButton();
        Check(areListsOld: false).Detach(NotKnown);
    }

    /// <summary>
    /// Updates the badge after a claim. The notice of a reward shows the badge even if the player then claims the reward at once in a
    /// popup.
    /// </summary>
    private void OnClaimed(ClaimedRewardEvent e)
    {
        if (IsShowingNotifications())
            CheckUnlessOpen();
    }

    private async Task Check(bool areListsOld)
    {
        try
        {
            if (areListsOld)
            {
                var collects = ServiceLocator.GetInstance<ICollectsController>();
                await Task.WhenAll(collects.GetProgressionCollects(forceFetch: true, Session), collects.GetItemCollects(forceFetch: true, Session));
            }

            await CheckRewardCenterNotification();
        }
        catch (ServiceException)
        {
            // The badge appears with the next reward.
        }
    }

    private void UpdateMainUIButton() => RewardCenterButton.OrNull()?.SceneObject.SetActive(Unlocked?.RewardCenter == true);
}
