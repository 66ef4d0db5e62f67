using Zephra.Account;
using Zephra.Assets;

namespace Zephra.Shops;

/// <summary>A short message about the membership, with a single button that closes it.</summary>
public abstract class VipNoticeViewModel : VipPopupViewModelBase
{
    protected VipNoticeViewModel(ILocalizationManager texts, IEventBus eventBus, string buttonKey)
        : base(texts, eventBus) => (ShowBackButton, TextButtonPositive) = (false, texts.Translate(buttonKey));

    public override void PositiveAction() => Close();

    protected void DescribeExpiry() => DescribeDate("ZEP_VIP_EXPIRES", DataModels.Get<UserSession>().Profile?.Membership?.LastTierExpiry.DateTime ?? default);
}
