/*
 * Edits a duration in seconds and gives it to an ITimeSetter when the player confirms. The buttons
 * walk along a fixed list of steps, while typing allows values between them; each press therefore
 * starts from the step nearest to the typed text. Open passes the setter and the initial time as
 * parameters, which SetupComponents reads. Showing, validating and parsing share one culture, so
 * that a decimal sign that is shown can also be read back.
 */
using System.Globalization;
using Vyx2.Quests;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets the player choose a duration with buttons or by typing it.</summary>
public sealed class ClipDurationPopup : UILoadable
{
    private const string ParameterTimeSetter = "time_setter";
    private const string ParameterInitialTime = "initialTime";
    private const float MinValue = 0.1f;
    private const int MaxDecimals = 2;

    /// <summary>
    /// Runs 0.1, 0.5, 1, 2 and so on up to Longest; a linked list gives each step its neighbours.
    /// The search leaves out the ends unless they match exactly, so that the buttons can still
    /// reach them: 0.2 finds 0.5, from which a decrease leads to 0.1. Had it found 0.1, there would
    /// be no step below. In a tie the smaller step wins, so 1.5 finds 1.
    /// </summary>
    private static readonly LinkedList<float> Steps = new([MinValue, 0.5f, .. Enumerable.Range(1, ClipEndGrip.Longest).Select(seconds => (float)seconds)]);

    private ITimeSetter timeSetter = null!;
    private ButtonUI buttonConfirm = null!;
    private ButtonUI buttonIncrease = null!;
    private ButtonUI buttonDecrease = null!;
    private InputFieldUI input = null!;
    /// <summary>
    /// The step from which the buttons go on if the typed text cannot be read.
    /// </summary>
    private LinkedListNode<float> currentStep = null!;
    private CultureInfo currentCulture = CultureInfo.InvariantCulture;
    private DecimalRichTextInputValidator? inputRichTextInputValidator;
    /// <summary>
    /// A double, because rounding removes the float's inexact tail: 0.1f widens to 0.10000000149
    /// and is rounded to 0.1, which is then shown without stray digits.
    /// </summary>
    private double roundedInitial;

    public static ClipDurationPopup Open(ITimeSetter timeSetter, float initialTime) => Managers.UIManager.Open<ClipDurationPopup>(
        nameof(UIConfig.FixedLayers.Back), parameters: new() { [ParameterTimeSetter] = timeSetter, [ParameterInitialTime] = initialTime });

    /// <summary>Returns the nearest step. The first and the last step are only returned for exactly their value.</summary>
    public static LinkedListNode<float> FindClosestStep(float time) => Steps.Find(time)
        ?? Steps.Find(Steps.Skip(1).SkipLast(1).MinBy(step => MathF.Abs(step - time)))!;

    protected override void OnAwake()
    {
        base.OnAwake();
        currentCulture = Managers.LocalizationManager.FormattingCulture;
        ResourceId = "clip_duration_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        timeSetter = (ITimeSetter)Parameters![ParameterTimeSetter]!;
        var initialTime = (float)Parameters[ParameterInitialTime]!;
        buttonDecrease = GetComponentByName<ButtonUI>("Button Decrease")!;
        buttonIncrease = GetComponentByName<ButtonUI>("Button Increase")!;
        buttonConfirm = GetComponentByName<ButtonUI>("Button Confirm")!;
        buttonDecrease.Clicked += OnDurationDecreased;
        buttonIncrease.Clicked += OnDurationIncreased;
        buttonConfirm.Clicked += OnDurationConfirmed;
        roundedInitial = Math.Round(initialTime, MaxDecimals);
        // Needs the buttons but not the input, so it can run before the input is found. The shown
        // time is not moved to a step: with a Longest of at least 3, 2.4 stays in the field while
        // the buttons lead to 1 and 3.
        GoTo(FindClosestStep(initialTime));

        input = GetComponentByName<InputFieldUI>("Input Duration")!;
        inputRichTextInputValidator = DecimalRichTextInputValidator.CreateInstance(currentCulture);
        (inputRichTextInputValidator.InputField, inputRichTextInputValidator.UpperLimit) = (input.InputField, ClipEndGrip.Longest);
        inputRichTextInputValidator.MaxBreachPrevented += OnMaxBreachPrevented;
        input.InputField.Validator = inputRichTextInputValidator.Validate;
        Show(roundedInitial);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_10_DecreaseClipTimeButton);
    }

    protected override void OnDisposed()
    {
        buttonDecrease.OrNull()?.Clicked -= OnDurationDecreased;
        buttonIncrease.OrNull()?.Clicked -= OnDurationIncreased;
        buttonConfirm.OrNull()?.Clicked -= OnDurationConfirmed;
        inputRichTextInputValidator?.MaxBreachPrevented -= OnMaxBreachPrevented;
        base.OnDisposed();
    }

    private void Show(double time) => input.SetText(time.ToString(currentCulture));

    /// <summary>
    /// Changes the step and the buttons but not the text, so a time between two steps can stay in
    /// the field.
    /// </summary>
    private void GoTo(LinkedListNode<float> step)
    {
        currentStep = step;
        buttonDecrease.SetEnabled(step.Previous is not null);
        buttonIncrease.SetEnabled(step.Next is not null);
    }

    private void Step(LinkedListNode<float>? step)
    {
        // A button may still be enabled from the last step although the player has since typed an
        // end value. With 0.1 typed, a decrease finds no previous step and changes nothing.
        if (step is null)
            return;

        GoTo(step);
        Show(Math.Round(step.Value, MaxDecimals));
    }

    /// <summary>Returns the step nearest to the typed duration, from which the buttons go on.</summary>
    private LinkedListNode<float> TypedStep() =>
        float.TryParse(input.GetEnteredText(), NumberStyles.AllowDecimalPoint, currentCulture, out var time) ? FindClosestStep(time) : currentStep;

    private void OnDurationDecreased()
    {
        Step(TypedStep().Previous);
        Complete(IntroQuestId.intro_quest_2022_create_10_DecreaseClipTimeButton);
    }

    private void OnDurationIncreased() => Step(TypedStep().Next);

    /// <summary>
    /// The typed value went beyond Longest, so the buttons now stand at the last step and only a
    /// decrease is possible.
    /// </summary>
    private void OnMaxBreachPrevented() => GoTo(Steps.Last!);

    private void OnDurationConfirmed()
    {
        var text = input.GetEnteredText();
        // Accepts digits and the culture's decimal sign, but no minus, spaces or exponent. On
        // failure, as with an empty field, the initial time returns, the popup stays open and the
        // setter is not called.
        if (!float.TryParse(text, NumberStyles.AllowDecimalPoint, currentCulture, out var time))
        {
            Show(roundedInitial);
            Log.Warning($"ClipDurationPopup::OnDurationConfirmed - Inputted time [{text}] failed to parse into float with currentCulture {currentCulture}");
            return;
        }

        // Typing can give less than the smallest step, so 0 becomes 0.1.
        timeSetter.SetTime(Math.Clamp(time, MinValue, ClipEndGrip.Longest));
        Close();
        Complete(IntroQuestId.intro_quest_2022_create_11_ClipTimePopupDone);
    }

    /// <summary>
    /// Takes no token from the popup, because confirming closes it before the step is reported.
    /// </summary>
    private static void Complete(IntroQuestId step) => IntroQuest.TryComplete(CancellationToken.None, step).Detach("The intro quest did not hear of a clip's length");
}
