/*
 * Connects the password form to its view model: typing writes Password, and both the button and
 * the field's Submitted event go through Submit. Changes to Password or IsChecking refresh the
 * commands, and IsWrong switches the wrong-password text.
 */
using Engine.UI;
using Zephra.UI;

namespace Zephra.Account;

public sealed class DeletionPasswordView : ViewModelView<DeletionPasswordViewModel>
{
    [Authored]
    private ZepInputField PasswordInput { get; set; } = null!;

    [Authored]
    private SceneObject WrongText { get; set; } = null!;

    [Authored]
    private Button SubmitButton { get; set; } = null!;

    [Authored]
    private Button BackButton { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        PasswordInput.SetPasswordContentType(visible: false);
        PasswordInput.Changed.Add(text => model.Password = text);
        PasswordInput.Submitted.Add(_ => Submit());
        Bind(SubmitButton).To(Submit, () => CanSubmit);
        Bind(BackButton).To(Close);
        Bind(nameof(model.Password)).To(RefreshCommands);
        Bind(nameof(model.IsChecking)).To(RefreshCommands);
        Bind(nameof(model.IsWrong)).To(() => WrongText.SetActive(model.IsWrong));
        PasswordInput.SetFocus();
    }

    private bool CanSubmit => ViewModel is { Password.Length: > 0, IsChecking: false };

    private void Submit()
    {
        // The Submitted event does not pass the button's condition, so it is tested again here;
        // otherwise an empty password or a second check during a running one could be sent.
        if (CanSubmit)
            ViewModel!.Submit();
    }
}
