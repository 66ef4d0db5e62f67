/*
 * Connects the calendar's view model with its pages, buttons and row of goals. ShowFace follows
 * CalendarViewState, turns one page on and calls SetUpActiveFace or SetUpPreview the first time
 * that page is needed; their bindings then stay for later visits. Buttons, spinner and celebration
 * go through Switch or OfferWhilePossible, which delay the on state and apply the off state at
 * once. Both share delayedSteps, so that a newer state stops the step still pending for the same
 * element.
 */
using System.Collections;
using Engine.Text;
using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>The calendar's popup. It has three pages, one for each <see cref="LoginCalenderState"/>; each is set up when it is first shown.</summary>
public sealed class LoginCalendarView : ViewModelView<LoginCalendarViewModel>
{
    /// <summary>Seconds without a press before days are offered for diamonds, since who has just claimed may still be clicking at the same place.</summary>
    private const double RestBeforeOffer = 0.8;

    /// <summary>
    /// Holds the latest delayed step of each element. ButtonSpinner and ClaimButton are separate
    /// keys, so the end of a claim and the showing of the button do not stop each other's step.
    /// </summary>
    private readonly Dictionary<EngineObject, Routine> delayedSteps = [];
    private bool isActiveFaceSetUp;
    private bool isPreviewSetUp;

    [Authored]
    private TemplateLocalize TitleLocalize { get; set; } = null!;

    [Authored]
    private SceneObject CalendarStateMainContainer { get; set; } = null!;

    [Authored]
    private SceneObject InfoPanelContainer { get; set; } = null!;

    [Authored]
    private SceneObject PreviewStateContainer { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Button CloseInfoButton { get; set; } = null!;

    [Authored]
    private Button LinkToCalendar { get; set; } = null!;

    [Authored]
    private TemplateLocalize LinkToCalendarText { get; set; } = null!;

    [Authored]
    private LoginCalendarCountdown CountdownTimer { get; set; } = null!;

    [Authored]
    private LoginCalendarPreviewImage PreviewImage { get; set; } = null!;

    [Authored]
    private LoginCalendarDaysCounter DaysCounter { get; set; } = null!;

    [Authored]
    private SceneObject CelebrationText { get; set; } = null!;

    [Authored]
    private Button InfoButton { get; set; } = null!;

    [Authored]
    private Button ClaimButton { get; set; } = null!;

    [Authored]
    private TemplateLocalize ClaimText { get; set; } = null!;

    /// <summary>Tells who may not claim yet that nothing is lost.</summary>
    [Authored]
    private TemplateLocalize WaitingText { get; set; } = null!;

    /// <summary>The rule about days for diamonds, which are only sold to who may claim what they bring.</summary>
    [Authored]
    private SceneObject SkippingRule { get; set; } = null!;

    /// <summary>The rule about what is left of a month. It is kept for who may not claim yet, but does not lie among his rewards until he may.</summary>
    [Authored]
    private TemplateLocalize MonthRule { get; set; } = null!;

    [Authored]
    private Button ContinueButton { get; set; } = null!;

    [Authored]
    private Button SkipDaysButton { get; set; } = null!;

    [Authored]
    private LoginCalendarRewardsView LoginCalendarRewardsView { get; set; } = null!;

    [Authored]
    private LoginCalendarProgressBar ProgressBar { get; set; } = null!;

    [Authored]
    private SceneObject ButtonSpinner { get; set; } = null!;

    [Authored]
    private float DelayListMovement { get; set; }

    /// <summary>Seconds before buttons appear. The row of goals takes as long to scroll from end to end.</summary>
    [Authored]
    private float DelayShowingButtons { get; set; }

    private LoginCalendarViewModel Model => ViewModel!;

    /// <summary>Loads the template for the goals. This must be complete before the view gets its model.</summary>
    public Task SetRewardRendererTemplateName(string rendererTemplateName) => LoginCalendarRewardsView.InitializeRenderers(rendererTemplateName);

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked.Add(Close);
        // Creates the factory that InitializeRenderers uses without a null check, so it must run
        // before SetRewardRendererTemplateName.
        LoginCalendarRewardsView.Initialize();
    }

