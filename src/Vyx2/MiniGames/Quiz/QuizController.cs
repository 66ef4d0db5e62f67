/*
 * Runs the stage of the quiz by turning the events of QuizService into states of a state machine,
 * screens, animations and contestants on podiums. The loaded screens and texts, the intro and the
 * service's first snapshot become ready independently, and CheckGameFlow holds the game back until
 * all have come. The handlers share _state: events such as OnChallenge and OnReveal store their
 * data there, and HandleGameState builds what is shown from it when the game state changes.
 * OnDestroyed cancels the seatings, removes the handlers and disposes the service.
 */
using Engine.Animation;
using Engine.Audio;
using Engine.Drawing;
using Engine.Text;
using Vyx2.Analytics;
using Vyx2.Assets;
using Vyx2.Core;
using Vyx2.Hud;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>Controls the stage of the quiz. A player who joins during a game must wait for the next question or round.</summary>
public sealed class QuizController : MiniGameController
{
    private const float WIDESCREEN_ASPECT_THRESHOLD = 1.6842105f;
    private const int NB_ANSWERS = StateChallenge.NB_ANSWERS;
    /// <summary>
    /// Used to choose the headline for a player who joins midway.
    /// </summary>
    private const int TOTAL_ROUNDS = 3;
    private const float FadeSeconds = 1f;
    private const double SecondsBeforeReveal = 1;

    /// <summary>
    /// Keyed by profile id and handed to the results screen. An entry goes when its player leaves,
    /// so his return asks ProfileManager again.
    /// </summary>
    private readonly Dictionary<string, Profile> userProfiles = [];
    /// <summary>
    /// One source for each seating in progress, keyed by session id. RemoveUser cancels it, and
    /// Seat takes out its own entry at the end.
    /// </summary>
    private readonly Dictionary<int, CancellationTokenSource> userLoadingTokens = [];
    private readonly string? myProfileId = DataModels.Get<UserSession>().Profile?.Id;

    private ChallengeUI challengeUI = null!;
    private GameResultUI gameResultUI = null!;
    private ClaimRewardUI claimRewardUI = null!;
    private MiscUI miscUI = null!;
    private InfoPopupUI infoPopupUI = null!;
    private QuizScreen[] screens = [];
    private QuizService? _service;
    /// <summary>
    /// The lists are empty rather than null because Begin may show the scores before a snapshot has
    /// arrived.
    /// </summary>
    private QuizState _state = new() { Answers = [], PlayerRoundScores = [], QuizRoundRewards = [], PlayerGameScores = [], Winners = [] };
    private AudioClip? musicLoopMapping;
    private float musicLoopVolume;
    private bool hasSnapshot;
    /// <summary>
    /// Stays true once set, which keeps OnUpdate from beginning the game afterwards.
    /// </summary>
    private bool hasFailed;
    private bool localizationReady;
    private bool initialized;
    private bool introHasBeenShown;
    /// <summary>
    /// Stays true once set: from then on the player takes part in each state that follows.
    /// </summary>
    private bool gameFlowHasBeenEntered;

    [Authored]
    private StateMachineControllerBase StateMachine { get; set; } = null!;

    [Authored]
    private Contestants Contestants { get; set; } = null!;

    [Authored]
    private QuizStage Stage { get; set; } = null!;

    /// <summary>Animates the camera and the lights, and shows the number of each round.</summary>
    [Authored]
    private Animator StageAnimator { get; set; } = null!;

    [Authored]
    private AnimatorController ChallengeUIChallengeAnimatorController { get; set; } = null!;

    [Authored]
    private AnimatorController ChallengeUIAnswerAnimatorController { get; set; } = null!;

    [Authored]
    private AnimatorController ChallengeUIRewardAnimatorController { get; set; } = null!;

    [Authored]
    private Camera CameraDefault { get; set; } = null!;

    [Authored]
    private Camera CameraWide { get; set; } = null!;

    [Authored]
    private TextRenderer BgText { get; set; } = null!;

    /// <summary>
    /// The screens do not exist before OnAwake and can be destroyed before the stage, hence OrNull.
    /// </summary>
    public override bool NeedsPlaceOfActivityBar => claimRewardUI.OrNull() is { Visible: true } || gameResultUI.OrNull() is { Visible: true };

