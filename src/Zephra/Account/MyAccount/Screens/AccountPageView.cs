/*
 * Shared base of the account screens: it binds the name and the joining month of the view model to
 * the text widgets. Derived screens call the base OnViewModelSet first and then attach their own
 * buttons through LeaveBy.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Account;

public abstract class AccountPageView<TViewModel> : ViewModelView<TViewModel>
    where TViewModel : AccountPageViewModel
{
    [Authored]
    protected Button BackButton { get; private set; } = null!;

    [Authored]
    private TextGraphic UserNameText { get; set; } = null!;

    [Authored]
    private TemplateLocalize MemberSinceText { get; set; } = null!;

    [Authored]
    private AvatarSnapshot Portrait { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.UserName)).To(() => UserNameText.Text = RichText.Escape(model.UserName));
        Bind(nameof(model.MemberSince)).To(() => MemberSinceText.FormatArgs = [model.MemberSince]);
        // The portrait comes from the session and not from the view model; without a profile it is
        // left untouched.
        if (DataModels.Get<UserSession>().Profile is { } own)
            Portrait.Show(own);
    }

    /// <summary>
    /// The command runs after Close, so it must still work on a closed screen, as
    /// MyAccountViewModel.ChangeEmail does when it reads the address.
    /// </summary>
    protected void LeaveBy(Button button, Action command) => Bind(button).To(() =>
    {
        Close();
        command();
    });
}
