/*
 * Loads competitions and publishes the current one as properties that a view can bind to. Opening
 * loads texts and competitions, and moving changes the index; both then call Show, which fills in
 * the title, picture, prizes and state. The current competition is always the one at the index in
 * the loaded list, newest first. Two cancellation sources limit the work: one lasts as long as the
 * model, the other only until the next competition is shown. Service failures in loading and
 * showing end in OrApologize, which tells the player and offers to close.
 */
using Engine.Drawing;
using Vyx2.Assets;
using Vyx2.Core;
using Vyx2.Hud;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows one competition at a time, and lets the player enter a creation.</summary>
public sealed partial class CompetitionsViewModel : ViewModel
{
    private readonly IVYX2OnDemandLocalizationManager texts;
    private readonly ICompetitionController competitions;
    private readonly IEventBus eventBus;
    private readonly IViewManager viewManager;
    private readonly CompetitionQuillfenTracking tracking = new();
    private readonly CancellationTokenSource lifetime = new();
    /// <summary>
    /// Replaced at each Show, so only the latest one may change what is displayed.
    /// </summary>
    private CancellationTokenSource showing = new();
    /// <summary>
    /// Id of the player's entry in the shown competition, set when its state is determined or an
    /// entry succeeds.
    /// </summary>
    private string? yourSubmission;

    public CompetitionsViewModel(IVYX2OnDemandLocalizationManager texts, ICompetitionController competitions, IEventBus eventBus, IViewManager viewManager)
    {
        this.texts = texts;
        this.competitions = competitions;
        this.eventBus = eventBus;
        this.viewManager = viewManager;
        Listen<CompetitionUGCEvent>(eventBus, OnCompetitionUgcEvent);
    }

    public CompetitionViewState State { get; private set => SetField(ref field, value); }

    public string Title { get; private set => SetField(ref field, value); } = "";

    public string Description { get; private set => SetField(ref field, value); } = "";

    /// <summary>When the shown competition ends, in UTC like all times in this class.</summary>
    public DateTime EndTime { get; private set => SetField(ref field, value); }

    public int HardCurrencyPrize { get; private set => SetField(ref field, value); }

    public int SoftCurrencyPrize { get; private set => SetField(ref field, value); }

    public Texture? BackgroundTexture { get; private set => SetField(ref field, value); }

    /// <summary>Whether there is an older competition.</summary>
    public bool PreviousCompetitionExists { get; private set => SetField(ref field, value); }

    /// <summary>Whether there is a newer competition.</summary>
    public bool NextCompetitionExists { get; private set => SetField(ref field, value); }

    public CompetitionWinnersViewModel WinnersModel { get; } = ViewModelFactory.Create<CompetitionWinnersViewModel>();

    /// <summary>When the next competition begins.</summary>
    public DateTime FutureCompetitionTime { get; private set => SetField(ref field, value); } = DateTime.MaxValue;

    public bool ShouldShowFutureCompetition { get; private set => SetField(ref field, value); }

    public DateTime WinnersAnnouncedDate { get; private set => SetField(ref field, value); }

    /// <summary>
    /// Null while nothing is loaded, and also while Find has set the index to -1 during its search.
    /// </summary>
    public ICompetition? CurrentCompetition => loaded.ElementAtOrDefault(index);

    /// <summary>What the player has to be able to make for this competition.</summary>
    public LevelGatedFeature Gate => CreationKinds.GateOf(CurrentCompetition?.Type);

    private static DateTime Now => CurrentServerTime.UtcNow;

    /// <summary>
    /// The index stays 0 in a new model, and that is the newest competition that has begun.
    /// </summary>
    public void OpenLatestCompetition() => Open(() => LoadNextPage(lifetime.Token)).Detach(Failure);

    /// <summary>Shows the competition with an id, or the latest one if there is none with that id.</summary>
    public void OpenCompetition(string id) => Open(() => Find(id)).Detach(Failure);

    /// <summary>
    /// Older competitions have higher indexes, so going back adds one: from 0 to 1.
    /// </summary>
    public void GoToPreviousCompetition() => GoTo(index + 1).Detach(Failure);