    /// <summary>
    /// Asks for the newest state because a question set in this frame may not be the current state
    /// yet.
    /// </summary>
    public override bool IsAsking => StateMachine.GetNewestState() is StateChallenge { IsRevealed: false };

    public override void SetService(MiniGameService service)
    {
        _service = (QuizService)service;
        // If the snapshot is already there, the service calls OnInitialized during this statement.
        // That method uses _service, so the field must be set first.
        _service.Initialized += OnInitialized;
    }

    public override void ShowUsersChatMessage(ChatFeedUserMessage userMessage) =>
        Contestants.SetContestantsChatMessage(userMessage.Profile?.Id, userMessage.Message, isUnderBoards: CameraWide.SceneObject.ActiveSelf);

    protected override void OnAwake()
    {
        VYX2Analytics.LogBreadCrumb("Quiz.Enter");
        musicLoopMapping = AudioMappingController.Instance.GetClip(QuizConstants.SoundMusicLoop, out musicLoopVolume);
        PlayMusic();
        OpenScreens();
        if (DeveloperTools.AreOn)
            AddNotes();
        // Chooses a camera at once, because the event below reports later changes only.
        SelectCamera();
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
        LoadTexts().Detach("The questions of the quiz were not loaded");
    }

    protected override void OnUpdate()
    {
        // Until the quiz has begun or failed, each frame checks the screens. One dead or broken
        // screen fails the quiz; Begin needs all of them loaded, the animators of the challenge
        // screen and the texts. Nothing is decided while the scene is still changing.
        if (!initialized && !hasFailed && !Managers.SceneManager.IsChanging)
        {
            if (Array.Exists(screens, screen => !screen.IsAlive() || screen.IsBroken))
                Fail();
            else if (Array.TrueForAll(screens, screen => screen.IsLoaded()) && challengeUI.AnimatorsLoaded && localizationReady)
                Begin();
        }

        StateMachine.DoUpdate();
    }

    protected override void OnDestroyed()
    {
        VYX2Analytics.LogBreadCrumb("Quiz.End");
        // Both the animator and its event component can be missing here, since the quiz may end
        // before Begin has run.
        StageAnimator.OrNull()?.SceneObject.Get<StageAnimationEvents>()?.IntroDone -= OnIntroDone;
        StopListeningToResults();
        // Cancelling can run the end of Seat at once, which removes its entry from this
        // dictionary. Modern .NET allows Remove during the enumeration, but adding an entry would
        // break it.
        foreach (var seating in userLoadingTokens.Values)
            seating.Cancel();
        userLoadingTokens.Clear();
        if (_service is { } service)
        {
            service.Initialized -= OnInitialized;
            // Removing a handler that was never added has no effect, so this needs no check
            // whether a snapshot ever came.
            Unsubscribe(service);
            service.Dispose();
        }

        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        base.OnDestroyed();
    }

    private static void Play(string sound) => AudioMappingController.Instance.PlaySound(sound);

    /// <summary>
    /// Called at the start and after each round, because LightPodiums fades the music out when a
    /// round begins.
    /// </summary>
    private void PlayMusic() => Managers.AudioManager.PlayAmbientSound(musicLoopMapping, musicLoopVolume, FadeSeconds);

    private void OpenScreens()
    {
        // The screens open hidden and load in their own time; OnUpdate waits for them.
        challengeUI = Open<ChallengeUI>(ChallengeUI.CreateParametersObject(NB_ANSWERS, ChallengeUIChallengeAnimatorController, ChallengeUIAnswerAnimatorController));
        gameResultUI = Open<GameResultUI>();
        claimRewardUI = Open<ClaimRewardUI>(ClaimRewardUI.CreateParametersObject(ChallengeUIRewardAnimatorController));
        miscUI = Open<MiscUI>();
        infoPopupUI = Open<InfoPopupUI>();
        // OnUpdate judges readiness by this array, so a new screen must be listed here too, or the
        // quiz may begin without it.
        screens = [challengeUI, gameResultUI, claimRewardUI, miscUI, infoPopupUI];

        static T Open<T>(Dictionary<string, object?>? parameters = null)
            where T : QuizScreen => Managers.UIManager.Open<T>(nameof(UIConfig.FixedLayers.Back), parameters: parameters, showAtStart: false);
    }

