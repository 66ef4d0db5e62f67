/*
 * Shows that a password reset failed and offers the help centre. The model hears of focus changes
 * for as long as it is set.
 */
using Engine.UI;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ResetPasswordFailureView : ViewModelView<ResetPasswordFailureViewModel>
{
    [Authored]
    private Button HelpCenterButton { get; set; } = null!;

    [Authored]
    private Button OkButton { get; set; } = null!;

    /// <summary>
    /// The step is reported before closing; the view may have no model yet.
    /// </summary>
    public override void Close()
    {
        ViewModel?.End();
        base.Close();
    }

    protected override void OnViewModelSet()
    {
        App.Lifecycle.FocusChanged += ViewModel!.SetApplicationFocus;
        Bind(HelpCenterButton).To(ViewModel.OpenHelpCenter);
        Bind(OkButton).To(Close);
    }

    protected override void OnViewModelUnsetting() => App.Lifecycle.FocusChanged -= ViewModel!.SetApplicationFocus;
}
