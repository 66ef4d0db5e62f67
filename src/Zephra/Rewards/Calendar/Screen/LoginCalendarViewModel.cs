/*
 * Drives the login calendar popup: it builds a view model for each goal of the calendar, keeps one
 * selected, and controls claiming and buying days through commands and flags. WithContext has to
 * follow construction, because the calendar is null until then and Progress and WaitingLine read
 * it. A claim runs from TryClaimReward through the goal's own Claim and ends in
 * UpdateLoginCalendarDataAfterClaimed, which moves the selection on. Purchases are reported by
 * events that switch BuyingDays. On a new day the calendar is loaded again once neither is
 * running, and Dispose ends that wait.
 */
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>The model of the calendar's popup: the month's goals, the selected one, and the page that is shown.</summary>
public sealed class LoginCalendarViewModel : ViewModel
{
    private const string OpenSkipDaysKey = "open_skip_days";

    private readonly IEventBus eventBus;
    private readonly ILoginCalendarController controller;
    private readonly ILocalizationManager localization;
    /// <summary>
    /// Cancelled by Dispose, so that a waiting TurnToNewDay stops when the popup goes away.
    /// </summary>
    private readonly CancellationTokenSource shown = new();
    private string previewMonth = "";
    /// <summary>
    /// The start date of the month on display. It is kept apart from LoginCalendar because loading
    /// updates that object in place, and TurnToNewDay needs the old date to notice a new month.
    /// </summary>
    private DateTimeOffset month;

    public LoginCalendarViewModel(IEventBus eventBus, ILoginCalendarController calendarController, ILocalizationManager localizationManager)
    {
        this.eventBus = eventBus;
        controller = calendarController;
        localization = localizationManager;
        LoginCalendarAnalytics.Send(eventBus, "open");
        Listen<ClaimedRewardEvent>(eventBus, OnItemRewardClaimed);
        Listen<LoginCalendarItemShownEvent>(eventBus, OnItemShown);
        Listen<StandingEvent>(eventBus, _ => Standing = AccountGate.StandingFor(Wish.ClaimFromCalendar));
        ShowInfoCommand = new RelayCommand(SetCalendarInfoState);
        ShowActiveCalendarCommand = new RelayCommand(SetCalendarActiveState);
        ClaimCommand = new RelayCommand(ClaimClicked, () => CanClaimSelectedGoal);
        SkipDaysCommand = new RelayCommand(OpenSkipDaysView, () => CanBuySelectedGoal && !BuyingDays);
        ContinueCommand = new RelayCommand(Close, () => !CanClaimSelectedGoal && !CanBuySelectedGoal && !BuyingDays);
    }

    public ILoginCalendar LoginCalendar { get; private set => SetField(ref field, value); } = null!;

    public LoginCalenderState CalendarViewState { get; private set => SetField(ref field, value); }

    public string ActiveCalendarMonth { get; private set => SetField(ref field, value); } = "";

    public string TitleMonth { get; private set => SetField(ref field, value); } = "";

    public List<GoalViewModel> GoalViewModels { get; private set => SetField(ref field, value); } = [];

    public int Progress => LoginCalendar.Progress;

    /// <summary>Raises a change even if the value stays the same, so that the row scrolls back to the selected goal.</summary>
    public int SelectedIndex
    {
        get;
        set
        {
            // The old goal is deselected before the field changes, because SelectedGoalModel finds
            // its goal by the current index.
            if (value != field)
                SelectedGoalModel?.Selected = false;
            SetField(ref field, value, forcePropertyChange: true);
            SelectedGoalModel?.Selected = true;
        }
    } = -1;

    public int ScrollIndex
    {
        get;
        set
        {
            // Scrolling to a goal also selects it, which raises a change of both indexes even if
            // neither moves.
            SetField(ref field, value, forcePropertyChange: true);
            SelectedIndex = value;
        }
    } = -1;

    /// <summary>
    /// Null for an index outside the list, such as the initial -1, so commands that depend on the
    /// selection are then disabled.
    /// </summary>
    public GoalViewModel? SelectedGoalModel => GoalViewModels.ElementAtOrDefault(SelectedIndex);

    /// <summary>The goal that is being claimed; null if there is none.</summary>
    public GoalViewModel? ClaimingReward { get; private set => SetField(ref field, value); }

    public bool CanClaimSelectedGoal => SelectedGoalModel?.Status == LoginCalendarGoalState.Completed;

    public bool CanBuySelectedGoal => SelectedGoalModel?.CanBuyDays() == true;

    /// <summary>Whether the player may claim rewards, or why they still wait for him.</summary>
    public Standing Standing { get; private set => SetField(ref field, value); } = AccountGate.StandingFor(Wish.ClaimFromCalendar);