    private void AddNotes()
    {
        // The notes get functions instead of values, so they read the present _state each time.
        // The time left is 0 when no question is current.
        var notes = SceneObject.AddComponent<QuizNotes>();
        (notes.ReadState, notes.ReadTimeLeft) = (() => _state, () => (StateMachine.GetCurrentState() as StateChallenge)?.TimeLeft ?? 0f);
    }

    private void OnDimensionsChanged(PixelSize dimensions) => SelectCamera();

    private void SelectCamera()
    {
        var aspect = App.Screen.Size.X / App.Screen.Size.Y;
        // A screen of 1600 x 1000 has the aspect 1.6 and gets CameraDefault; 1920 x 1080 has about
        // 1.78 and gets CameraWide. ShowUsersChatMessage reads from the active camera which of the
        // two was chosen.
        var (shown, hidden) = aspect < WIDESCREEN_ASPECT_THRESHOLD ? (CameraDefault, CameraWide) : (CameraWide, CameraDefault);
        // Hides one camera before showing the other, so that the two are not active together.
        hidden.SceneObject.SetActive(false);
        shown.SceneObject.SetActive(true);
        Stage.Fit(shown, aspect);
        Contestants.SetCamera(shown);
    }

    /// <summary>
    /// Loads the texts without which Begin does not run. Cancellation through Lifetime passes
    /// without a popup, while any other exception fails the quiz and goes on to the detached task.
    /// </summary>
    private async Task LoadTexts()
    {
        var localizer = ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>();
        try
        {
            await localizer.LoadData(VYX2LocalizationSource.MultiplayerGames, Lifetime);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Fail();
            throw;
        }

        // Loading can end without an exception and still leave no data, so that case fails
        // separately.
        localizationReady = localizer.HasData(VYX2LocalizationSource.MultiplayerGames);
        if (!localizationReady)
            Fail();
    }

    /// <summary>Offers to take the player back to a room, because the quiz cannot be played.</summary>
    private void Fail()
    {
        // LoadTexts, OnUpdate and Seat can all end up here, but the popup is offered once.
        if (!hasFailed)
            MiniGamePopups.OfferWayBack(nameof(QuizController));
        hasFailed = true;
    }

    private void Begin()
    {
        miscUI.Show(withTransition: true);
        StageAnimator.GetOrAdd<StageAnimationEvents>().IntroDone += OnIntroDone;
        challengeUI.SceneObject.AddComponent<ChallengeAnimationEvents>();
        challengeUI.SceneObject.AddComponent<SoundAnimationEvents>();
        // Must be set before the intro ends: OnIntroDone leads to CheckGameFlow, which turns the
        // game state away while this is false.
        initialized = true;
        StageAnimator.SetBool(QuizConstants.CameraIntro, true);
        Play(QuizConstants.SoundAudienceIntroAndFinal);
        Contestants.ShowScores(_state.PlayerGameScores);
    }

    private void OnInitialized(QuizState state)
    {
        _state = state;
        // A further snapshot replaces _state, but subscribing again would handle each event twice.
        if (!hasSnapshot)
            Subscribe(_service!);
        hasSnapshot = true;
        // Players who were there before the subscription are seated from the list. ToArray keeps
        // the loop independent of changes to Users while it runs.
        foreach (var user in _service!.Users.ToArray())
            AddUser(user);
        // While the intro is still running, OnIntroDone handles the stored state later instead.
        if (introHasBeenShown)
            HandleGameState(state.GameState);
    }

    /// <summary>
    /// Runs with the first snapshot, so no event changes _state before it is filled. Each handler
    /// added here needs its counterpart in Unsubscribe.
    /// </summary>
    private void Subscribe(QuizService service)
    {
        service.StateChanged += OnGameStateChanged;
        service.Challenge += OnChallenge;
        service.OtherPlayerAnswer += OnOtherPlayerAnswer;
        service.Reveal += OnReveal;
        service.RoundWinner += OnRoundWinner;
        service.GameWinner += OnGameWinner;
        service.UserJoined += AddUser;
        service.UserLeft += RemoveUser;
    }

    private void Unsubscribe(QuizService service)
    {
        service.StateChanged -= OnGameStateChanged;
        service.Challenge -= OnChallenge;
        service.OtherPlayerAnswer -= OnOtherPlayerAnswer;
        service.Reveal -= OnReveal;
        service.RoundWinner -= OnRoundWinner;
        service.GameWinner -= OnGameWinner;
        service.UserJoined -= AddUser;
        service.UserLeft -= RemoveUser;
    }

