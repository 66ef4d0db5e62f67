/*
 * Tells a member without a subscription when his VIP ends, reading the date from the user session
 * during construction.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class VipAlreadyFromVipPackageViewModel : VipNoticeViewModel
{
    public VipAlreadyFromVipPackageViewModel(ILocalizationManager texts, IEventBus eventBus)
        : base(texts, eventBus, "ZEP_MY_VIP_OK_GO_TO_SHOP")
    {
        TextMainContentTitle = texts.Translate("ZEP_MY_VIP_NONSUBS_BODYTEXT");
        DescribeExpiry();
    }
}
