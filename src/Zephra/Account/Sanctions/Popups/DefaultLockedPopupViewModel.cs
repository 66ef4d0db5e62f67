/*
 * Gives the shared sanction popup, created as a lock, a title that names no remaining time.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class DefaultLockedPopupViewModel : SanctionPopupViewModel
{
    public DefaultLockedPopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
        : base(localizationManager, eventBus, isLock: true) => Header = Texts.Translate("ZEP_LOCKED_FOREVER_TITLE");
}
