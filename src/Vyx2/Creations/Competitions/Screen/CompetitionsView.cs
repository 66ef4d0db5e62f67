/*
 * Draws the competitions screen from a CompetitionsViewModel and passes button clicks back to it.
 * OnViewModelSet makes the bindings, and from then on changes of the model's properties drive the
 * texts, pictures and visibility. SetState is the centre: it picks the visual mode and decides how
 * the end time is written. Next to the bindings, a loop refreshes the countdown every minute, and
 * a listener keeps the ribbon's text in step with the player's standing.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Core;
using Vyx2.Hud;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Creations;

public sealed class CompetitionsView : ViewModelView<CompetitionsViewModel>
{
    private const string EndsInLocale = "VYX2_COMPETITION_OPEN_CLOSESIN";
    private const string CountdownLocale = "VYX2_COMPETITION_OPEN_COUNDOWN";
    private const string EndedLocale = "VYX2_COMPETITION_ENDED";

    /// <summary>Switches the screen's look; it has one mode for each <see cref="CompetitionViewState"/>.</summary>
    [Authored]
    private VisualModeSwitcher ModeSwitcher { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Button EnterCompetitionButton { get; set; } = null!;

    [Authored]
    private LevelGating EnterLock { get; set; } = null!;

    /// <summary>The ribbon for somebody who takes part.</summary>
    [Authored]
    private TemplateLocalize YouAreIn { get; set; } = null!;

    [Authored]
    private Button ViewYourSubmissionButton { get; set; } = null!;

    [Authored]
    private Button ViewAllSubmissionsButton { get; set; } = null!;

    [Authored]
    private Button LastCompetitionButton { get; set; } = null!;

    [Authored]
    private Button RulesButton { get; set; } = null!;

    [Authored]
    private Button PrevButton { get; set; } = null!;

    [Authored]
    private Button NextButton { get; set; } = null!;

    [Authored]
    private TextGraphic TitleText { get; set; } = null!;

    [Authored]
    private TextGraphic PastCompetitionTitleText { get; set; } = null!;

    [Authored]
    private TextGraphic DescriptionText { get; set; } = null!;

    [Authored]
    private TextGraphic PastCompetitionDescriptionText { get; set; } = null!;

    [Authored]
    private TextGraphic EndTimeText { get; set; } = null!;

    /// <summary>
    /// Titles the end time, and gets its key from code: one for a countdown, another for a date.
    /// </summary>
    [Authored]
    private TemplateLocalize EndTimeTitleLocalizer { get; set; } = null!;

    [Authored]
    private TemplateLocalize EndedTimeForDecided { get; set; } = null!;

    [Authored]
    private TextGraphic PrizeHard { get; set; } = null!;

    [Authored]
    private TextGraphic PrizeSoft { get; set; } = null!;

    [Authored]
    private RawImage BackgroundImage { get; set; } = null!;

    [Authored]
    private CompetitionWinnersView WinnersView { get; set; } = null!;

    [Authored]
    private TemplateLocalize WinnersAnnouncedLocalizer { get; set; } = null!;

    [Authored]
    private SceneObject FutureCompetitionContainer { get; set; } = null!;

    [Authored]
    private TemplateLocalize FutureCompetitionLocalizer { get; set; } = null!;

    /// <summary>
    /// A submitted entry counts as open, because the competition is still running and its countdown
    /// must go on.
    /// </summary>
    private bool IsOpen => ViewModel!.State is CompetitionViewState.Open or CompetitionViewState.Submitted;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        foreach (var (button, action) in new (Button, Action)[]
        {
            (CloseButton, model.Close),
            (EnterCompetitionButton, model.EnterCompetition),
            (ViewYourSubmissionButton, model.ViewYourSubmission),
            (ViewAllSubmissionsButton, model.ViewAllSubmissions),
            (LastCompetitionButton, model.SeeLastCompetition),
            (RulesButton, model.ViewRules),
            (PrevButton, model.GoToPreviousCompetition),
            (NextButton, model.GoToNextCommpetition),
        })
        {
            // Clicks go straight to the model, which checks for itself whether a step is possible.
            Bind(button).To(new RelayCommand(action));
        }

        // Both title texts get the same value, so it does not matter which of them the current
        // mode shows. The description works likewise.
        Bind(nameof(model.Title)).To(() => TitleText.Text = PastCompetitionTitleText.Text = model.Title);
        Bind(nameof(model.Description)).To(() => DescriptionText.Text = PastCompetitionDescriptionText.Text = model.Description);
        // Groups the digits and drops decimals: 12500 reads 12,500 in an English culture.
        Bind(nameof(model.SoftCurrencyPrize)).To(() => PrizeSoft.Text = model.SoftCurrencyPrize.ToString("n0", DateFormat.GetCultureInfo()));
        Bind(nameof(model.HardCurrencyPrize)).To(() => PrizeHard.Text = model.HardCurrencyPrize.ToString("n0", DateFormat.GetCultureInfo()));
        Bind(nameof(model.BackgroundTexture)).To(() => BackgroundImage.Texture = model.BackgroundTexture);
        Bind(nameof(model.WinnersModel)).To(() => WinnersView.ViewModel = model.WinnersModel);
        // The button for the last competition depends on this property and on State, so both
        // bindings refresh it.
        Bind(nameof(model.PreviousCompetitionExists)).To(() =>
        {
            PrevButton.SceneObject.SetActive(model.PreviousCompetitionExists);
            ShowLastCompetitionButton();
        });
        Bind(nameof(model.NextCompetitionExists)).To(() => NextButton.SceneObject.SetActive(model.NextCompetitionExists));
        // Rounds up to whole days and never goes below zero: 30 hours are 1.25 days and show as 2,
        // and a time that has passed shows as 0.
        Bind(nameof(model.FutureCompetitionTime)).To(() => Fill(FutureCompetitionLocalizer, Math.Max(Math.Ceiling((model.FutureCompetitionTime - CurrentServerTime.UtcNow).TotalDays), 0)));
        Bind(nameof(model.ShouldShowFutureCompetition)).To(() => FutureCompetitionContainer.SetActive(model.ShouldShowFutureCompetition));
        Bind(nameof(model.WinnersAnnouncedDate)).To(() => Fill(WinnersAnnouncedLocalizer, DayOf(model.WinnersAnnouncedDate)));
        // EndTime and Gate have no bindings of their own; SetState reads them. This works because
        // the model sets the competition and its end time before the final state.
        Bind(nameof(model.State)).To(SetState);
        ShowTimePass().Detach("A competition does not show how much time is left");
        ShowWhetherOthersSeeIt();
        // The ribbon is filled once above, and again whenever the standing changes while the
        // screen is open.
        this.Listen<StandingEvent>(_ => ShowWhetherOthersSeeIt());
    }

    private static void Fill(TemplateLocalize localizer, object value) => localizer.FormatArgs = [Convert.ToString(value, CultureInfo.CurrentCulture)];

    /// <summary>
    /// Converts to local time before taking the day, so 23:30 UTC falls on the next day for a
    /// player at UTC+1.
    /// </summary>
    private static string DayOf(DateTime utc) => DateFormat.LocalizeMonthDayPattern(utc.ToLocalTime());

    /// <summary>
    /// Has no exit of its own and relies on Lifetime to end the wait. One minute is enough, because
    /// the countdown shows nothing finer.
    /// </summary>
    private async Task ShowTimePass()
    {
        while (true)
        {
            await App.Loop.RealSeconds(60, Lifetime);
            if (IsOpen)
                DisplayCountdownToEndTime();
        }
    }

    private void SetState()
    {
        var state = ViewModel!.State;
        // The state's number is the index of the mode: Decided, 5, takes the sixth. Reordering
        // either side alone would show the wrong look.
        ModeSwitcher.SwitchToMode(ModeSwitcher.Modes[(int)state]);
        ShowLastCompetitionButton();
        // The gate follows the type of the current competition, so it is read again at each change
        // of state.
        EnterLock.ShowFor(ViewModel.Gate);
        if (IsOpen)
            DisplayCountdownToEndTime();
        else if (state == CompetitionViewState.Closed)
            DisplayEndTimeAsDate();
        else if (state == CompetitionViewState.Decided)
            Fill(EndedTimeForDecided, DayOf(ViewModel.EndTime));
    }

    private void ShowWhetherOthersSeeIt() => YouAreIn.Key = UGCHelper.AreHiddenByParents ? "ZEP_STANDING_HIDDEN" : "VYX2_COMPETITION_YOU_ARE_IN";

    /// <summary>
    /// Hidden during the first load, when there is no competition yet to step back from; also
    /// hidden if there is no model.
    /// </summary>
    private void ShowLastCompetitionButton() =>
        LastCompetitionButton.SceneObject.SetActive(ViewModel is { PreviousCompetitionExists: true, State: not CompetitionViewState.InitialLoading });

    private void DisplayCountdownToEndTime()
    {
        EndTimeTitleLocalizer.Key = EndsInLocale;
        // Days, Hours and Minutes are the parts of the span, not totals: 50 hours and 30 minutes
        // give 2, 2 and 30. If the text cannot be translated, the field is left empty.
        var left = ViewModel!.EndTime - CurrentServerTime.UtcNow;
        EndTimeText.Text = Managers.LocalizationManager.TryTranslate(CountdownLocale, [left.Days, left.Hours, left.Minutes], out var text) ? text : "";
    }

    private void DisplayEndTimeAsDate()
    {
        // Replaces the countdown's title as well, since both forms share the same two text fields.
        EndTimeTitleLocalizer.Key = EndedLocale;
        EndTimeText.Text = DayOf(ViewModel!.EndTime);
    }
}