    private void OnIntroDone()
    {
        introHasBeenShown = true;

        // If the player leaves during the intro, the screen is destroyed before the stage.
        if (challengeUI.IsAlive())
            HandleGameState(_state.GameState);
    }

    private void OnGameStateChanged(GameState state)
    {
        // The event brings nothing but the state, so rounds are counted here: game_start sets 0
        // and the first round_start makes it 1. This must precede HandleGameState, which passes
        // the number to StateRoundStart.
        if (state == GameState.round_start)
            _state.CurrentRound++;
        else if (state == GameState.game_start)
            ForgetFormerGame();
        VYX2Analytics.LogBreadCrumb($"Quiz.OnGameStateChanged (State: {state}, Round: {_state.CurrentRound})");
        HandleGameState(state);
    }

    private void ForgetFormerGame()
    {
        _state.CurrentRound = 0;
        // Changes the score objects themselves, so the points also vanish from other lists that
        // hold the same objects.
        foreach (var score in _state.PlayerGameScores)
            score.Score = 0;
    }

    /// <summary>Whether the player takes part. If he has just joined, he must wait until the game reaches a suitable state.</summary>
    private bool CheckGameFlow()
    {
        if (gameFlowHasBeenEntered)
            return true;
        // A state that arrives too early is not lost: HandleGameState has stored it, and
        // OnIntroDone handles it again.
        if (!initialized || !introHasBeenShown || !hasSnapshot)
            return false;

        switch (_state.GameState)
        {
            // No question is running yet, so the player can join at once and HandleGameState goes
            // on with the state.
            case GameState.waiting_for_players or GameState.game_start or GameState.round_start:
                gameFlowHasBeenEntered = true;
                break;
            case GameState.turn_start:
                gameFlowHasBeenEntered = true;
                // A player who enters at turn_start has missed round_start, which would have lit
                // the podiums.
                LightPodiums();
                break;
            case GameState.show_challenge or GameState.waiting_for_answer or GameState.turn_end:
                // With 5 turns per round, turn 5 of round 2 still has questions after it, but turn
                // 5 of round 3 leaves only the next game to wait for. The flag stays false, so the
                // following states are checked again.
                Wait(_state.CurrentTurn < _state.TurnsPerRound || _state.CurrentRound < TOTAL_ROUNDS ? QuizConstants.WaitingForQuestion : QuizConstants.WaitingForGame);
                break;
            case GameState.round_end:
                Wait(QuizConstants.WaitingForQuestion);
                break;
            // The game is over, so both counters return to 0 before the next one is counted.
            case GameState.game_end:
                (_state.CurrentRound, _state.CurrentTurn) = (0, 0);
                Wait(QuizConstants.WaitingForGame);
                break;
        }

        // Also reached by a player who must wait, so he sees the scores meanwhile.
        Contestants.ShowScores(_state.PlayerGameScores);
        return gameFlowHasBeenEntered;
    }

    private void Wait(string headline) => StateMachine.SetNewState(new StateWaitingForPlayers(infoPopupUI, headline));

    /// <summary>
    /// Turns the stage from the break to the questions; OnRoundWinner does the reverse with music
    /// and lights.
    /// </summary>
    private void LightPodiums()
    {
        Managers.AudioManager.StopAmbientSound(FadeSeconds);
        StageAnimator.SetBool(QuizConstants.SetSpotlightsUp, false);
        Contestants.SetSpotlights(true);
    }

    private void HandleGameState(GameState state)
    {
        // Stored before the check, so that CheckGameFlow judges the new state and _state stays
        // current for a waiting player.
        _state.GameState = state;
        if (!CheckGameFlow())
            return;

        // Results that are about to give way must no longer react to the player's wish to
        // continue.
        StopListeningToResults();
        // Each change of state locks the answers; of the cases below, waiting_for_answer unlocks
        // them.
        challengeUI.SetButtonsInteractable(false);
        // turn_end and round_end have no case, because OnReveal and OnRoundWinner show what
        // belongs to them.
        switch (state)
        {
            case GameState.waiting_for_players:
                Wait(QuizConstants.WaitingForPlayers);
                break;
            case GameState.game_start:
                StageAnimator.SetBool(QuizConstants.CameraShowResult, false);
                Contestants.ShowScores(_state.PlayerGameScores);
                StateMachine.SetNewState(new StateGameStart());
                break;
            case GameState.round_start:
                StateMachine.SetNewState(new StateRoundStart(StageAnimator, BgText, _state.CurrentRound));
                LightPodiums();
                break;
            // Applies when the former question is still current. The first turn of a round follows
            // StateRoundStart, so there is nothing to hide.
            case GameState.turn_start when StateMachine.GetCurrentState() is StateChallenge former:
                former.HideChallenge();
                Play(QuizConstants.SoundNextQuestion);
                break;
            case GameState.show_challenge:
                ShowChallenge();
                break;
            case GameState.waiting_for_answer:
                challengeUI.SetButtonsInteractable(true);
                // After a stall of the line, the question itself may have come in this frame.
                (StateMachine.GetNewestState() as StateChallenge)?.StartAnswering();
                break;
            case GameState.game_end:
                ShowResults();
                break;
        }
    }

