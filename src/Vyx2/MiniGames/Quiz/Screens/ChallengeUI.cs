/*
 * Plays a question from its appearance to the reveal by setting flags and states on three groups
 * of animators: one for the whole screen, one for each answer and one for each question number.
 * The answers and the question numbers are separate parts, and the arrays for them stay empty
 * until BuildAnswers and BuildQuestionNumbers have run. A click goes through AnswerButtonClicked
 * to the AnswerSelected event, and the listener decides what follows. The flags on the answers
 * stay set until ResetAnswerButtons clears them, so it has to run between two questions.
 */
using System.Globalization;
using Engine.Animation;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows a question with its answers, its number in the round, and the remaining seconds.</summary>
public sealed class ChallengeUI : QuizScreen
{
    public const string NbAnswersKey = "NB_ANSWERS_KEY";
    public const string ChallengeAnimationControllerKey = "CHALLENGE_ANIMATION_CONTROLLER_KEY";
    public const string AnswerAnimationControllerKey = "ANSWER_ANIMATION_CONTROLLER_KEY";
    /// <summary>
    /// This many number parts are loaded, whatever the length of the round. SetQuestionNumberState
    /// hides those that a shorter round does not need.
    /// </summary>
    public const int NB_QUESTIONS = 5;

    private const string AnswerSelectedFlag = "answerSelected";
    private const string AnswerUnselected = "answerUnselected";
    private const string AnswerCorrect = "answerCorrect";
    private const string AnswerIncorrect = "answerIncorrect";
    private const string AnswerActive = "isActive";
    private const string CurrentQuestion = "current";
    private const string PreviousQuestionFlag = "previous";
    private const string Hurries = "hurries";
    private const int LastSeconds = 5;
    /// <summary>
    /// The animator layer on which the answer signs play. The questions play on layer 0, so neither
    /// animation replaces the other.
    /// </summary>
    private const int Signs = 1;

    private static readonly int QuestionsAppear = Animator.Hash("QuestionsAppear");
    private static readonly int QuestionsDisappear = Animator.Hash("QuestionsDisappear");
    private static readonly int AnswerSignsInitial = Animator.Hash("AnswerSignsInitial");
    private static readonly int AnswerSignsAppear = Animator.Hash("AnswerSignsAppear");
    private static readonly int AnswerSignsDisappear = Animator.Hash("AnswerSignsDisappear");
    private static readonly int FutureQuestion = Animator.Hash("FutureQuestion");
    private static readonly int PreviousQuestion = Animator.Hash("PreviousQuestion");

    private ScreenParts? answerParts;
    private ScreenParts? questionNumberParts;
    private IReadOnlyList<UILoadable> questionNumbers = [];
    private Animator[] questionNumberAnimators = [];
    private Animator[] answerAnimators = [];
    private Animator challengeAnimator = null!;
    private TextUI? secondsText;

    /// <summary>Raised when the player has chosen an answer. The argument is the index of its button, beginning with 0.</summary>
    public event Action<int>? AnswerSelected;

    public TextUI? QuestionText { get; private set; }

    public IReadOnlyList<ButtonUI> AnswerButtons { get; private set; } = [];

    public IReadOnlyList<TextUI> AnswerTexts { get; private set; } = [];

    /// <summary>Whether all question numbers have loaded and can be animated.</summary>
    public bool AnimatorsLoaded { get; private set; }

    /// <summary>
    /// Both part loaders are null until SetupComponents has run. Comparing with true counts that as
    /// not broken.
    /// </summary>
    public override bool IsBroken => base.IsBroken || answerParts?.HasFailed == true || questionNumberParts?.HasFailed == true;

    public static Dictionary<string, object?> CreateParametersObject(int nbAnswers, AnimatorController challenge, AnimatorController answer) => new()
    {
        [NbAnswersKey] = nbAnswers,
        [ChallengeAnimationControllerKey] = challenge,
        [AnswerAnimationControllerKey] = answer,
    };

