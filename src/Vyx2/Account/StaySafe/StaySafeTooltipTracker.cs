using Zephra.UI;

namespace Vyx2.Account;

public sealed class StaySafeTooltipTracker(IViewManager viewManager) : IStaySafeTooltipTracker
{
    /// <summary>Where each player has been reminded. Siblings may play one after the other without closing the game.</summary>
    private readonly HashSet<(string? PlayerId, Feature Feature)> reminded = [];

    /// <summary>The tooltips that should be visible now. The value is null while a tooltip loads.</summary>
    private readonly Dictionary<Feature, GenericTooltipView?> views = [];

    public Task Show(Feature feature, RectTransform spawnOrigin, Direction direction, int padding, CancellationToken ct) =>
        reminded.Add((Current.Profile?.Id, feature)) ? ShowInternal(feature, spawnOrigin, direction, padding, ct) : Task.CompletedTask;

    public void TryHide(Feature feature)
    {
        if (views.Remove(feature, out var view))
            view.OrNull()?.FadeAndClose();
    }

    private async Task ShowInternal(Feature feature, RectTransform spawnOrigin, Direction direction, int padding, CancellationToken ct)
    {
        views[feature] = null;
        var view = await viewManager.OpenTemplateAsync<GenericTooltipView>("zep_tooltip", "Front", ct);
        if (view is null)
            return;

        if (!views.ContainsKey(feature) || !spawnOrigin.IsAlive())
        {
            // The player has left the input field while the tooltip was loading.
            view.Close();
            return;
        }

        views[feature] = view;
        var model = ViewModelFactory.Create<StaySafeToolTipViewModel>();
        (model.HeaderKey, model.LinkKey) = ("VYX2_STAY_SAFE_TITLE", "ZEP_READ_MORE");
        view.ViewModel = model.WithContext(spawnOrigin, direction, padding);
    }
}
