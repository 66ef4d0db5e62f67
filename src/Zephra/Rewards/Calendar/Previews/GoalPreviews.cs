using Zephra.UI;

namespace Zephra.Rewards;

public static class GoalPreviews
{
    /// <summary>Opens the preview of a goal with a copy of its model. Does nothing if that preview is already open.</summary>
    public static void OpenGoalPreview<TView>(this IViewManager views, string address, GoalViewModel goal)
        where TView : ViewModelView<GoalViewModel>
    {
        var isSkipping = goal.Skipping;
        Open().Detach("The player does not see what the goal brings");

        async Task Open()
        {
            if (await views.OpenExclusiveTemplateAsync<TView>(address, nameof(UIConfig.FixedLayers.Back), CancellationToken.None) is not { ViewModel: null } view)
                return;

            var copy = goal.Copy();
            copy.Skipping = isSkipping;
            view.ViewModel = copy;
        }
    }
}
