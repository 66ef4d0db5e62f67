using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Rewards;

public sealed class OpenRewardCenterViewEventHandler(IViewManager viewManager) : IEventHandler<OpenRewardCenterViewEvent>
{
    public void Execute(OpenRewardCenterViewEvent e) => Open().Detach("The reward centre did not open");

    /// <summary>Opens the window. If it is already open, as after a second click, that window is kept.</summary>
    private async Task Open()
    {
        RewardCenterView? view = null;
        try
        {
            view = await viewManager.OpenExclusiveTemplateAsync<RewardCenterView>("ui_reward_center_panel", nameof(UIConfig.FixedLayers.Back), CancellationToken.None);
            view?.ViewModel ??= ViewModelFactory.Create<RewardCenterViewModel>();
        }
        finally
        {
            if (view?.ViewModel is null)
                FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.RewardCenter);
        }
    }
}
