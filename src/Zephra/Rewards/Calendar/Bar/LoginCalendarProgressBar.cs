/*
 * Builds a row of day entries on the first SetModel and later only gives the existing markers
 * their new goals. Each call then animates the coloured part to the player's progress and pulses
 * the days passed since the last fill. A click on a marker comes back as an event over the bus and
 * scrolls the calendar to that goal.
 */
using System.Numerics;
using Engine.Tweens;

namespace Zephra.Rewards;

/// <summary>A bar with one entry for each day up to the last goal. It is filled up to the player's progress.</summary>
public sealed class LoginCalendarProgressBar : Component
{
    private const float ProgressAnimationDuration = 1.5f;

    /// <summary>The entries of the bar; index 0 is day 1.</summary>
    private readonly List<RectTransform> days = [];

    private LoginCalendarViewModel viewModel = null!;
    private Tween? filling;
    /// <summary>
    /// The progress at the last fill; the next pulse starts after it.
    /// </summary>
    private int startProgressValue;

    [Authored]
    private RectTransform RendererContainer { get; set; } = null!;

    /// <summary>The coloured part of the bar, which begins at the left edge of day 1.</summary>
    [Authored]
    private RectTransform ProgressBar { get; set; } = null!;

    [Authored]
    private Template RendererRewardTemplate { get; set; } = null!;

    /// <summary>
    /// Must not carry a ProgressBarRenderer: it gets no goal, and RefreshMarkers would read the
    /// missing goal's id.
    /// </summary>
    [Authored]
    private Template RendererBetweenRewardsTemplate { get; set; } = null!;

    [Authored]
    private Template RendererSpecialRewardTemplate { get; set; } = null!;

    public void SetModel(LoginCalendarViewModel model, float transitionDelay)
    {
        viewModel = model;
        if (days.Count == 0)
            BuildDays(transitionDelay);
        else
            RefreshMarkers(transitionDelay);
        SetupProgressBar(model.Progress).Detach("The calendar's bar was not filled");
    }

    protected override void OnCreated() => this.Listen<LoginCalendarProgressbarClickedEvent>(OnMarkerClicked);

    private void OnMarkerClicked(LoginCalendarProgressbarClickedEvent e) => viewModel.SetScrollIndex(e.GoalId);

    /// <summary>
    /// Needs at least one goal, sorted by target. Goals at days 3 and 7 give seven entries: a
    /// reward marker at index 2, the special one at index 6 and plain entries between.
    /// </summary>
    private void BuildDays(float transitionDelay)
    {
        var goals = viewModel.GoalViewModels;
        for (var day = 1; day < goals[^1].TargetValue; day++)
        {
            var goal = goals.Find(goal => goal.TargetValue == day);
            Add(goal is null ? RendererBetweenRewardsTemplate : RendererRewardTemplate, goal);
        }

        Add(RendererSpecialRewardTemplate, goals[^1]);

        void Add(Template template, GoalViewModel? goal)
        {
            var entry = template.Instantiate(RendererContainer);
            days.Add((RectTransform)entry.Transform);
            if (goal is not null)
                entry.Get<ProgressBarRenderer>()!.SetModel(goal, transitionDelay);
        }
    }

    private void RefreshMarkers(float transitionDelay)
    {
        // Plain days have no marker and drop out in OfType.
        foreach (var marker in days.Select(static day => day.Get<ProgressBarRenderer>()).OfType<ProgressBarRenderer>())
        {
            if (viewModel.GoalViewModels.Find(goal => goal.GoalId == marker.GoalId) is { } goal)
                marker.SetModel(goal, transitionDelay);
        }
    }

    private async Task SetupProgressBar(int progress)
    {
        // Waits until the frame ends, so that entries created just now have their layout positions
        // before they are measured.
        await App.Loop.EndOfFrame(Lifetime);
        // The bar ends at the left edge of the first day not yet reached. With progress 3, days[3]
        // is day 4, so days 1 to 3 are filled. From the last day on, it ends at that day's right
        // edge.
        var width = progress < days.Count
            ? days[progress].AnchoredPosition.X - days[progress].Width / 2f
            : days[^1].AnchoredPosition.X + days[^1].Width / 2f;
        if (width == ProgressBar.SizeDelta.X)
            return;

        filling?.Kill();
        filling = ProgressBar.TweenSizeDelta(ProgressBar.SizeDelta with { X = width }, ProgressAnimationDuration).SetEase(Ease.Linear);
        // Must run before startProgressValue changes, since it compares the old value with the new
        // one.
        PulsePassedDays(progress);
        startProgressValue = progress;
    }

    private void PulsePassedDays(int progress)
    {
        var passed = progress - startProgressValue;
        // Spreads the pulses over the filling time. From progress 2 to 5, three days pass and the
        // delays are 0.21, 0.51 and 0.81 seconds. If progress has dropped, Take gets a negative
        // count and nothing pulses.
        foreach (var (index, day) in days.Skip(startProgressValue).Take(passed).Index())
            day.PunchScale(new Vector3(0.2f), 0.1f).SetDelay(ProgressAnimationDuration / (passed + 2) * (0.7f + index));
    }
}