    protected override void OnViewModelSet()
    {
        Bind(InfoButton).To(Model.ShowInfoCommand);
        Bind(CloseInfoButton).To(Model.ShowActiveCalendarCommand);
        Bind(LinkToCalendar).To(Model.ShowActiveCalendarCommand);
        Bind(nameof(Model.TitleMonth)).To(() => TitleLocalize.FormatArgs = [Managers.LocalizationManager.WordsCulture.TextInfo.ToTitleCase(Model.TitleMonth)]);
        Bind(nameof(Model.ActiveCalendarMonth)).To(() => LinkToCalendarText.FormatArgs = [Model.ActiveCalendarMonth]);
        Bind(nameof(Model.CalendarViewState)).To(ShowFace);
    }

    /// <summary>
    /// This event is subscribed by hand and not through Bind, so it is also removed by hand. If the
    /// active page was never set up, the removal does nothing.
    /// </summary>
    protected override void OnViewModelUnsetting() => LoginCalendarRewardsView.RendererClicked -= OnGoalClicked;

    private static IEnumerator After(float seconds, Action step, CancellationToken token)
    {
        yield return App.Loop.Seconds(seconds, token);
        step();
    }

    /// <summary>
    /// Looks for a press in each frame and starts the rest anew when it finds one. A press 0.5
    /// seconds after the start thus puts the step off until 1.3 seconds after it.
    /// </summary>
    private static IEnumerator AfterRest(Action step)
    {
        for (var pressed = App.Clock.Time; App.Clock.Time - pressed < RestBeforeOffer;)
        {
            yield return null;
            if (App.Input.IsButtonDown(0))
                pressed = App.Clock.Time;
        }

        step();
    }

    private void ShowFace()
    {
        var face = Model.CalendarViewState;
        CalendarStateMainContainer.SetActive(face == LoginCalenderState.Active);
        InfoPanelContainer.SetActive(face == LoginCalenderState.Info);
        PreviewStateContainer.SetActive(face == LoginCalenderState.Preview);
        if (face == LoginCalenderState.Active && !isActiveFaceSetUp)
            SetUpActiveFace();
        else if (face == LoginCalenderState.Preview && !isPreviewSetUp)
            SetUpPreview();
    }

    private void SetUpActiveFace()
    {
        isActiveFaceSetUp = true;
        Bind(nameof(Model.Progress)).To(() =>
        {
            DaysCounter.SetProgress(Model.Progress);
            ProgressBar.SetModel(Model, DelayShowingButtons);
        });
        // When the last reward is claimed, the counter stays until the delay is over and then
        // gives way to the celebration.
        Bind(nameof(Model.AllRewardsClaimed)).To(() => Switch(CelebrationText, Model.AllRewardsClaimed, ShowCelebration));
        // The on state means that no claim is running. A claim that starts therefore shows the
        // spinner and locks the button at once, while its end unlocks the button only after the
        // delay.
        Bind(nameof(Model.ClaimingReward)).To(() => Switch(ButtonSpinner, Model.ClaimingReward is null, ShowClaimIsPossible));
        Bind(nameof(Model.Standing)).To(ShowStanding);
        // The can-execute handlers below show and hide the buttons, so a change of any property
        // that decides about a command has to refresh the commands. A new condition of that kind
        // belongs in this list.
        foreach (var property in (string[])[
            nameof(Model.Standing), nameof(Model.SelectedIndex), nameof(Model.AllRewardsClaimed), nameof(Model.NoMoreGoalsInReach), nameof(Model.BuyingDays), nameof(Model.ClaimingReward)])
        {
            Bind(property).To(RefreshCommands);
        }

        Bind(ClaimButton).WithCanExecuteHandler(ShowWhilePossible).To(Model.ClaimCommand);
        Bind(ContinueButton).WithCanExecuteHandler(ShowWhilePossible).To(Model.ContinueCommand);
        Bind(SkipDaysButton).WithCanExecuteHandler(OfferWhilePossible).To(Model.SkipDaysCommand);
        LoginCalendarRewardsView.RendererClicked += OnGoalClicked;
        // Comes before the binding of SelectedIndex, because ScrollToReward reads the goals and
        // cells that SetupRewards supplies.
        Bind(nameof(Model.GoalViewModels)).To(() => LoginCalendarRewardsView.SetupRewards(Model.GoalViewModels));
        // The duration is for the whole row: with 10 goals and DelayShowingButtons at 1.8, going
        // from index 2 to 5 takes 1.8 * 3 / 9 = 0.6 seconds after DelayListMovement. An index
        // below zero moves nothing.
        Bind(nameof(Model.SelectedIndex)).To(() => LoginCalendarRewardsView
            .ScrollToReward(Model.SelectedIndex, DelayShowingButtons, DelayListMovement, Lifetime)
            .Detach("The list of goals did not move"));
    }

