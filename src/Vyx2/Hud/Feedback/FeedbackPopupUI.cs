/*
 * Lets the player write a message, sends it with his level and shows the outcome. SetupComponents
 * finds the parts and connects them, and ClickSend hides the form, shows a spinner and awaits the
 * request. Conclude then either closes the form with thanks or shows it again with an error, so
 * that the player can retry. Usage tracking starts in OnAwake and ends in OnDisposed.
 */
using System.Globalization;
using Vyx2.Account;
using Vyx2.Analytics;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The form in which players write what they think of the game.</summary>
public sealed class FeedbackPopupUI : UILoadable
{
    private const int CharacterLimit = 280;
    private const string FeatureName = nameof(QuillfenFeatureName.feedback_popup);

    /// <summary>
    /// The ids by which SetupComponents finds the parts of the layout; they must match it.
    /// </summary>
    private const string SendButton = "7d72fb87-5299-4af9-b99d-03fd057c260a";
    private const string MessageField = "db781a6e-2b2e-479e-91a2-3e44e832bdd6";
    private const string Counter = "b3bf9803-0b4d-430d-90a2-85817f8ece3d";
    private const string CancelButton = "332f7223-0178-4cf8-9c6b-342dcd8be3e1";
    private const string HelpButton = "91a1ec53-79f5-443c-b600-3b32d9863a76";

    private ButtonUI sendButton = null!;
    private InputFieldUI inputField = null!;
    private TextUI textCounter = null!;
    private bool isSending;

    /// <summary>
    /// Gives "-1" for guests, without a profile, and while no experience data is there.
    /// </summary>
    private static string Level =>
        (Current.Profile?.IsGuest() == false ? DataModels.Get<Experience>().ExperienceData?.Level ?? -1 : -1).ToString(CultureInfo.InvariantCulture);

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "feedback_popup";
        QuillfenFeatureUsageHandler.FeatureUsageStarted(FeatureName, "", null, QuillfenFeatureUsageHandler.FullscreenTypeString);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        sendButton = Part<ButtonUI>(SendButton);
        inputField = Part<InputFieldUI>(MessageField);
        textCounter = Part<TextUI>(Counter);
        sendButton.Clicked += () => ClickSend().Detach("The feedback could not be sent");
        // The cancel and help buttons may be absent from the layout; then no handler is added.
        GetComponentById<ButtonUI>(CancelButton)?.Clicked += Close;
        GetComponentById<ButtonUI>(HelpButton)?.Clicked += ZenDeskLinkClicked;
        inputField.CharacterLimit = CharacterLimit;
        inputField.InputField.Changed.Add(InputFieldUpdated);
        // Called once by hand, so that the button and counter are right before the first change.
        // An empty field gives a disabled button and "0 / 280".
        InputFieldUpdated(inputField.GetEnteredText());
    }

    protected override void OnDisposed()
    {
        QuillfenFeatureUsageHandler.FeatureUsageFinished(FeatureName);
        base.OnDisposed();
    }

    private static void ZenDeskLinkClicked() =>
        EventBus.Instance.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.WhyMyVipIsMissing)));

    private void InputFieldUpdated(string text)
    {
        sendButton.IsInteractable = text.Length > 0;
        textCounter.SetText($"{text.Length} / {CharacterLimit}");
    }

    private async Task ClickSend()
    {
        // The button can still be clicked while the form fades out.
        if (isSending)
            return;

        // Set before the first await, so that a second click finds it.
        isSending = true;
        Hide(withTransition: true);
        var spinner = FeedbackScreens.OpenSpinner();
        var (request, isSent) = (new SendFeedbackRequest(inputField.GetEnteredText(), Level), false);
        try
        {
            isSent = await request.TrySend(Lifetime);
        }
        finally
        {
            // Runs even if sending throws; isSent is then still false, and the form comes back
            // with an error.
            isSending = false;
            spinner.Close();
            // The form may have been closed while the request ran, and then there is nothing left
            // to show or close.
            if (IsLoaded())
                Conclude(isSent, request.IsEnoughForToday);
        }
    }

    private void Conclude(bool isSent, bool isEnoughForToday)
    {
        if (isSent)
        {
            FeedbackScreens.OpenThanks();
            Close();
            return;
        }

        Show(withTransition: true);
        // Reaching the daily limit is an expected answer, so it gets its own message and is not
        // reported as an error.
        if (isEnoughForToday)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Title = "VYX2_FEEDBACK_TITLE", Body = "VYX2_FEEDBACK_ENOUGH" });
            return;
        }

        Report.Error("Error when trying to access the feedback service");
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "VYX2_FEEDBACK_FAILED" });
    }
}
