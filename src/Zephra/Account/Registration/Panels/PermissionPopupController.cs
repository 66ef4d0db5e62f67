/*
 * Shows which address was asked and offers to ask it again or to send a corrected one. The popup
 * has two modes, decided by comparing the trimmed field with State.ParentEmail: unmodified offers
 * OK, again and edit, modified offers send and undo. Edits stay in the field until they are
 * published as SET_PARENT_EMAIL. A second field displays a refused address and hands the focus
 * back to the first when it is selected.
 */
using Engine.Text;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells a child that his parents have not answered yet, and lets him correct their e-mail address.</summary>
public sealed class PermissionPopupController : RegistrationPanel
{
    private const string ScreenId = "0423e73d-92c2-4181-a96e-cf5c8db574a2";
    private const string FieldId = "3ca6b7e0-8212-46f8-be5a-efa709d85fc0";
    private const string ProblemFieldId = "f1bff925-05aa-49fd-9023-35e069e040e7";
    private const string OkButtonId = "e94936a8-f4bc-4882-81dd-dc9dcb0ba192";
    private const string SendButtonId = "4041ab3e-c5be-4bc0-9147-07252e701a90";

    private InputFieldUI emailField = null!;
    private InputFieldUI problemField = null!;
    private ButtonUI okButton = null!;
    private ButtonUI sendButton = null!;
    private ButtonUI againButton = null!;
    private ButtonUI openMailButton = null!;
    private ButtonUI editButton = null!;
    private ButtonUI undoButton = null!;
    private string reason = null!;

    private static string StoredEmail => State.ParentEmail ?? "";

    private string ModifiedParentEmail => emailField.GetEnteredTextTrimmed();

    /// <summary>
    /// Without a stored address the comparison is with "", so an empty field counts as unmodified.
    /// </summary>
    private bool IsModified => ModifiedParentEmail != StoredEmail;

    private bool IsValid => EmailValidator.IsValidEmailAddress(ModifiedParentEmail);

    /// <param name="reason">The key of the sentence that tells what needs the parents' yes; null for the general one.</param>
    public static void Open(string? reason = null)
    {
        var popup = Open<PermissionPopupController>(ScreenId, "parental_permission_ingame_popup");
        popup.reason = reason ?? "ZEP_PERMISSION_REASON";
        // Covers a popup that was open before: its setup does not run again, so the message is
        // replaced here.
        if (popup.IsLoaded())
            popup.ShowReason();
    }

    /// <summary>Closes the popup if it is still open when the parents have answered.</summary>
    public static void Dismiss() => Managers.UIManager.GetFirstInstanceOf<PermissionPopupController>(ScreenId)?.Close();

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Close publishes nothing, unlike GiveUp, so no one is told that the registration was
        // cancelled.
        okButton = this.OnClick(OkButtonId, Close)!;
        sendButton = this.OnClick(SendButtonId, Send)!;
        againButton = this.OnClick("parent-email-again", () => Ask(StoredEmail))!;
        this.OnClick("parent-email-back", Close);
        openMailButton = this.OnClick("open-mail", LocalMail.OpenForParents)!;
        openMailButton.Visible = LocalMail.IsOffered;
        TextGraphic.SizeAlike(againButton.Label.Text, openMailButton.Label.Text);
        ShowReason();
        editButton = GetComponentByName<ButtonUI>("edit")!;
        editButton.Clicked += () => emailField.SetFocus();
        undoButton = GetComponentByName<ButtonUI>("undo_button")!;
        undoButton.Clicked += () => emailField.SetText(StoredEmail);

        emailField = Part<InputFieldUI>(FieldId);
        // Filled before the handlers are added, so ParentEmailChanged cannot run while
        // problemField is still unassigned.
        emailField.SetText(StoredEmail);
        emailField.InputField.Changed.Add(_ => ParentEmailChanged());
        emailField.InputField.Deselected.Add(_ => ShowProblem(IsModified && !IsValid));
        emailField.OnSubmit += Send;

        problemField = Part<InputFieldUI>(ProblemFieldId);
        problemField.InputField.Selected.Add(_ =>
        {
            problemField.SceneObject.SetActive(false);
            emailField.SetFocus();
        });
    }

    private void ShowReason()
    {
        var texts = ServiceLocator.GetInstance<ILocalizationManager>();
        Part<TextUI>("message").SetText($"{texts.Translate(reason)} {texts.Translate(MailWords.WaitingForParents.Key)}");
    }

    private void ParentEmailChanged()
    {
        okButton.SceneObject.SetActive(!IsModified);
        againButton.SceneObject.SetActive(!IsModified);
        // Needs both conditions, or returning to the stored address would reveal a button that
        // setup had hidden.
        openMailButton.SceneObject.SetActive(!IsModified && LocalMail.IsOffered);
        editButton.SceneObject.SetActive(!IsModified);
        sendButton.SceneObject.SetActive(IsModified);
        undoButton.SceneObject.SetActive(IsModified);
        sendButton.SetEnabled(IsValid);
        // Hides the problem but never raises it while the player types; that waits until he leaves
        // the field. The stored address counts as no problem even if it is invalid.
        if (IsValid || !IsModified)
            ShowProblem(false);
    }

    private void ShowProblem(bool hasProblem)
    {
        if (!IsLoaded())
            return;

        // The problem field repeats what was typed, so the player still sees the refused text. It
        // is set without notification because this is not an edit.
        problemField.SetTextWithoutNotify(ModifiedParentEmail);
        problemField.SceneObject.SetActive(hasProblem);
        GetComponentByName<UIBase>("inputfieldDescription_problem")?.SceneObject.SetActive(hasProblem);
        GetComponentByName<UIBase>("inputfieldDescription_normal")?.SceneObject.SetActive(!hasProblem);
    }

    private void Send()
    {
        // Submitting from the field bypasses the send button's state, so an unchanged or invalid
        // address must be stopped here.
        if (IsModified && IsValid)
            Ask(ModifiedParentEmail);
    }

    /// <summary>
    /// Serves both the repeated and the corrected request. State.ParentEmail is left alone:
    /// RegistrationController.SetParentEmail stores an address only after the privacy controller
    /// has accepted it.
    /// </summary>
    private void Ask(string address) =>
        Answer(new RegistrationEvent(RegistrationEventType.SET_PARENT_EMAIL, new RegistrationPayload { ParentEmail = address }));
}
