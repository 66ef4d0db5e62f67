/*
 * Warns a VIP player that the remaining days are lost with the account. The constructor sets no
 * texts, so WithContext has to supply them; the positive button keeps the account, the negative
 * one publishes DeleteAccountEvent.
 */
using Zephra.Assets;
using Zephra.Shops;

namespace Zephra.Account;

public class DeleteAccountVipViewModel(ILocalizationManager texts, IEventBus eventBus) : VipPopupViewModelBase(texts, eventBus)
{
    protected override string HeaderKey => "ZEP_UNSUBSCRIBE_ARE_YOU_SURE_TITLE";

    /// <summary>
    /// Virtual, so that a subclass can add a disclaimer and leave the common texts to this method.
    /// </summary>
    public virtual DeleteAccountVipViewModel WithContext(int daysLeft)
    {
        TextBody1 = Texts.Translate("ZEP_VIP_LOST_ON_DELETION{0}", [daysLeft]);
        TextButtonNegative = Texts.Translate("ZEP_DELETE_ANYWAY");
        TextButtonPositive = Texts.Translate("ZEP_KEEP_ACCOUNT");
        return this;
    }

    public override void PositiveAction() => Close();

    public override void NegativeAction()
    {
        Close();
        EventBus.Publish(new DeleteAccountEvent());
    }
}