    private void ShowChallenge()
    {
        ProfilePopup.GiveWay();
        // Reads what OnChallenge has stored, so the question's message must arrive before
        // show_challenge; otherwise the former question would be shown.
        var challenge = new StateChallenge(
            challengeUI, Contestants, StageAnimator, _state.Question, _state.Answers, _state.CurrentTurn, _state.TurnsPerRound, _state.TimeToAnswerInSeconds);
        challenge.AnswerSelected += OnAnswerSelected;
        StateMachine.SetNewState(challenge);
    }

    private void ShowResults()
    {
        _state.CurrentRound = 0;
        StageAnimator.SetBool(QuizConstants.CameraShowResult, true);
        // OnGameWinner must have stored the final scores by now. If it came later, the results
        // would keep the scores of the last reveal.
        var results = new StateGameEnd(gameResultUI, _state.PlayerGameScores, userProfiles, Contestants, _state.GameEndStateDurationSeconds);
        results.ContinueSelected += OnGameWinContinueSelected;
        StateMachine.SetNewState(results);
        Play(QuizConstants.SoundAudienceIntroAndFinal);
    }

    private void StopListeningToResults()
    {
        // The state machine may be destroyed before this component, hence OrNull.
        if (StateMachine.OrNull()?.GetCurrentState() is StateGameEnd results)
            results.ContinueSelected -= OnGameWinContinueSelected;
    }

    /// <summary>
    /// Stores the question without showing it; ShowChallenge does that when the state changes.
    /// </summary>
    private void OnChallenge(string? question, IReadOnlyList<string> answers)
    {
        (_state.Question, _state.Answers) = (question, answers);
        // With 5 turns per round, 0 becomes 1, 4 becomes 5, and 5 starts again at 1.
        _state.CurrentTurn = _state.CurrentTurn < _state.TurnsPerRound ? _state.CurrentTurn + 1 : 1;
    }

    private void OnAnswerSelected(int answer)
    {
        VYX2Analytics.LogBreadCrumb("Quiz.OnAnswerSelected");
        _service!.SendAnswer(answer);
    }

    /// <summary>
    /// Ignored unless a question is current, for example while this player waits to join.
    /// </summary>
    private void OnOtherPlayerAnswer(int sessionId) => (StateMachine.GetCurrentState() as StateChallenge)?.OnOtherPlayerAnswerReceived(sessionId);

    private void OnReveal(int correctAnswer, IReadOnlyList<string> winners, IReadOnlyList<PlayerGameScore> scores)
    {
        // UnionBy keeps the first score for each id, so new scores win and players missing from
        // the message keep their old ones. New A 30 with old A 20 and B 10 gives A 30, B 10.
        _state.PlayerGameScores = [.. scores.UnionBy(_state.PlayerGameScores, score => score.ProfileId)];
        if (StateMachine.GetCurrentState() is not StateChallenge challenge)
            return;

        // From the reveal on, a late choice is no longer sent to the server.
        challenge.AnswerSelected -= OnAnswerSelected;
        RevealSoon().Detach("An answer was not revealed");

        async Task RevealSoon()
        {
            // Leaves a second before the answer is shown; Lifetime ends the wait together with the
            // component.
            await App.Loop.RealSeconds(SecondsBeforeReveal, Lifetime);

            // On a slow computer, the next question may already be shown.
            if (StateMachine.GetCurrentState() == challenge)
                challenge.OnRevealReceived(correctAnswer, winners, _state.PlayerGameScores);
        }
    }