    private void ShowStanding()
    {
        // The claim button stays in use for who may not claim yet, with a text that fits his
        // standing; a standing not listed gets the last key.
        ClaimText.Key = Model.Standing switch
        {
            Standing.Allowed => "ZEP_LOGIN_CAL_CLAIM",
            Standing.Guest => "VYX2_PREREGISTRATION_REGISTER",
            Standing.NotAsked => "ZEP_ACCOUNT_PARENT_EMAIL",
            Standing.Waiting => "ZEP_LOGIN_CAL_WAITS_FOR_YES",
            Standing.Refused => "ZEP_LOGIN_CAL_WAITS_FOR_YOU",
            _ => "ZEP_STANDING_UNFINISHED",
        };
        SkippingRule.SetActive(Model.Standing == Standing.Allowed);
        MonthRule.Key = Model.Standing == Standing.Allowed ? "ZEP_LOGIN_CAL_RULE_MONTH" : "ZEP_LOGIN_CAL_RULE_MONTH_LATER";
        WaitingText.SceneObject.SetActive(Model.Standing != Standing.Allowed);
        // Read for every standing, even for Allowed, where the text has just been hidden, so
        // WaitingLine must always give a key and arguments.
        var (waiting, arguments) = Model.WaitingLine;
        WaitingText.SetKeyAndFormat(waiting, arguments);
    }

    private void SetUpPreview()
    {
        isPreviewSetUp = true;
        // Comes before the binding that enables the timer, since Count reads the end time and the
        // format as soon as it runs.
        Bind(nameof(Model.EndTime)).To(() => CountdownTimer.Initialize(Model.EndTime));
        // Stops the routine while another page is shown and starts it again when the player
        // returns to the preview.
        Bind(nameof(Model.CalendarViewState)).To(() => CountdownTimer.TimerEnabled = Model.CalendarViewState == LoginCalenderState.Preview);
        Bind(nameof(Model.PreviewImage)).To(() => PreviewImage.Load(Model.PreviewImage));
    }

    private void OnGoalClicked(IItemRenderer sender, ItemRendererEventArgs e) => Model.RendererClicked(e.Id);

    private void ShowWhilePossible(Button button, bool isPossible) => Switch(button, isPossible, button.SceneObject.SetActive);

    private void OfferWhilePossible(Button button, bool isPossible)
    {
        // Each refresh stops a pending offer. If the button is still hidden and days can be
        // bought, the rest begins again from zero; a button already visible stays without a new
        // rest.
        delayedSteps.GetValueOrDefault(button)?.Stop();
        if (isPossible && !button.SceneObject.ActiveSelf)
            delayedSteps[button] = StartRoutine(AfterRest(() => button.SceneObject.SetActive(true)));
        else
            button.SceneObject.SetActive(isPossible);
    }

    private void ShowCelebration(bool isShown)
    {
        CelebrationText.SetActive(isShown);
        DaysCounter.SceneObject.SetActive(!isShown);
    }

    private void ShowClaimIsPossible(bool isPossible)
    {
        ButtonSpinner.SetActive(!isPossible);
        ClaimButton.IsInteractable = isPossible;
        // The label is inactive while a claim runs, so the search must include inactive children
        // to find it again afterwards.
        ClaimButton.GetInChildren<TextGraphic>(includeInactive: true)!.SceneObject.SetActive(isPossible);
    }

    /// <summary>Hides an element at once, but shows one only after <see cref="DelayShowingButtons"/>, when the row no longer scrolls.</summary>
    private void Switch(EngineObject thing, bool isOn, Action<bool> set)
    {
        // Without this stop, a step left from an earlier state would still run: if a second claim
        // began within the delay after the first, the old step would hide the spinner and unlock
        // the button during the second claim.
        delayedSteps.GetValueOrDefault(thing)?.Stop();
        // With a delay of zero the on state is applied within this call, without a routine.
        if (isOn && DelayShowingButtons > 0f)
            delayedSteps[thing] = StartRoutine(After(DelayShowingButtons, () => set(true), Lifetime));
        else
            set(isOn);
    }
}
