/*
 * Binds the form for a first address to its model. Submitting changes ResponseState, and that
 * change drives ShowState, which closes the form or shows the refusal.
 */
namespace Zephra.Account;

public sealed class RegisterEmailView : OwnEmailView<RegisterEmailViewModel>
{
    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        var model = ViewModel!;
        Bind(EmailProblemButton).To(model.ClearState, () => model.ResponseState == RegisterSubmitResponseState.Blocked);
        Bind(nameof(model.ResponseState)).To(() => ShowState(model));
    }

    protected override void Submit() => ViewModel!.SubmitRegisterEmailRequest();

    private void ShowState(RegisterEmailViewModel model)
    {
        var state = model.ResponseState;
        if (state == RegisterSubmitResponseState.Success)
        {
            Close();
            return;
        }

        ShowProblem(state == RegisterSubmitResponseState.Blocked, state == RegisterSubmitResponseState.AlreadySet);
        // A blocked address is emptied from the form; after AlreadySet or Unknown the typed text
        // stays.
        if (state == RegisterSubmitResponseState.Blocked)
            model.Email = "";
        RefreshCommands();
    }
}
