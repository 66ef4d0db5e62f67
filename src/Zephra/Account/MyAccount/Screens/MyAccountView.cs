/*
 * Shows the player's account with the buttons that suit his age and e-mail address. The buttons
 * leave through the view model's commands, while UpdateView decides which of them are visible. It
 * is bound to three properties of the view model, so a later answer of the parents rearranges the
 * open screen too.
 */
using Engine.UI;

namespace Zephra.Account;

public sealed class MyAccountView : AccountPageView<MyAccountViewModel>
{
    [Authored]
    private SceneObject ButtonsContainer { get; set; } = null!;

    [Authored]
    private SceneObject Spinner { get; set; } = null!;

    [Authored]
    private Button ParentalControlCenterButton { get; set; } = null!;

    [Authored]
    private Button ParentalEmailButton { get; set; } = null!;

    [Authored]
    private Button ChangeEmailButton { get; set; } = null!;

    [Authored]
    private Button RegisterEmailButton { get; set; } = null!;

    [Authored]
    private Button MyVipButton { get; set; } = null!;

    [Authored]
    private Button MoreButton { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        var model = ViewModel!;
        LeaveBy(BackButton, model.OpenGameOptions);
        LeaveBy(MyVipButton, model.OpenMyVip);
        LeaveBy(MoreButton, model.OpenMoreSettings);
        LeaveBy(ParentalControlCenterButton, model.OpenParentalControlCenter);
        LeaveBy(ParentalEmailButton, model.OpenParentalEmailPopup);
        LeaveBy(ChangeEmailButton, model.ChangeEmail);
        LeaveBy(RegisterEmailButton, model.RegisterEmail);
        // The visibility depends on the three values together, so a change of one recomputes
        // everything, and the order in which they arrive does not matter.
        foreach (var shown in (string[])[nameof(model.IsLoading), nameof(model.UnderAgeState), nameof(model.UserEmail)])
            Bind(shown).To(() => UpdateView(model));
    }

    private void UpdateView(MyAccountViewModel model)
    {
        // An address that is null and one that is empty both count as missing.
        var (age, hasEmail) = (model.UnderAgeState, !string.IsNullOrEmpty(model.UserEmail));
        Spinner.SetActive(model.IsLoading);
        ButtonsContainer.SetActive(!model.IsLoading);
        // These four conditions exclude each other, so one button at most is active: NotUnderage
        // with an empty address gives RegisterEmailButton, while NoMail gives ParentalEmailButton
        // whatever the address is.
        ParentalEmailButton.SceneObject.SetActive(age == UnderAgeState.NoMail);
        ParentalControlCenterButton.SceneObject.SetActive(age == UnderAgeState.UnderAge);
        RegisterEmailButton.SceneObject.SetActive(age == UnderAgeState.NotUnderage && !hasEmail);
        ChangeEmailButton.SceneObject.SetActive(age == UnderAgeState.NotUnderage && hasEmail);
    }
}
