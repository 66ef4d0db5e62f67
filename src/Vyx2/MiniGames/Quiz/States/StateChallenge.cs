/*
 * Runs one question by connecting the question screen, the podiums and the sounds. The constructor
 * subscribes to events, OnTransitionIn fills and shows the screen, and StartAnswering unlocks the
 * buttons and starts the clock that OnUpdate counts down. A click is translated from a button
 * index to the answer's number and raised to the owner, and OnRevealReceived later ends the time
 * and shows the results. OnTransitionOut removes the subscriptions made in the constructor, so
 * each instance serves a single question.
 */
using Engine.Animation;
using Vyx2.Assets;
using Vyx2.Core;
using Vyx2.Hud;
using Vyx2.Rooms;

namespace Vyx2.MiniGames;

/// <summary>The state for one question, from its appearance until the correct answer is revealed.</summary>
public sealed class StateChallenge : StateBase
{
    public const int NB_ANSWERS = 3;

    private const int NoAnswer = -1;
    private const float FadeSeconds = 1f;

    private readonly ChallengeUI challengeUI;
    private readonly Contestants contestants;
    private readonly Animator stageAnimator;
    private readonly IVYX2OnDemandLocalizationManager localizationManager = ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>();
    private readonly ChallengeAnimationEvents? challengeAnimationEvents;
    private readonly string? question;
    private readonly IReadOnlyList<string> answers;
    private readonly int nbTurns;
    private readonly int currentTurn;
    private readonly float timeToAnswer;
    /// <summary>
    /// The index is the button and the value is the answer's number, beginning with 1. With [3, 1,
    /// 2], button 0 shows answers[2], and a click on it reports 3.
    /// </summary>
    private readonly int[] buttonIdToAnswerValue = ShuffleAnswers();

    /// <summary>
    /// Keeps NoAnswer if the player does not choose in time, which makes the comparison at the
    /// reveal come out as wrong.
    /// </summary>
    private int answerValue = NoAnswer;
    /// <summary>
    /// Separate from timeIsRunning, because a click ends only this player's answering while the
    /// clock goes on for the podiums that have not answered.
    /// </summary>
    private bool answeringAllowed;
    private bool timeIsRunning;
    private double startTime;

    public StateChallenge(
        ChallengeUI challengeUI, Contestants contestants, Animator stageAnimator, string? question, IReadOnlyList<string> answers, int currentTurn, int nbTurns, float timeToAnswer)
    {
        this.challengeUI = challengeUI;
        this.contestants = contestants;
        this.stageAnimator = stageAnimator;
        (this.question, this.answers) = (question, answers);
        this.currentTurn = currentTurn;
        this.nbTurns = nbTurns;
        this.timeToAnswer = timeToAnswer;
        challengeAnimationEvents = challengeUI.SceneObject.Get<ChallengeAnimationEvents>();
        challengeUI.AnswerSelected += OnAnswerSelected;
        challengeAnimationEvents?.QuestionAppearDone += challengeUI.ShowAnimationAnswerSignsAppear;
    }

    /// <summary>Raised at most once, with the number of the player's answer as the server knows it, beginning with 1.</summary>
    public event Action<int>? AnswerSelected;

    /// <summary>The fraction of the time for answering that is left.</summary>
    public float TimeLeft { get; private set; } = 1f;

    public bool IsRevealed { get; private set; }

    public override void OnTransitionIn()
    {
        challengeUI.QuestionText?.SetText(Translate(question));
        contestants.SetTimersProgress(1f);
        // If the list has too few answers, ElementAtOrDefault gives null and Translate turns it
        // into an empty text, so the button does not keep an old one.
        foreach (var (text, value) in challengeUI.AnswerTexts.Zip(buttonIdToAnswerValue))
            text.SetText(Translate(answers.ElementAtOrDefault(value - 1)));
        challengeUI.SetSecondsLeft(timeToAnswer);
        PersistentUIManager.Instance.SetVisibility(PersistentUIType.MainUITop, false);

        // In a high window the history lies over the answers.
        if (App.Screen.Height > App.Screen.Width)
            App.Scenes.Find<ChatFeedView>()?.SetChatHistoryVisible(false);
        challengeUI.Show(withTransition: false);
        challengeUI.ResetAnswerButtons();
        // Takes the current value instead of false, so that the buttons stay usable if
        // StartAnswering has already run.
        challengeUI.SetButtonsEnabled(answeringAllowed);
        challengeUI.ShowAnimationQuestionAppear();
        contestants.ShowQuestionStartEmotes();
        stageAnimator.SetTrigger(QuizConstants.HostHops);
        var suspense = AudioMappingController.Instance.GetClip(QuizConstants.SoundSuspense, out var volume);
        Managers.AudioManager.PlayAmbientSound(suspense, volume, FadeSeconds);
        // Not awaited, so the transition can finish before the number display has changed.
        challengeUI.SetQuestionNumberState(currentTurn, nbTurns).Detach("The question numbers did not change");
        base.OnTransitionIn();
    }

