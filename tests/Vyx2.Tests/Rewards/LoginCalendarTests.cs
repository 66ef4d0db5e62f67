/*
 * Tests the view model of the login calendar, with the test class itself as the controller behind
 * it. Each claim or purchase adds an open task to requests, and a test decides when and how that
 * task ends. This makes it possible to act while a request is running, for instance to click twice
 * or to close a preview.
 */
using Zephra.Rewards;
using Zephra.Shops;
using static Zephra.Rewards.LoginCalendarGoalState;

namespace Vyx2.Tests.Rewards;

public sealed class LoginCalendarTests : FlowFixture, ILoginCalendarController
{
    private readonly List<TaskCompletionSource<string>> requests = [];

    public LoginCalendarTests() => new KnownPrivacy().Install();

    /// <summary>
    /// The calendar covers January 2030. A Completed goal that can be claimed is selected under
    /// that month. When no goal is open, the preview of February appears and the selection rests on
    /// the last goal.
    /// </summary>
    [Theory]
    [InlineData("Claimed Completed Incomplete", LoginCalenderState.Active, 1, "January")]
    [InlineData("Claimed Unclaimable", LoginCalenderState.Preview, 1, "February")]
    [InlineData("Claimed Claimed Claimed", LoginCalenderState.Preview, 2, "February")]
    public void The_calendar_opens_at_the_first_open_goal_or_with_the_next_month(string states, LoginCalenderState face, int selected, string title)
    {
        var model = Open([.. states.Split(' ').Select(state => Goal(Enum.Parse<LoginCalendarGoalState>(state)))]);

        Assert.Equal((face, selected, title), (model.CalendarViewState, model.SelectedIndex, model.TitleMonth));
    }

    /// <summary>
    /// The second claim is ignored while the first runs, so there is a single request. Its answer
    /// marks the first goal Claimed, moves the selection on and frees the view for another claim.
    /// </summary>
    [Fact]
    public void One_claim_runs_at_a_time_and_a_goal_of_fame_ends_with_its_answer()
    {
        var model = Open(Goal(Completed), Goal(Completed));

        model.ClaimClicked();
        model.TryClaimReward(model.GoalViewModels[1]);
        Answer(Assert.Single(requests));

        Assert.Equal((Claimed, 1, null), (model.GoalViewModels[0].Status, model.SelectedIndex, model.ClaimingReward));
    }

    /// <summary>
    /// An item goal needs both the answer and the news that its item was shown. The id "reward" is
    /// known only from the answer, so news that comes earlier has to be remembered until then.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_item_goal_ends_with_its_own_popup_whether_that_goes_before_the_answer_or_after(bool goesBefore)
    {
        var model = Open(Goal(Completed, item: "hat"));
        model.ClaimClicked();
        if (!goesBefore)
            Answer(requests[0]);
        // An event about another reward must leave the claim running.
        EventBus.Instance.Publish(new ClaimedRewardEvent(ClaimedEventType.ItemCollect, "another", null));
        Assert.NotNull(model.ClaimingReward);

        EventBus.Instance.Publish(new LoginCalendarItemShownEvent("reward"));
        if (goesBefore)
            Answer(requests[0]);

        Assert.True(model.AllRewardsClaimed);
    }

    /// <summary>
    /// The copy passes its purchase on to the calendar, so disposing the copy neither cancels the
    /// request nor frees the button early. The failure must reach the calendar, or skipping days
    /// would stay disabled.
    /// </summary>
    [Fact]
    public void A_purchase_outlives_its_preview_is_sent_once_and_frees_the_buttons_when_it_fails()
    {
        var model = Open(Goal(Incomplete));
        var preview = model.GoalViewModels[0].Copy();

        preview.BuyDays();
        preview.BuyDays();
        preview.Dispose();
        Assert.False(model.SkipDaysCommand.CanExecute());

        Assert.Single(requests).SetException(new Zephra.Net.ServicePaymentRequiredException("poor"));
        RunFrames(2);
        Assert.True(model.SkipDaysCommand.CanExecute());
    }

    /// <summary>
    /// The tests hand the calendar over through WithContext, so a call to this or the next member
    /// is unexpected and fails at once.
    /// </summary>
    Task<ILoginCalendar?> ILoginCalendarController.GetLoginCalendar() => throw new NotSupportedException();

    bool ILoginCalendarController.ShownToday() => throw new NotSupportedException();

    Task<string> ILoginCalendarController.ClaimLoginCalendarReward(string goalId, CancellationToken token) => Request();

    Task ILoginCalendarController.BuyDays(int targetDays, CancellationToken token) => Request();

    /// <summary>
    /// Without an item the goal gives an amount of "10" and ends with its answer; with one the
    /// amount is empty and the popup matters.
    /// </summary>
    private static LoginCalendarGoal Goal(LoginCalendarGoalState state, string? item = null) => new(state, "goal", 5, item is null ? "10" : "", item, null);

    private void Answer(TaskCompletionSource<string> request)
    {
        request.SetResult("reward");
        RunFrames(2);
    }

    /// <summary>
    /// The returned task stays open until a test completes it.
    /// </summary>
    private Task<string> Request()
    {
        requests.Add(new TaskCompletionSource<string>());
        return requests[^1].Task;
    }

    private LoginCalendarViewModel Open(params LoginCalendarGoal[] goals) => new LoginCalendarViewModel(EventBus.Instance, this, Managers.LocalizationManager)
        .WithContext(new LoginCalendar
        {
            Goals = [.. goals],
            StartDate = new DateTimeOffset(2030, 1, 1, 0, 0, 0, TimeSpan.Zero),
            EndDate = new DateTimeOffset(2030, 1, 31, 23, 59, 59, TimeSpan.Zero),
        });
}
