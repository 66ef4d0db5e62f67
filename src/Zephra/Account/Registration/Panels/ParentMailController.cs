/*
 * Collects a parent's address and publishes it as SET_PARENT_EMAIL. Each edit goes straight into
 * the shared State.ParentEmail, and validity is judged from there, so the field, the button and
 * the answer agree. Leaving by the later button or through Dismiss publishes a cancellation
 * instead.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks a child for a parent's e-mail address.</summary>
public sealed class ParentMailController : RegistrationPanel
{
    private const string EmailField = "2bfa3518-24e4-4e3b-a92d-cf592da591b4";
    private const string NextButton = "3e1fbd59-0e55-4357-baac-d31a52835c22";
    private const string LaterButton = "b6f581ea-49bb-4c26-9a33-3319a5ce2ce9";
    private const string LoadableId = "4a3fa677-22ee-4702-bd3f-c2aa96e89e8d";

    private ButtonUI? nextButton;
    private string? reason;

    private static bool IsValid => EmailValidator.IsValidEmailAddress(State.ParentEmail);

    /// <param name="reason">The key of the sentence that tells why the parents are needed now; null for the general one.</param>
    public static void Open(string? reason = null)
    {
        var panel = Open<ParentMailController>(LoadableId, "parent_email_panel");
        panel.reason = reason;
        // A panel that is already loaded has its setup behind it, so the new sentence must be
        // shown here; otherwise SetupComponents shows it.
        if (panel.IsLoaded())
            panel.ShowReason();
    }

    /// <summary>Closes the panel if it is still open when the parents have answered.</summary>
    public static void Dismiss() => Managers.UIManager.GetFirstInstanceOf<ParentMailController>(LoadableId)?.GiveUp();

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick(LaterButton, GiveUp);
        nextButton = this.OnClick(NextButton, Next);
        nextButton?.SetEnabled(IsValid);

        var email = Part<InputFieldUI>(EmailField);
        email.SetText(State.ParentEmail ?? "");
        email.InputField.Changed.Add(EmailChanged);
        // An empty field is not reported when the player leaves it, only when he tries to go on.
        email.InputField.Deselected.Add(text => ShowProblem(text.Length > 0 && !IsValid));
        email.OnSubmit += Next;
        ShowReason();
        if (State.PromisedCoins is { } coins)
            Part<TextUI>("parent-email-coins").SetLocalizeKey("ZEP_PARENT_EMAIL_COINS{0}", [coins]);
    }

    private void ShowReason()
    {
        var texts = ServiceLocator.GetInstance<ILocalizationManager>();
        Part<TextUI>("parent-email-reason").SetText(
            reason is null ? texts.Translate("ZEP_PARENT_EMAIL_TEXT") : $"{texts.Translate(reason)} {texts.Translate("ZEP_PARENT_EMAIL_QUESTION")}");
    }

    private void EmailChanged(string text)
    {
        // Trimmed before the check, so spaces around the address neither make it invalid nor get
        // sent.
        State.ParentEmail = text.Trim();
        nextButton?.SetEnabled(IsValid);
        // Typing only takes the problem away; it appears when the field is left or submitted.
        if (IsValid)
            ShowProblem(false);
    }

    /// <summary>Shows or hides the reason why the button is still disabled.</summary>
    private void ShowProblem(bool isShown)
    {
        if (!IsLoaded())
            return;

        Part("parent-email-problem").Visible = isShown;
        // The problem and the coins take turns: one is hidden whenever the other is shown.
        Part("parent-email-coins").Visible = !isShown;
    }

    private void Next()
    {
        // Submitting from the field gets here even while the button is disabled, so validity is
        // checked again.
        ShowProblem(!IsValid);
        if (IsValid)
            Answer(new RegistrationEvent(RegistrationEventType.SET_PARENT_EMAIL, new RegistrationPayload { ParentEmail = State.ParentEmail }));
    }
}
