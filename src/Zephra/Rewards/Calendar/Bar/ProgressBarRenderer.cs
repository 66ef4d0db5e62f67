/*
 * Shows the one button that fits the goal's status and writes the goal's day on it. SetModel draws
 * the state at once and then follows the status through a binding, with a delay. A click publishes
 * the goal's id, which the progress bar turns into a scroll.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>Marks the day of a goal on the bar. It has one button for each state of the goal.</summary>
public sealed class ProgressBarRenderer : Component
{
    /// <summary>
    /// Null until SetModel, so GoalId must not be read earlier.
    /// </summary>
    private GoalViewModel goal = null!;
    private PropertyBinding? statusBinding;

    public string GoalId => goal.GoalId;

    [Authored]
    private Button DefaultReward { get; set; } = null!;

    [Authored]
    private Button RewardReached { get; set; } = null!;

    [Authored]
    private Button RewardUnclaimable { get; set; } = null!;

    [Authored]
    private Button RewardClaimed { get; set; } = null!;

    private (LoginCalendarGoalState State, Button Button)[] Buttons =>
    [
        (LoginCalendarGoalState.Incomplete, DefaultReward),
        (LoginCalendarGoalState.Completed, RewardReached),
        (LoginCalendarGoalState.Claimed, RewardClaimed),
        (LoginCalendarGoalState.Unclaimable, RewardUnclaimable),
    ];

    public void SetModel(GoalViewModel goalViewModel, float transitionDelay)
    {
        goal = goalViewModel;
        SetState();
        // Drops the binding to the former goal, whose changes would otherwise still redraw this
        // marker.
        statusBinding?.Dispose();
        statusBinding = new PropertyBinding(goal, nameof(goal.Status));
        // A delay of 2 seconds changes the marker after 1.
        statusBinding.To(() => SetStateAfter(transitionDelay / 2f).Detach("A marker of the calendar shows an old state"));
    }

    protected override void OnCreated()
    {
        // The id is read at the click, so one registration also serves goals set later.
        foreach (var (_, button) in Buttons)
            button.Clicked.Add(() => ServiceLocator.GetInstance<IEventBus>().Publish(new LoginCalendarProgressbarClickedEvent(GoalId)));
    }

    protected override void OnRemoved() => statusBinding?.Dispose();

    private async Task SetStateAfter(float seconds)
    {
        await App.Loop.Seconds(seconds, Lifetime);
        // Reads the status after the wait, so the newest state is shown.
        SetState();
    }

    private void SetState()
    {
        foreach (var (state, button) in Buttons)
        {
            button.SceneObject.SetActive(state == goal.Status);
            // Hidden buttons get their text too, hence the search among inactive objects.
            button.GetInChildren<TextGraphic>(includeInactive: true)!.Text = goal.TargetValue.ToString(CultureInfo.InvariantCulture);
        }
    }
}
