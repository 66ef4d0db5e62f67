using Zephra.Account;
using Zephra.UI;

namespace Zephra.Shops;

public sealed class FundingSettledEventHandler(IViewManager viewManager) : VipPopupHandler<FundingSettledEvent>(viewManager)
{
    private static readonly StaticState<int> Unread = new(() => 0);

    /// <summary>The player is being thanked for what he has paid.</summary>
    public static bool IsThanking => Unread.Value > 0;

    protected override async Task Open(FundingSettledEvent e)
    {
        Unread.Value++;
        try
        {
            await base.Open(e);
        }
        finally
        {
            Unread.Value--;
        }
    }

    protected override VipPopupViewModelBase CreateModel(FundingSettledEvent e) => ViewModelFactory.Create<FundingSettledViewModel>();
}
