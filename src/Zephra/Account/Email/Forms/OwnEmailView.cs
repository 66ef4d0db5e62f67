/*
 * Adds the handling of refused addresses to the e-mail form. A subclass calls ShowProblem with the
 * reason, or with two false values to bring the input back. The back and OK buttons share GoBack,
 * which closes the form and has the model open the account view.
 */
using Engine.Text;
using Engine.UI;

namespace Zephra.Account;

/// <summary>A form for the player's own address. A refused address is shown on a button in place of the input field, under the reason.</summary>
public abstract class OwnEmailView<TViewModel> : EmailFormView<TViewModel>
    where TViewModel : OwnEmailViewModel
{
    [Authored]
    protected Button EmailProblemButton { get; private set; } = null!;

    [Authored]
    private TextGraphic EmailProblemText { get; set; } = null!;

    [Authored]
    private Button ClearEmailButton { get; set; } = null!;

    [Authored]
    private Button OkButton { get; set; } = null!;

    [Authored]
    private SceneObject EmailHeader { get; set; } = null!;

    [Authored]
    private SceneObject AlreadyRegisteredHeader { get; set; } = null!;

    [Authored]
    private SceneObject BlockedHeader { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(OkButton).To(GoBack);
        Bind(ClearEmailButton).To(Clear, () => model is { Email.Length: > 0, IsSubmitting: false });
        base.OnViewModelSet();
    }

    protected override void GoBack()
    {
        // Kept in a local, so that the call after Close does not depend on the view still holding
        // its model.
        var model = ViewModel!;
        Close();
        model.OpenMyAccount();
    }

    protected void ShowProblem(bool isBlocked, bool isAlreadyRegistered)
    {
        var hasProblem = isBlocked || isAlreadyRegistered;
        EmailProblemText.Text = RichText.Escape(ViewModel!.Email);
        EmailProblemButton.SceneObject.SetActive(hasProblem);
        EmailInput.SceneObject.SetActive(!hasProblem);
        EmailHeader.SetActive(!hasProblem);
        BlockedHeader.SetActive(isBlocked);
        AlreadyRegisteredHeader.SetActive(isAlreadyRegistered);
        // For an address already registered, OK takes the place of the submit button; for a
        // blocked one, submit stays and OK is hidden.
        OkButton.SceneObject.SetActive(isAlreadyRegistered);
        SubmitButton.SceneObject.SetActive(!isAlreadyRegistered);
        // The input gets the focus only when it is shown; with a problem it has just been hidden.
        if (!hasProblem)
            EmailInput.SetFocus();
    }

    private void Clear()
    {
        // The base class's binding on Email empties the input in turn.
        ViewModel!.Email = "";
        EmailInput.SetFocus();
    }
}