    /// <summary>The line that tells a player who may not claim yet that nothing is lost.</summary>
    public (string Key, object[] Arguments) WaitingLine => LoginCalendar.Kept switch
    {
        null => (Standing is Standing.Guest or Standing.Unfinished ? "ZEP_LOGIN_CAL_REACHED_WAITS_GUEST" : "ZEP_LOGIN_CAL_REACHED_WAITS_CHILD", []),
        { Coins: 0 } kept => ("ZEP_LOGIN_CAL_KEPT_ITEMS", [MonthsOf(kept)]),
        { HasItems: true } kept => ("ZEP_LOGIN_CAL_KEPT_COINS_AND_ITEMS", [MonthsOf(kept), kept.Coins]),
        { } kept => ("ZEP_LOGIN_CAL_KEPT_COINS", [MonthsOf(kept), kept.Coins]),
    };

    public bool AllRewardsClaimed { get; private set => SetField(ref field, value); }

    public bool NoMoreGoalsInReach { get; private set => SetField(ref field, value); }

    public DateTimeOffset EndTime { get; private set => SetField(ref field, value); }

    public string? PreviewImage { get; private set => SetField(ref field, value); }

    public bool BuyingDays { get; private set => SetField(ref field, value); }

    public ICommand ShowInfoCommand { get; }

    public ICommand ShowActiveCalendarCommand { get; }

    public ICommand ClaimCommand { get; }

    public ICommand ContinueCommand { get; }

    public ICommand SkipDaysCommand { get; }

    public LoginCalendarViewModel WithContext(ILoginCalendar loginCalendar)
    {
        // The calendar must be set before ShowMonth reads it, and the listeners below come last
        // because their handlers rebuild the goals from it.
        LoginCalendar = loginCalendar;
        ShowMonth();
        Listen<NewDayEvent>(eventBus, _ => TurnToNewDay(shown.Token).Detach("The calendar shows a day that is over"));
        Listen<LoginCalendarBuyingDaysEvent>(eventBus, OnBuyingDays);
        Listen<LoginCalendarBoughtDaysEvent>(eventBus, OnBoughtDays);
        Listen<LoginCalendarDaysNotBoughtEvent>(eventBus, OnDaysNotBought);
        return this;
    }

    public void UpdateGoals()
    {
        // Checked before anything is disposed; the special reward below also needs a last goal.
        if (LoginCalendar.Goals.Count == 0)
            throw new InvalidOperationException("The login calendar has no goals.");

        // Each rebuild replaces all goal models, so the old ones are disposed first. The selection
        // survives because it is an index, and SetSelectedGoal marks the new model at that place.
        GoalViewModels.ForEach(static goal => goal.Dispose());
        GoalViewModels = LoginCalendar.Goals.ConvertAll(
            goal => new GoalViewModel(goal, Progress, ActiveCalendarMonth, LoginCalendar.SkipDayPriceHard, controller, eventBus));
        GoalViewModels[^1].IsSpecialReward = true;
        SetSelectedGoal();
    }

    /// <summary>Selects the first unclaimed goal from the selected one on. Earlier goals are skipped.</summary>
    public void SetSelectedGoal()
    {
        // Example: with the states Claimed, Completed, Claimed, Incomplete and index -1, the
        // search starts at 0 and selects 1. Once goal 1 is claimed, the search from 1 selects 3.
        // If the only open goals lie before the selected one, nothing changes.
        if (!GoalViewModels.Exists(IsOpen))
        {
            SelectedIndex = GoalViewModels.Count - 1;
            AllRewardsClaimed = true;
        }
        else if (GoalViewModels.FindIndex(Math.Clamp(SelectedIndex, 0, GoalViewModels.Count - 1), IsOpen) is >= 0 and var next)
        {
            SelectedIndex = next;
            // Only ever raised here. TurnToNewDay lowers it when another month begins.
            NoMoreGoalsInReach |= GoalViewModels[next].Status == LoginCalendarGoalState.Unclaimable;
        }

        static bool IsOpen(GoalViewModel goal) => goal.Status != LoginCalendarGoalState.Claimed;
    }

    public void SetCalendarActiveState() => (CalendarViewState, TitleMonth) = (LoginCalenderState.Active, ActiveCalendarMonth);

    public void SetCalendarInfoState() => (CalendarViewState, TitleMonth) = (LoginCalenderState.Info, ActiveCalendarMonth);

    public void SetCalendarPreviewState() => (CalendarViewState, TitleMonth) = (LoginCalenderState.Preview, previewMonth);

    public void SetScrollIndex(string goalId)
    {
        // An unknown goal id leaves the scroll position and the selection as they are.
        if (GoalViewModels.FindIndex(goal => goal.GoalId == goalId) is >= 0 and var index)
            ScrollIndex = index;
    }

    public void RendererClicked(string goalId) => TryClaimReward(GoalViewModels.Find(goal => goal.GoalId == goalId));

    public void ClaimClicked() => TryClaimReward(SelectedGoalModel);

