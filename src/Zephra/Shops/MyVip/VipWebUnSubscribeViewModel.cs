/*
 * Asks the player to confirm a cancellation and shows when the membership ends. The positive
 * button keeps the membership and just closes the popup; the negative one publishes an
 * UnsubscribeEvent for the web platform, which UnsubscribeEventHandler answers with the
 * cancellation page.
 */
using Zephra.Assets;
using Zephra.Social;

namespace Zephra.Shops;

public sealed class VipWebUnSubscribeViewModel(ILocalizationManager texts, IEventBus eventBus) : VipPopupViewModelBase(texts, eventBus)
{
    protected override string HeaderKey => "ZEP_UNSUBSCRIBE_ARE_YOU_SURE_TITLE";

    public VipWebUnSubscribeViewModel WithContext(Membership membership)
    {
        DescribeDate("ZEP_UNSUBSCRIBE_ARE_YOU_SURE_TEXT", membership.LastTierExpiry.DateTime);
        TextButtonNegative = Texts.Translate("ZEP_VIP_UNSUBSCRIBE");
        TextButtonPositive = Texts.Translate("ZEP_STAY_VIP");
        return this;
    }

    public override void PositiveAction() => Close();

    public override void NegativeAction()
    {
        EventBus.Publish(new UnsubscribeEvent(PaymentPlatform.Web));
        Close();
    }
}
