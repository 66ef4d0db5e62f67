using Zephra.Account;
using Zephra.UI;

namespace Zephra.Shops;

public sealed class FundingSettledEventHandler(IViewManager viewManager) : VipPopupHandler<FundingSettledEvent>(viewManager)
{
    protected override VipPopupViewModelBase CreateModel(FundingSettledEvent e) => ViewModelFactory.Create<FundingSettledViewModel>();
}
