/*
 * Thanks the player for a purchase, in a popup that goes through the notices instead of opening at
 * once.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class FundingSettledEventHandler(IViewManager viewManager, INotices notices) : VipPopupHandler<FundingSettledEvent>(viewManager)
{
    /// <summary>
    /// The callback's task lasts until the player closes the popup, because base.Open waits for
    /// that.
    /// </summary>
    protected override Task Open(FundingSettledEvent e) => notices.Show(NoticeKind.Purchase, static _ => Task.FromResult(true), _ => base.Open(e));

    protected override VipPopupViewModelBase CreateModel(FundingSettledEvent e) => ViewModelFactory.Create<FundingSettledViewModel>();
}
