/*
 * Invites a member to subscribe and shows when his present VIP ends.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class VipAlreadyViewModel : VipNoticeViewModel
{
    public VipAlreadyViewModel(ILocalizationManager texts, IEventBus eventBus)
        : base(texts, eventBus, "ZEP_GET_SUBSCRIPTION") => DescribeExpiry();
}