    /// <summary>
    /// Marks the answer before raising the event, so listeners find the choice already shown. The
    /// buttons stay enabled here; SetButtonsEnabled is the way to lock them.
    /// </summary>
    public void AnswerButtonClicked(int buttonId)
    {
        answerAnimators[buttonId].SetBool(AnswerSelectedFlag, true);
        AnswerSelected?.Invoke(buttonId);
    }

    /// <summary>Shows or hides the answer buttons.</summary>
    public void SetButtonsInteractable(bool interactable)
    {
        foreach (var button in AnswerButtons)
            button.Visible = interactable;
    }

    /// <summary>Enables or disables the answer buttons.</summary>
    public void SetButtonsEnabled(bool enabled)
    {
        // Zip pairs each button with the animator at the same index. Before the answers have been
        // built both lists are empty, and the call does nothing.
        foreach (var (button, animator) in AnswerButtons.Zip(answerAnimators))
        {
            button.IsInteractable = enabled;
            animator.SetBool(AnswerActive, enabled);
        }
    }

    public void ResetAnswerButtons()
    {
        // ShowReveal and SetAnswersToDefault mostly set flags without clearing the others, so all
        // five are cleared here. A flag left out would carry its look over to the next question.
        foreach (var animator in answerAnimators)
        {
            foreach (var flag in (string[])[AnswerSelectedFlag, AnswerUnselected, AnswerCorrect, AnswerIncorrect, AnswerActive])
                animator.SetBool(flag, false);
        }

        challengeAnimator.Play(AnswerSignsInitial, Signs);
    }

    /// <summary>
    /// Puts all answers into the unselected look and makes them inactive. It leaves the selected,
    /// correct and incorrect flags as they are.
    /// </summary>
    public void SetAnswersToDefault()
    {
        foreach (var animator in answerAnimators)
        {
            animator.SetBool(AnswerUnselected, true);
            animator.SetBool(AnswerActive, false);
        }
    }

    /// <param name="buttonId">The index of the button with the correct answer.</param>
    public void ShowReveal(int buttonId)
    {
        // With three answers and buttonId 1, answer 1 becomes active and correct, while answers 0
        // and 2 become incorrect. An index that fits no answer marks all of them as incorrect.
        foreach (var (index, animator) in answerAnimators.Index())
        {
            if (index == buttonId)
                animator.SetBool(AnswerActive, true);
            animator.SetBool(index == buttonId ? AnswerCorrect : AnswerIncorrect, true);
        }
    }

    public void ShowAnimationQuestionAppear() => challengeAnimator.Play(QuestionsAppear, 0);

    public void ShowAnimationQuestionDisappear() => challengeAnimator.Play(QuestionsDisappear, 0);

    public void ShowAnimationAnswerSignsAppear() => challengeAnimator.Play(AnswerSignsAppear, Signs);

    public void ShowAnimationAnswerSignsDisappear() => challengeAnimator.Play(AnswerSignsDisappear, Signs);

    /// <param name="currentTurn">The number of the current question, beginning with 1.</param>
    public void AnimateCurrentQuestionNumberToPrevious(int currentTurn)
    {
        // Turns count from 1 and the array from 0, so turn 1 changes element 0. Turn 0, a turn
        // beyond the last number, or a call before the numbers have loaded changes nothing.
        if (currentTurn >= 1 && currentTurn <= questionNumberAnimators.Length)
            questionNumberAnimators[currentTurn - 1].SetBool(PreviousQuestionFlag, true);
    }