    public void GoToNextCommpetition() => GoTo(index - 1).Detach(Failure);

    /// <summary>Shows the latest competition that has winners.</summary>
    public void SeeLastCompetition()
    {
        // The list is newest first, so the first match is the latest. With the statuses Open,
        // Undecided, Decided it is index 2. If no loaded one is decided, this goes one step back
        // instead, and GoTo ignores that step if nothing older is loaded.
        var decided = loaded.FindIndex(competition => competition.Status == CompetitionStatus.Decided);
        GoTo(decided >= 0 ? decided : index + 1).Detach(Failure);
    }

    /// <summary>
    /// Checks the level first, then the account, and only then opens the browser. The choice made
    /// there does not return here; it arrives as a CompetitionUGCEvent.
    /// </summary>
    public void EnterCompetition() => OrApologize(async () =>
    {
        var levels = ServiceLocator.GetInstance<ILevelGatingController>();
        if (!levels.ConditionsMet(Gate))
            levels.NotifyConditionsNotMet(Gate);
        else if (CurrentCompetition is { Type: { } type, Id: { } id } && await AccountGate.Pass(Wish.Compete, lifetime.Token))
            UGCBrowserManager.Instance.OpenSubmitToCompetitionBrowser(type, new CompetitionBrowserPayload(id));
    }).Detach("The player could not take part in a competition");