    /// <summary>
    /// Measures from the moment of this call, not from the appearance of the question, so reading
    /// time before it costs the player nothing.
    /// </summary>
    public void StartAnswering()
    {
        answeringAllowed = true;
        challengeUI.SetButtonsEnabled(true);
        (timeIsRunning, startTime) = (true, App.Clock.RealTime);
    }

    public override void OnUpdate()
    {
        if (!timeIsRunning)
            return;

        // With 10 seconds to answer and 4 elapsed, this gives 0.6, and 6 seconds are shown. The
        // last update can fall slightly below 0; the podiums clamp the value, and EndTime sets the
        // shown seconds to 0.
        TimeLeft = 1f - ((float)(App.Clock.RealTime - startTime) / timeToAnswer);
        contestants.SetTimersProgress(TimeLeft);
        challengeUI.SetSecondsLeft(TimeLeft * timeToAnswer);
        if (TimeLeft <= 0f)
            EndTime();
    }

    /// <summary>Shows that a player has answered. This can also be the user himself.</summary>
    public void OnOtherPlayerAnswerReceived(int sessionId)
    {
        // The sound plays even if the session has no podium; in that case QuestionAnswered changes
        // nothing.
        Play(QuizConstants.SoundButtonPress);
        contestants.QuestionAnswered(sessionId);
    }

    public void OnRevealReceived(int correctAnswer, IReadOnlyList<string> winners, IReadOnlyList<PlayerGameScore> scores)
    {
        // The reveal can come before the local clock has run out, so the time is stopped first.
        // Otherwise OnUpdate would go on moving the timers and the player could still answer.
        EndTime();
        IsRevealed = true;
        Managers.AudioManager.StopAmbientSound(FadeSeconds);
        // Converts the answer's number back to the button that shows it: with [3, 1, 2], answer 1
        // is on button 1. A number that is not in the array gives -1.
        challengeUI.ShowReveal(Array.IndexOf(buttonIdToAnswerValue, correctAnswer));
        contestants.ShowAnswerResult(winners, scores);
        var isRight = correctAnswer == answerValue;
        Play(QuizConstants.SoundAnswerReveal);
        Play(isRight ? QuizConstants.SoundCorrectAnswer : QuizConstants.SoundWrong);
        Play(isRight ? QuizConstants.SoundAudienceCorrect : QuizConstants.SoundAudienceWrong);
    }

    /// <summary>Hides the question, because the next one follows.</summary>
    public void HideChallenge()
    {
        challengeUI.ShowAnimationQuestionDisappear();
        challengeUI.AnimateCurrentQuestionNumberToPrevious(currentTurn);
        challengeUI.ShowAnimationAnswerSignsDisappear();
    }

    public override void OnTransitionOut()
    {
        challengeUI.Hide(withTransition: false);
        PersistentUIManager.Instance.SetVisibility(PersistentUIType.MainUITop, true);
        challengeUI.SetAnswersToDefault();
        // Clears the answered, right and wrong flags and lets the podium timers run again; without
        // this, the podiums of players who answered would ignore the next question's time.
        contestants.SetAllPodiumsToIdle();
        challengeUI.AnswerSelected -= OnAnswerSelected;
        challengeAnimationEvents?.QuestionAppearDone -= challengeUI.ShowAnimationAnswerSignsAppear;
        base.OnTransitionOut();
    }

    /// <summary>Returns a random order for the answers. It differs between players, so that they cannot copy from each other's screens.</summary>
    private static int[] ShuffleAnswers()
    {
        // Draws without putting back, so each number occurs exactly once. If the draws from [1, 2,
        // 3] are the indices 2, 0 and 0, the result is [3, 1, 2].
        var pool = Enumerable.Range(1, NB_ANSWERS).ToList();
        var shuffled = new int[NB_ANSWERS];
        for (var button = 0; button < NB_ANSWERS; button++)
        {
            var drawn = SharedRandom.Range(0, pool.Count);
            shuffled[button] = pool[drawn];
            pool.RemoveAt(drawn);
        }

        return shuffled;
    }

    private static void Play(string sound) => AudioMappingController.Instance.PlaySound(sound);

    /// <summary>Translates a text. A key that this version does not know is shown itself, not the previous text.</summary>
    private string Translate(string? key) =>
        key is not null && localizationManager.TryGetValue(VYX2LocalizationSource.MultiplayerGames, key, out var text) ? text : key ?? "";

    private void OnAnswerSelected(int buttonId)
    {
        if (!answeringAllowed)
            return;

        answerValue = buttonIdToAnswerValue[buttonId];
        // Locked before the event is raised, so that a further click, even one during the
        // handlers, cannot send a second answer.
        answeringAllowed = false;
        challengeUI.SetButtonsEnabled(false);
        AnswerSelected?.Invoke(answerValue);
    }

    /// <summary>
    /// Reached when the clock runs out and again at the reveal, so it must stay harmless when
    /// repeated. It leaves TimeLeft at its last value.
    /// </summary>
    private void EndTime()
    {
        (timeIsRunning, answeringAllowed) = (false, false);
        challengeUI.SetButtonsEnabled(false);
        challengeUI.SetSecondsLeft(0f);
    }
}
