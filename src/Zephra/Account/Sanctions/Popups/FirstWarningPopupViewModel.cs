/*
 * Gives the shared sanction popup a warning title and creates it with isLock false.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class FirstWarningPopupViewModel : SanctionPopupViewModel
{
    public FirstWarningPopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
        : base(localizationManager, eventBus, isLock: false) => Header = Texts.Translate("ZEP_WARNING_TITLE");
}
