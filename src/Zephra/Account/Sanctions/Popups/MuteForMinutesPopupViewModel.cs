/*
 * Fills the popup for a mute; WithContext must be called after construction, because only there
 * are the minutes and the header that shows them set.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class MuteForMinutesPopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
    : SanctionPopupViewModel(localizationManager, eventBus, isLock: false)
{
    public int MinutesRemaining { get; private set; }

    public MuteForMinutesPopupViewModel WithContext(int minutesRemaining)
    {
        MinutesRemaining = minutesRemaining;
        Header = Texts.Translate("ZEP_MUTED_{0}_TITLE", [minutesRemaining]);
        return this;
    }
}
