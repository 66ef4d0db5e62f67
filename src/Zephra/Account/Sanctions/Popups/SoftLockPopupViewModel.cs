/*
 * Shows a permanent lock's header and a single body text with the refund lock number.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class SoftLockPopupViewModel : SanctionPopupViewModel
{
    private const int RefundLockNumber = 42;

    public SoftLockPopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
        : base(localizationManager, eventBus, isLock: true)
    {
        Header = Texts.Translate("ZEP_LOCKED_FOREVER_TITLE");
        // The base constructor has already filled both bodies, so both must be overwritten here.
        Body1 = Texts.Translate("ZEP_LOGIN_REFUND_LOCKED_{0}", [RefundLockNumber]);
        Body2 = null;
    }
}
