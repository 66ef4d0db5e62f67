using System.Numerics;
using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Rewards;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Invites a guest to register and shows the reward for it.</summary>
public sealed class PreRegistrationPopup : UILoadable
{
    private const string FeatureKey = "FEATURE_KEY";
    private const string TitleKey = "TITLE_KEY";
    private const string WishKey = "WISH_KEY";

    /// <summary>Whether the guest registers, or has been invited again. Otherwise the end of this popup means that he has declined.</summary>
    private bool hasGoneOn;

    /// <param name="feature">The text key of the reason why he is asked now.</param>
    /// <param name="title">The text key of the headline.</param>
    /// <param name="wish">What he wants to do; null if a name and a password are enough for it.</param>
    public static Dictionary<string, object?> CreateParametersObject(string? feature, string title, Wish? wish) =>
        new() { [FeatureKey] = feature, [TitleKey] = title, [WishKey] = wish };

    /// <summary>Closes the popup because another invitation takes its place.</summary>
    public void GiveWay()
    {
        hasGoneOn = true;
        Close();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = ResourceId = "targeted_pre_registration_popup";
        Traverse("pre_registration_popup");
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<TextUI>("pre-registration-title")?.SetLocalizeKey(Parameters.GetString(TitleKey));
        GetComponentById<TextUI>("pre-registration-description")?.SetLocalizeKey(Parameters.GetString(FeatureKey));
        if (Parameters![WishKey] is not Wish wish)
            PromiseOnlyTheAvatar();
        else if (wish.Deed is AccountDeed.Buy or AccountDeed.Subscribe)
            GetComponentById<TextUI>("pre-registration-children")?.SetLocalizeKey("VYX2_PREREGISTRATION_CHILDREN_FOR");
        this.OnClick("pre-registration-register", () => RegisterNow().Detach("The registration did not begin"));
        this.OnClick("pre-registration-close", () =>
        {
            Close();
            ReportCancellation();
        });
        OverlaySettings?.OverlayClicked += ReportCancellation;
        ShowWelcomeReward(Part<TextUI>("pre-registration-reward")).Detach("The guest does not see what he gets for registering");
    }

    protected override void OnDisposed()
    {
        if (!hasGoneOn)
            Controllers.Get<RegistrationFlowController>().OnCancelled();
        base.OnDisposed();
    }

    private static void Traverse(string step) =>
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, step, QuillfenPathConstants.CLIENT_SOURCE_GAME);

    private static void ReportCancellation()
    {
        Traverse(QuillfenPathConstants.STEP_REGISTRATION_CANCELLED);
        Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_REGISTRATION);
    }

    private static async Task ShowWelcomeReward(TextUI text)
    {
        text.Visible = false;
        using var loader = Managers.AssetManager.LoadAssetAsync<RewardConfig>(ConfigNames.RewardsConfig);
        if (await loader is not { } rewards)
        {
            Report.Error($"Loading reward config {ConfigNames.RewardsConfig} failed! + {loader.ErrorMessage}");
        }
        else if (text.IsAlive())
        {
            RegistrationState.Instance.PromisedCoins = rewards.WelcomeReward;
            text.SetLocalizeKey("VYX2_PREREGISTRATION_WELCOME_REWARD", [rewards.WelcomeReward]);
            text.Visible = true;
        }
    }

    /// <summary>What else a registration brings, a child gets only with her parents' yes, which has nothing to do with logging out.</summary>
    private void PromiseOnlyTheAvatar()
    {
        GetComponentById<TextUI>("pre-registration-children")?.SetLocalizeKey("VYX2_PREREGISTRATION_PARENTS_LATER");
        var gains = Part<ContainerUI>("pre-registration-gains");
        gains.Visible = false;
        RectTransform.SizeDelta -= new Vector2(0f, gains.RectTransform.Height);
    }

    private async Task RegisterNow()
    {
        if (hasGoneOn)
            return;

        hasGoneOn = true;
        var isRegistered = false;
        try
        {
            isRegistered = await DataModels.Get<UserStateModel>().IsUserRegistered(CancellationToken.None);
            await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2024_be_social_start_registration);
        }
        catch (ServiceException)
        {
            // The next step sends the same request, and tells the player if that fails too.
        }
        finally
        {
            Close();
        }

        EventBus.Instance.Publish(new RegistrationEvent(
            isRegistered ? RegistrationEventType.REGISTRATION_FLOW_DONE : RegistrationEventType.RESUME_REGISTRATION_STATUS));
    }
}