    /// <summary>Updates all question numbers at once. Only the number of the current question is animated.</summary>
    public async Task SetQuestionNumberState(int currentTurn, int nbTurns)
    {
        // The first pass sets the visibility and waits until each shown animator is ready; hidden
        // ones are not waited for. Only then does the second pass run, so that no number changes
        // its state before the others can follow.
        for (var i = questionNumberAnimators.Length - 1; i >= 0; i--)
        {
            questionNumbers[i].Visible = i < nbTurns;
            var animator = questionNumberAnimators[i];
            if (i < nbTurns)
                await App.Loop.Until(() => animator.IsInitialised, Lifetime);
        }

        foreach (var (index, animator) in questionNumberAnimators.Take(nbTurns).Index())
        {
            animator.SetBool(CurrentQuestion, index == currentTurn - 1);
            animator.SetBool(PreviousQuestionFlag, false);
            // The time 1 jumps to the end of the state, so no number replays its way there. In
            // turn 3 of 5, indexes 0 and 1 go to PreviousQuestion and indexes 2 to 4 to
            // FutureQuestion. Index 2 also has the current flag, which lets it move on from there.
            animator.Play(index < currentTurn - 1 ? PreviousQuestion : FutureQuestion, 0, 1f);
        }
    }

    /// <summary>Shows the remaining seconds. The last few seconds are emphasised with an animation.</summary>
    public void SetSecondsLeft(float seconds)
    {
        // Rounding up keeps 1 on the screen while 0.2 seconds remain, and 0 appears only when the
        // time is over. Negative times count as 0.
        var whole = (int)MathF.Ceiling(Math.Max(seconds, 0f));
        secondsText?.SetText(whole.ToString(CultureInfo.InvariantCulture));
        // The check uses the rounded number, so the emphasis changes together with the text: 5.1
        // seconds show 6 without it, 5.0 show 5 with it, and 0 ends it.
        if (challengeAnimator.IsInitialised)
            challengeAnimator.SetBool(Hurries, whole is > 0 and <= LastSeconds);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_challenge";
        RegisterDependencies<TextAsset>(["quiz_answer_button", "quiz_question_number"], checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        QuestionText = GetComponentById<TextUI>("question");
        secondsText = GetComponentById<TextUI>("seconds");
        challengeAnimator = Animate(this, ControllerOf(ChallengeAnimationControllerKey));
        // The parameters have to come from CreateParametersObject or hold the same keys and types,
        // because the casts here and in ControllerOf fail otherwise.
        answerParts = new ScreenParts(this, "answer-", (int)Parameters![NbAnswersKey]!, "Failed to load answerLoadable in Quiz! Loadable Id:", BuildAnswers);
        questionNumberParts = new ScreenParts(this, "number-", NB_QUESTIONS, "Failed to load questionNumberLoadable in Quiz! Loadable Id:", BuildQuestionNumbers);
    }

    private void BuildAnswers(IReadOnlyList<UILoadable> answers)
    {
        AnswerButtons = [.. answers.Select(answer => answer.Part<ButtonUI>("answer"))];
        AnswerTexts = [.. answers.Select(answer => answer.Part<TextUI>("words"))];
        TextGraphic.SizeAlike([.. AnswerTexts.Select(text => text.Text)]);

        // Needed for fading out the answers that are neither correct nor chosen.
        answers.ToList().ForEach(answer => answer.GetOrAdd<CanvasGroup>());
        answerAnimators = [.. answers.Select(answer => Animate(answer, ControllerOf(AnswerAnimationControllerKey)))];
        foreach (var (index, button) in AnswerButtons.Index())
        {
            // Each pass of the loop has its own index variable, so each handler keeps the number
            // of its own button.
            button.Clicked += () => AnswerButtonClicked(index);
            // Index 0 loads answer_a and index 2 loads answer_c. There are only three letters, so
            // the number of answers must not exceed three.
            answers[index].Part<DynamicImageUI>("sign").Load("stages/quiz/answer_" + "abc"[index]);
        }

        // This has to come after the buttons and animators are assigned, since SetButtonsEnabled
        // goes through both. The answers stay locked until a caller enables them.
        SetButtonsEnabled(false);
    }

    private void BuildQuestionNumbers(IReadOnlyList<UILoadable> numbers)
    {
        questionNumbers = numbers;
        questionNumberAnimators = [.. numbers.Select(number => number.Part<AnimatorUI>("egg").AnimatorComponent)];
        AnimatorsLoaded = true;
    }
}
