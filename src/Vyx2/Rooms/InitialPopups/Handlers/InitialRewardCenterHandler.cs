using Vyx2.Core;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;

namespace Vyx2.Rooms;

/// <summary>
/// Opens the reward centre if a reward waits there. Not shown after the welcome offer, or while the player still has to collect the pay for a
/// finished season task.
/// </summary>
public sealed class InitialRewardCenterHandler : InitialPopupHandlerBase
{
    public override async Task<bool> ShouldShow(CancellationToken cancellationToken) =>
        !InitialPopupsProcess.ShowWelcomeOffer
        && !await SeasonTasks.IsAnyUnpaid(cancellationToken)
        && await RewardCenterNotificationController.Instance.CheckRewardCenterNotification();

    public override Task ShowPopupAsync(CancellationToken token)
    {
        CloseOn<FeatureEvent>(static e => e is { Type: FeatureEventType.Closed, Feature: RewardCenterFeature }, token);
        EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.RewardCenter));
        return Task.CompletedTask;
    }
}
