/*
 * Shows the form for replacing the player's address. The model's State decides which problem is
 * displayed, and a click on the problem button clears it.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class ChangeEmailView : OwnEmailView<ChangeEmailViewModel>
{
    [Authored]
    private TemplateLocalize CurrentEmailText { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        var model = ViewModel!;
        CurrentEmailText.FormatArgs = [model.CurrentEmail];
        Bind(EmailProblemButton).To(model.ClearState);
        Bind(nameof(model.State)).To(() =>
        {
            // This has to come first, because it copies the refused address from Email, which the
            // next line empties.
            ShowProblem(model.State == ChangeEmailState.Blocked, model.State == ChangeEmailState.AlreadySet);
            model.Email = "";
        });
    }

    protected override void Submit() => ViewModel!.SubmitChangeEmailRequest();
}