    public void TryClaimReward(GoalViewModel? goal)
    {
        // Only one claim may run at a time, and none during a purchase. A null goal also ends
        // here, since its CanClaim result is then null and not true.
        if (ClaimingReward is not null || BuyingDays || goal?.CanClaim() != true)
            return;

        // Asked only after the goal has proved claimable, so the offer appears only when a reward
        // is really waiting.
        if (!AccountGate.IsOpen(Wish.ClaimFromCalendar))
        {
            AccountGate.Offer(Wish.ClaimFromCalendar);
            return;
        }

        // Set before the claim starts, so that OnItemRewardClaimed and OnItemShown can pass their
        // collect types to this goal. The callback clears it again.
        ClaimingReward = goal;
        goal.Claim(UpdateLoginCalendarDataAfterClaimed, CancellationToken.None);
    }

    public void OpenSkipDaysView()
    {
        if (SelectedGoalModel is { } goal && goal.CanBuyDays())
        {
            // Marked before the event is published, so that its receivers already see the goal as
            // skipping.
            goal.Skipping = true;
            eventBus.Publish(goal.Status == LoginCalendarGoalState.Unclaimable
                ? new LoginCalendarOpenUnclaimablePreviewEvent(goal)
                : new LoginCalendarOpenGoalPreviewEvent(goal));
        }

        LoginCalendarAnalytics.Send(eventBus, OpenSkipDaysKey);
    }

    public override void Dispose()
    {
        shown.Cancel();
        shown.Dispose();
        GoalViewModels.ForEach(static goal => goal.Dispose());
        base.Dispose();
    }

    private void ShowMonth()
    {
        // The month's name must be set before UpdateGoals, which hands it to each goal model.
        month = LoginCalendar.StartDate;
        ActiveCalendarMonth = NameOfMonth(month);
        // AddMonths shortens the day if needed: an end on 31 January gives the last day of
        // February, so the preview is named February and not March.
        previewMonth = NameOfMonth(LoginCalendar.EndDate.AddMonths(1));
        (EndTime, PreviewImage) = (LoginCalendar.EndDate, LoginCalendar.NextMonthPreview);
        // Has to run before the page is chosen, because SetSelectedGoal sets the two flags that
        // decide it.
        UpdateGoals();
        if (AllRewardsClaimed || NoMoreGoalsInReach)
            SetCalendarPreviewState();
        else
            SetCalendarActiveState();
    }

    /// <summary>Loads the calendar again. Closes it if that fails, since its goals and prices may no longer be valid.</summary>
    private async Task TurnToNewDay(CancellationToken token)
    {
        // Rebuilding disposes the goal models, so a running claim or purchase has to end first.
        await App.Loop.Until(() => ClaimingReward is null && !BuyingDays, token);
        try
        {
            await controller.GetLoginCalendar();
        }
        catch (ServiceException)
        {
            Close();
            return;
        }

        // The load takes no token, so the popup may have been disposed meanwhile. This stops
        // before any goals are rebuilt for it.
        token.ThrowIfCancellationRequested();
        if (LoginCalendar.StartDate == month)
        {
            UpdateGoals();
        }
        else
        {
            // The old month's state is reset before ShowMonth, because SetSelectedGoal searches
            // from the selected index onward and never lowers the flags.
            SelectedIndex = 0;
            AllRewardsClaimed = false;
            NoMoreGoalsInReach = false;
            ShowMonth();
        }

        // Progress reads through to the calendar and has no setter that would raise its change.
        OnPropertyChanged(nameof(Progress));
        OnPropertyChanged(nameof(Standing));
    }

    private string NameOfMonth(DateTimeOffset date) => date.ToString("MMMM", localization.WordsCulture);

    /// <summary>
    /// Equal names collapse into one: January to January gives "January", January to March gives
    /// "January–March".
    /// </summary>
    private string MonthsOf(KeptRewards kept) =>
        string.Join('–', new[] { kept.FirstMonth, kept.LastMonth }.Select(NameOfMonth).Distinct());

    /// <summary>
    /// Runs as the callback of the goal's Claim. It permits the next claim and moves the selection
    /// to the next open goal.
    /// </summary>
    private void UpdateLoginCalendarDataAfterClaimed()
    {
        ClaimingReward = null;
        SetSelectedGoal();
    }

    private void OnItemRewardClaimed(ClaimedRewardEvent e) => ClaimingReward?.TryFinish(e.CollectType);

    private void OnItemShown(LoginCalendarItemShownEvent e) => ClaimingReward?.TryFinish(e.CollectType);

    private void OnBuyingDays(LoginCalendarBuyingDaysEvent e) => BuyingDays = true;

    private void OnDaysNotBought(LoginCalendarDaysNotBoughtEvent e) => BuyingDays = false;

    private void OnBoughtDays(LoginCalendarBoughtDaysEvent e)
    {
        UpdateGoals();
        OnPropertyChanged(nameof(Progress));
        // Cleared last, so that a waiting TurnToNewDay goes on only after the goals have been
        // rebuilt.
        BuyingDays = false;
    }
}
