using Vyx2.Quests;
using Vyx2.Rewards;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Leads a player who has an avatar into the game.</summary>
public sealed class VYX2LoginController : BaseController
{
    private CancellationTokenSource? cancellationTokenSource;

    /// <summary>Cancels an earlier call that is still running.</summary>
    public void ProceedToDivuv()
    {
        cancellationTokenSource?.Cancel();
        cancellationTokenSource?.Dispose();
        cancellationTokenSource = new CancellationTokenSource();
        ProceedToDivuvInternal(cancellationTokenSource.Token).Detach("The levels of the game are not known");
    }

    private static async Task ProceedToDivuvInternal(CancellationToken token)
    {
        var bus = EventBus.Instance;
        bus.Publish(new SceneEvent(SceneEventType.CHANGE_SCENE, GameConfig.Instance.PostLoginSceneName));
        bus.Publish(new MembershipEvent(MembershipEventType.MEMBERSHIP_UPDATED, Current.Profile));
        bus.Publish(new ActivityBarEvent(ActivityBarEventType.CREATE_ACTIVITY_BAR));
        if (await new GetLevelsRequest().TrySend(token) is { } levels)
        {
            DataModels.Get<ExperienceLevels>().LevelSchema = levels;

            // On a slow line the player's fame is already on the screen.
            bus.Publish(new ExperienceEvent(ExperienceEventType.UPDATED));
        }

        ServiceLocator.Find<ISpecialCurrencyBarController>()?.ShowActiveSpecialResourceBar();
    }
}
