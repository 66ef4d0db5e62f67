/*
 * Answers a player without a membership who wants to see it: during a payment he gets the popup
 * with FundingSettledViewModel, otherwise the benefits, which a subclass can supply.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Shops;

public class MyVipIsNotVipEventHandler(IPaymentsController payments, IViewManager viewManager) : IEventHandler<MyVipIsNotVipEvent>
{
    public void Execute(MyVipIsNotVipEvent e) =>
        (payments.IsPaymentInProgress() ? ShowFundingSettled() : ShowBenefitsPopup()).Detach("The player was not told what members get");

    /// <summary>Shows what members get. Does nothing by default, because that depends on the game.</summary>
    protected virtual Task ShowBenefitsPopup() => Task.CompletedTask;

    private async Task ShowFundingSettled()
    {
        // If no view comes back, nothing is shown and no error is raised.
        if (await viewManager.OpenVipPopupAsync(AccountScreens.Layer, CancellationToken.None) is { } view)
            view.ViewModel = ViewModelFactory.Create<FundingSettledViewModel>();
    }
}
