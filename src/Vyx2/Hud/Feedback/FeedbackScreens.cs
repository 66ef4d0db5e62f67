/*
 * Opens two dialogs of the feedback form, a spinner and a thank-you screen, both by id on the Back
 * layer. OpenSpinner hands its screen back, since nothing here closes it. OpenThanks fills its
 * screen only once that has loaded, and the player then closes it with the OK button.
 */
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The screens that follow the feedback form.</summary>
internal static class FeedbackScreens
{
    private const string Back = nameof(UIConfig.FixedLayers.Back);

    private const string SendingFeedback = "52fbf8ee-8661-4d23-baec-f82af8516005";
    private const string ThanksForFeedback = "9c60fefb-90ac-4fdd-ace2-d97dfd2418f2";
    private const string Words = "words";
    private const string OkButton = "b6b02452-36a4-4533-9e58-0d73fc5986bc";

    /// <summary>Where the feedback is. It stays where the backend's mails are.</summary>
    private static readonly MailWords WhereItIs = new("VYX2_FEEDBACK_THANKS_TEXT", "VYX2_FEEDBACK_KEPT_HERE", "VYX2_FEEDBACK_KEPT_FOR_HOST");

    public static UILoadable OpenSpinner() => Managers.UIManager.OpenById(SendingFeedback, Back);

    public static void OpenThanks() => Managers.UIManager.OpenById(ThanksForFeedback, Back).Loaded += FeedbackDoneUILoaded;

    /// <summary>
    /// Needs the loaded screen, because it looks up the elements in it. An element that is missing
    /// is skipped.
    /// </summary>
    private static void FeedbackDoneUILoaded(UILoadable screen)
    {
        screen.GetComponentByName<TextUI>(Words)?.SetLocalizeKey(WhereItIs.Key);
        screen.GetComponentById<ButtonUI>(OkButton)?.Clicked += screen.Close;
    }
}
