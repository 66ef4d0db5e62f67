/*
 * Binds what the e-mail forms share: typed text goes to Email, changes of the model come back to
 * the input, and subclasses supply Submit and GoBack. While a request runs, the spinner replaces
 * the label, and input, submit and back are disabled.
 */
using Engine.UI;
using Zephra.UI;

namespace Zephra.Account;

public abstract class EmailFormView<TViewModel> : ViewModelView<TViewModel>
    where TViewModel : EmailFormViewModel
{
    [Authored]
    protected ZepInputField EmailInput { get; private set; } = null!;

    [Authored]
    protected Button SubmitButton { get; private set; } = null!;

    [Authored]
    protected Button BackButton { get; private set; } = null!;

    [Authored]
    private SceneObject SubmitLabel { get; set; } = null!;

    [Authored]
    private SceneObject Spinner { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        EmailInput.Changed.Add(text => model.Email = text);
        EmailInput.Submitted.Add(_ => Submit());
        Bind(SubmitButton).To(Submit, () => model.CanSubmit);
        Bind(BackButton).To(GoBack, () => !model.IsSubmitting);
        Bind(nameof(model.CanSubmit)).To(RefreshCommands);
        Bind(nameof(model.IsSubmitting)).To(() => ShowSubmitting(model.IsSubmitting));
        Bind(nameof(model.Email)).To(() => ShowText(EmailInput, model.Email));
        EmailInput.SetFocus();
    }

    protected abstract void Submit();

    protected abstract void GoBack();

    protected virtual void ShowSubmitting(bool isSubmitting)
    {
        SubmitLabel.SetActive(!isSubmitting);
        Spinner.SetActive(isSubmitting);
        EmailInput.IsInteractable = !isSubmitting;
        // CanSubmit depends on IsSubmitting, but its own setter does not run when that changes, so
        // the buttons must be refreshed here.
        RefreshCommands();
    }

    protected void ShowText(InputField input, string text)
    {
        // The texts differ when the model has trimmed or cleared the address: pasting " a" into an
        // empty field stores "a", which is written back. During plain typing they are equal, and
        // the field is left alone.
        if (input.Text != text)
            input.SetSilently(text);
        RefreshCommands();
    }
}
