using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Social;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Claims the rewards of greetings, and points the player to the rewards that he has to claim himself.</summary>
public sealed class RewardEventHandlerOverride : RewardEventHandler
{
    private const string Competition = "Competition";
    private const string HasAllThings = "has_all_things";
    private const string HasThing = "has_thing";

    protected override void HandleActiveRewardReceived(RewardEvent e)
    {
        base.HandleActiveRewardReceived(e);
        var reward = e.Payload.GetRewardPayload();
        if (reward.RewardId == Competition)
            EventBus.Instance.Publish(new CollectsEvent(CollectsEventType.SHOW_COLLECTS, Competition));
        else if (reward.RewardId is HasAllThings or HasThing)
            TellInstead(reward);
    }

    protected override void HandlePassiveRewardReceived(RewardEvent e)
    {
        base.HandlePassiveRewardReceived(e);
        Receive(e).Detach("The player was not led to his reward");
    }

    /// <summary>Says that coins have come in place of something that the player has already.</summary>
    private static void TellInstead(PresenceNotificationRewardEarnedPayload reward) => GenericPopupBuilder.Create()
        .WithHeader("VYX2_REWARDS_YOURREWARD")
        .WithBody(reward.RewardId == HasThing ? "VYX2_REWARDS_HAS_THING" : "VYX2_REWARDS_HAS_ALL_THINGS", [reward.CurrencyRewards?.GetValueOrDefault("soft")])
        .WithAcceptButton("OK")
        .Build().Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The player does not hear why he got coins");

    private static async Task Receive(RewardEvent e)
    {
        var reward = e.Payload.GetRewardPayload();
        if (reward.Collect is { } collect && reward.RewardId is GreetingConstants.SPECIAL_GREETING_RECEIVED or GreetingConstants.AUTOGRAPH
            or GreetingConstants.AUTOGRAPH_RECEIVED or GreetingConstants.LOVE_O_GRAPHS_RECEIVED)
        {
            EventBus.Instance.Publish(new ActivityBarEvent(
                ActivityBarEventType.SHOW_ACTIVITY, new ActivityBarGreetingPayload(ActivityType.GREETING_RECEIVED, reward)));
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyReceiveAutograph));
            if (await TryAutoClaimGreetingReward(reward.SubType, collect))
                return;
        }

        if (!FeatureManager.Instance.TryGetFirstInstanceOf<RewardCenterFeature>(out _))
            ServiceLocator.GetInstance<IRewardCenterNotifications>().ShowNotifications(true);
    }

    /// <summary>Gives false if the reward was not claimed. It then waits in the reward centre.</summary>
    private static async Task<bool> TryAutoClaimGreetingReward(string? greetingType, ChildCollectData collect)
    {
        try
        {
            return await AutoClaimGreetingReward(greetingType, collect);
        }
        catch (NotFoundException)
        {
            // The reward is already claimed, either in the reward centre or by an earlier call whose answer was lost.
            return true;
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Report.Exception(exception, "The reward of a greeting was not claimed");
            return false;
        }
    }

    /// <summary>Claims the reward only if the greeting plays an effect, because the effect shows the player what he gets.</summary>
    private static async Task<bool> AutoClaimGreetingReward(string? greetingType, ChildCollectData collect)
    {
        using var loader = Managers.AssetManager.LoadAssetAsync<SpecialGreetingsEffectsConfig>(GreetingConstants.GREETINGS_EFFECTS_CONFIG_KEY);
        var effects = await loader;
        return greetingType is not null && effects?.Entries.ContainsKey(greetingType) == true &&
            await ServiceLocator.GetInstance<ICollectsController>().ClaimSingleCollectFromGroup(collect.GroupId, collect.Guid, CancellationToken.None);
    }
}
