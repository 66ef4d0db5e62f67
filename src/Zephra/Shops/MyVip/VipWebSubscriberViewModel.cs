/*
 * Fills the membership popup for a subscriber whose cancel button runs an action supplied by the
 * caller.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class VipWebSubscriberViewModel(ILocalizationManager texts, IEventBus eventBus) : VipPopupViewModelBase(texts, eventBus)
{
    private Action? unsubscribe;

    public VipWebSubscriberViewModel WithContext(Action unsubscribeAction, ISubscription subscription)
    {
        unsubscribe = unsubscribeAction;
        DescribeRenewal(subscription);
        TextButtonNegative = Texts.Translate("ZEP_VIP_UNSUBSCRIBE");
        return this;
    }

    /// <summary>
    /// Does nothing before WithContext has stored the action, and does not close the popup itself.
    /// </summary>
    public override void NegativeAction() => unsubscribe?.Invoke();
}