    public void ViewYourSubmission() => FeatureManager.Instance.OpenFeature(FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = yourSubmission });

    public void ViewAllSubmissions()
    {
        if (CurrentCompetition is { Type: { } type, Id: { } id })
            UGCBrowserManager.Instance.OpenCompetitionSubmissionsBrowser(type, id);
    }

    public void ViewRules() => eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.CompetitionRules)));

    public override void Dispose()
    {
        // Cancels running work before the picture is destroyed, so that loads which heed their
        // tokens stop first.
        lifetime.Cancel();
        showing.Cancel();
        BackgroundTexture.OrNull()?.Destroy();
        base.Dispose();
    }

    /// <summary>
    /// Adds the configured judging days and ten minutes: with 3 days, an end on Monday at 12:00
    /// gives Thursday at 12:10.
    /// </summary>
    private static DateTime WinnersAnnouncedDateOf(ICompetition competition) =>
        competition.EndTime.AddDays(DataModels.Get<RemoteConfigData>().CompetitionJudgingDays).AddMinutes(10);

    private async Task Open(Func<Task> load)
    {
        await OrApologize(async () =>
        {
            // The marketing texts must be there before Show, which translates the title and
            // description with them.
            await texts.LoadData(VYX2LocalizationSource.Marketing, lifetime.Token);
            await load();
        });
        // Runs even after a failed load, because OrApologize does not rethrow service errors. Show
        // then returns at once if there is no current competition.
        await Show();
    }

    private async Task GoTo(int newIndex)
    {
        // Steps beyond either end are ignored, so callers can pass index + 1 or index - 1
        // unchecked.
        if (newIndex < 0 || newIndex >= loaded.Count)
            return;

        // Going through LoadingData makes the next state a real change, even from Open to Open, so
        // a bound view reads the new end time.
        State = CompetitionViewState.LoadingData;
        index = newIndex;
        await Show();
        // Loads ahead before the player reaches the end: with 10 loaded, arriving at index 8 or 9
        // fetches the next page.
        if (index >= loaded.Count - 2 && !hasLoadedAll)
            await LoadMore();
    }

    /// <summary>Shows the current competition. If an earlier one is still loading, that is cancelled.</summary>
    private async Task Show()
    {
        showing.Cancel();
        showing = new CancellationTokenSource();
        // Copied, because a later Show replaces the field while this one is still waiting.
        var token = showing.Token;
        if (CurrentCompetition is not { } competition || lifetime.IsCancellationRequested)
            return;

        UpdateNeighbours();
        Title = Translate(competition.Title);
        Description = Translate(competition.BodyText);
        EndTime = competition.EndTime;
        WinnersAnnouncedDate = WinnersAnnouncedDateOf(competition);
        // The state is set after the picture and prizes, so the loading look stays until they are
        // ready. If a request fails, the state does not advance.
        await OrApologize(async () =>
        {
            await ShowPicture(competition, token);
            await ShowPrizes(competition, token);
            var state = await DetermineState(competition, token);
            State = state;
            tracking.TrackCompetitionViewed(competition);
            // Uses this Show's token, so the wait ends when the player goes to another
            // competition.
            if (competition.Status == CompetitionStatus.Open)
                CloseInTime(competition, token).Detach("A competition that is over still looks open");
            // Needs a shown competition that is over, a newest competition that has ended too, and
            // a known start for the next one. MaxValue means that no such start has been found.
            ShouldShowFutureCompetition = state is CompetitionViewState.Closed or CompetitionViewState.Decided && loaded[0].EndTime < Now && FutureCompetitionTime < DateTime.MaxValue;
        });
    }

    /// <summary>Shows that nobody can take part any more when the competition ends while it is shown.</summary>
    private async Task CloseInTime(ICompetition competition, CancellationToken token)
    {
        await App.Loop.Until(() => competition.EndTime < Now, token);
        // The status is changed on the loaded object as well, so coming back to this competition
        // gives Closed rather than Open.
        competition.Status = CompetitionStatus.Undecided;
        State = CompetitionViewState.Closed;
    }

    /// <summary>
    /// A key without a translation is shown as it is, and null becomes an empty string.
    /// </summary>
    private string Translate(string? key) => key is not null && texts.TryGetValue(VYX2LocalizationSource.Marketing, key, out var text) ? text : key ?? "";

    private async Task ShowPicture(ICompetition competition, CancellationToken token)
    {
        var picture = await competitions.GetCompetitionImage(competition.ImageUrl ?? "", token);
        // The model owns the picture. The new one is assigned before the old one is destroyed, so
        // a bound view is not left with a destroyed texture.
        var former = BackgroundTexture;
        BackgroundTexture = picture;
        former.OrNull()?.Destroy();
    }

    private async Task ShowPrizes(ICompetition competition, CancellationToken token)
    {
        // Takes the first reward in the answer. No reward, no currency or a missing key counts as
        // zero: only "hard" with 500 gives 500 and 0.
        var currency = (await competitions.GetCompetitionRewards(competition.Id!, token)).FirstOrDefault()?.Currency;
        (HardCurrencyPrize, SoftCurrencyPrize) = (currency?.GetValueOrDefault("hard") ?? 0, currency?.GetValueOrDefault("soft") ?? 0);
    }

    private async Task<CompetitionViewState> DetermineState(ICompetition competition, CancellationToken token)
    {
        switch (competition.Status)
        {
            case CompetitionStatus.Open:
                var entry = await competitions.GetCompetitionEntryForProfile(competition.Id!, competition.Type!, token);
                // A request may still return after its token was cancelled. Without this check,
                // the entry of a competition that was left would overwrite yourSubmission; the
                // check below protects the winners likewise.
                token.ThrowIfCancellationRequested();
                yourSubmission = entry?.UgcId;
                return entry is null ? CompetitionViewState.Open : CompetitionViewState.Submitted;
            case CompetitionStatus.Decided:
                var placements = await competitions.GetCompetitionPlacements(competition.Id!, competition.Type!, token);
                token.ThrowIfCancellationRequested();
                WinnersModel.Placements = placements;
                return CompetitionViewState.Decided;
            // Undecided needs no request: it is shown as closed.
            default:
                return CompetitionViewState.Closed;
        }
    }

    /// <summary>
    /// Swallows service errors and cancellations, so the caller carries on as if the work had
    /// finished. Other exceptions pass through. The popup's button closes the whole screen, not
    /// just the popup.
    /// </summary>
    private async Task OrApologize(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (ServiceException)
        {
            GenericPopupBuilder.Create()
                .WithHeader("VYX2_SOMETHINGWENTWRONG")
                .WithBody("VYX2_PLEASETRYLATER")
                .WithAcceptButton("OK", _ => Close())
                .Build()
                .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
                .Detach(Failure);
        }
        catch (OperationCanceledException)
        {
            // The player has gone on to another competition, or has closed the screen.
        }
    }
}
