using Zephra.UI;

namespace Zephra.Rewards;

public static class GoalPreviews
{
    /// <summary>Opens one preview however often it is asked for, and gives it a copy of the goal's model.</summary>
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
