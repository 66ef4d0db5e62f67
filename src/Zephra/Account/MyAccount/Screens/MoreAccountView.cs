/*
 * Offers the deletion of the account and the way back; either button closes this screen before its
 * event is published.
 */
using Engine.UI;

namespace Zephra.Account;

public sealed class MoreAccountView : AccountPageView<MoreAccountViewModel>
{
    [Authored]
    private Button DeleteButton { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        LeaveBy(DeleteButton, ViewModel!.DeleteAccount);
        LeaveBy(BackButton, ViewModel.OpenMyAccount);
    }
}