    private void OnRoundWinner(IReadOnlyList<PlayerRoundScore> roundScores, IReadOnlyList<QuizRoundReward> rewards, bool isDayPaid)
    {
        _state.PlayerRoundScores = roundScores;
        _state.QuizRoundRewards = rewards;
        // The next question then counts as turn 1, whichever turn the client had reached.
        _state.CurrentTurn = 0;
        // The results are stored in any case, but a player who does not take part yet is not shown
        // them.
        if (!initialized || !gameFlowHasBeenEntered)
            return;

        VYX2Analytics.LogBreadCrumb("Quiz.OnRoundWinner");
        // FirstOrDefault gives null when the local player has no entry, so StateRoundEnd must
        // accept a null score.
        StateMachine.SetNewState(new StateRoundEnd(claimRewardUI, roundScores.FirstOrDefault(score => score.ProfileId == myProfileId), Contestants, rewards, isDayPaid));
        StageAnimator.SetBool(QuizConstants.SetSpotlightsUp, true);
        Contestants.SetSpotlights(false);
        PlayMusic();
        Play(QuizConstants.SoundAudienceIntroAndFinal);
    }

    /// <summary>
    /// Replaces the list instead of merging it as OnReveal does, which keeps the order, the best
    /// first, for ShowResults.
    /// </summary>
    private void OnGameWinner(IReadOnlyList<PlayerGameScore> scores) => _state.PlayerGameScores = scores;

    private void OnGameWinContinueSelected()
    {
        _service!.SendGameWinContinue();
        // Goes to the waiting screen at once, without an answer from the server.
        Wait(QuizConstants.WaitingForPlayers);
        StageAnimator.SetBool(QuizConstants.CameraShowResult, false);
    }

    /// <summary>
    /// The event does not wait for a task, so the seating runs detached and reports its failure
    /// there.
    /// </summary>
    private void AddUser(MiniGameUser user) => Seat(user).Detach("A player of the quiz cannot be seen");

    /// <summary>
    /// Loads a player's profile and gives him a podium. Failure to seat another player leaves the
    /// quiz running, but failure to seat the local player ends it through Fail.
    /// </summary>
    private async Task Seat(MiniGameUser user)
    {
        VYX2Analytics.LogBreadCrumb("Quiz.AddUser");
        using var seating = new CancellationTokenSource();
        // The same user can be announced again, so a seating in progress or a podium he already
        // has is cleared first.
        if (userLoadingTokens.ContainsKey(user.MultiplayerSessionId) || Contestants.GetPodiumIdFromUser(user) >= 0)
            RemoveUser(user);
        // Must follow RemoveUser, which would otherwise cancel this new source.
        userLoadingTokens[user.MultiplayerSessionId] = seating;
        try
        {
            // A cached profile saves the request, for instance when the user is seated again while
            // his profile is still stored.
            if (!userProfiles.TryGetValue(user.ProfileId!, out var profile))
            {
                profile = await ProfileManager.Instance.GetProfileFromCacheOrService(user.ProfileId, seating.Token)
                    ?? throw new InvalidOperationException($"There is no player {user.ProfileId}.");
                userProfiles[user.ProfileId!] = profile;
            }

            await Contestants.AddContestant(user, profile, user.ProfileId == myProfileId, seating.Token);

            // A player who has returned may already have points.
            Contestants.ShowScores(_state.PlayerGameScores);
        }
        catch (OperationCanceledException)
        {
            // The player has left before he had loaded.
        }
        catch (Exception) when (user.ProfileId == myProfileId)
        {
            Fail();
            throw;
        }
        finally
        {
            // A later call for the same session may have put its own source here, and that one
            // must stay. The entry goes before the using statement disposes the source, so
            // RemoveUser does not cancel a disposed one.
            if (userLoadingTokens.GetValueOrDefault(user.MultiplayerSessionId) == seating)
                userLoadingTokens.Remove(user.MultiplayerSessionId);
        }
    }

    private void RemoveUser(MiniGameUser user)
    {
        VYX2Analytics.LogBreadCrumb("Quiz.RemoveUser");
        // The entry is taken out before the cancellation, so the end of Seat finds nothing left to
        // remove if it runs at once.
        if (userLoadingTokens.Remove(user.MultiplayerSessionId, out var seating))
            seating.Cancel();
        userProfiles.Remove(user.ProfileId!);
        Contestants.RemoveContestant(user);
    }
}
