/*
 * Words the thanks for a purchase and warns that delivery may take a while; the inherited button
 * only closes it.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class FundingSettledViewModel : VipNoticeViewModel
{
    public FundingSettledViewModel(ILocalizationManager texts, IEventBus eventBus)
        : base(texts, eventBus, "OK") => TextBody1 = texts.Translate("ZEP_IT_MAY_TAKE_A_WHILE");

    protected override string HeaderKey => "ZEP_THANKS_FOR_PURCHASING";
}
