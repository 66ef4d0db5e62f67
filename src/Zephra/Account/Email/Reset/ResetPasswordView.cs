/*
 * Connects the password reset form, with its name and address fields, to its model. Typed names
 * flow into the model, and changes there flow back into the field. Buttons and fields are locked
 * while a request runs. Handlers on the overlay and the app lifecycle are attached with the model
 * and detached before it goes.
 */
using Engine.UI;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ResetPasswordView : EmailFormView<ResetPasswordViewModel>
{
    [Authored]
    private FlagButton CountryFlagButton { get; set; } = null!;

    [Authored]
    private Button NotRegisteredButton { get; set; } = null!;

    [Authored]
    private Button ClearNameButton { get; set; } = null!;

    [Authored]
    private ZepInputField UserNameInput { get; set; } = null!;

    [Authored]
    private OverlaySettings Overlay { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        UserNameInput.Changed.Add(text => model.UserName = text);
        // Enter in the name field moves on to the address instead of submitting.
        UserNameInput.Submitted.Add(_ => EmailInput.SetFocus());
        // Leaving either field focuses the other, so the focus circles between the two.
        UserNameInput.Left += _ => EmailInput.SetFocus();
        EmailInput.Left += _ => UserNameInput.SetFocus();
        Overlay.OverlayClicked += GoBack;
        App.Lifecycle.FocusChanged += model.SetApplicationFocus;
        Bind(NotRegisteredButton).To(model.OpenHelpCenter, () => !model.IsSubmitting);
        Bind(ClearNameButton).To(ClearName, () => model is { UserName.Length: > 0, IsSubmitting: false });
        Bind(nameof(model.UserName)).To(() => ShowText(UserNameInput, model.UserName));
        base.OnViewModelSet();
    }

    /// <summary>
    /// The app lifecycle is shared, so a handler left on it would keep calling the old model.
    /// </summary>
    protected override void OnViewModelUnsetting()
    {
        Overlay.OverlayClicked -= GoBack;
        App.Lifecycle.FocusChanged -= ViewModel!.SetApplicationFocus;
    }

    protected override void Submit() => ViewModel!.SubmitResetRequest();

    protected override void GoBack()
    {
        // Going back is ignored during a request. The model is kept in a local because it is still
        // needed after Close.
        if (ViewModel is not { IsSubmitting: false } model)
            return;

        Close();
        model.OpenLoginPasswordScreen();
    }

    protected override void ShowSubmitting(bool isSubmitting)
    {
        base.ShowSubmitting(isSubmitting);
        CountryFlagButton.Interactable = UserNameInput.IsInteractable = !isSubmitting;
    }

    /// <summary>
    /// Only the model is emptied; the UserName binding then empties the field.
    /// </summary>
    private void ClearName()
    {
        ViewModel!.UserName = "";
        UserNameInput.SetFocus();
    }
}
