using Zephra.Assets;

namespace Zephra.Account;

public sealed class LockForMinutesPopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
    : SanctionPopupViewModel(localizationManager, eventBus, isLock: true)
{
    public const float MINUTES_PER_DAY = 1440f;

    public int MinutesRemaining { get; private set; }

    public LockForMinutesPopupViewModel WithContext(int minutesRemaining)
    {
        MinutesRemaining = minutesRemaining;
        Header = Texts.Translate("ZEP_LOCKED_{0}_DAYS_TITLE", [Math.Max(1, (int)MathF.Ceiling(minutesRemaining / MINUTES_PER_DAY))]);
        return this;
    }
}
