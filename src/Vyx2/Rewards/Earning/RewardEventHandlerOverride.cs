using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Social;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Rewards;

/// <summary>Claims the rewards of greetings, and points the player to the rewards that he has to claim himself.</summary>
public sealed class RewardEventHandlerOverride : RewardEventHandler
{
    private const string Competition = "Competition";

    protected override void HandleActiveRewardReceived(RewardEvent e)
    {
        base.HandleActiveRewardReceived(e);
        if (e.Payload.GetRewardPayload().RewardId == Competition)
            EventBus.Instance.Publish(new CollectsEvent(CollectsEventType.SHOW_COLLECTS, Competition));
    }

    protected override void HandlePassiveRewardReceived(RewardEvent e)
    {
        base.HandlePassiveRewardReceived(e);
        Receive(e).Detach("The player was not led to his reward");
    }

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
