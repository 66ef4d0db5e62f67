/*
 * Shows how long a lock still lasts; WithContext sets the time and the title.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class LockForMinutesPopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
    : SanctionPopupViewModel(localizationManager, eventBus, isLock: true)
{
    public const float MINUTES_PER_DAY = 1440f;

    private const float MinutesPerHour = 60;

    public int MinutesRemaining { get; private set; }

    public LockForMinutesPopupViewModel WithContext(int minutesRemaining)
    {
        MinutesRemaining = minutesRemaining;
        // Hours start at 120 minutes, so 90 stays "90 minutes" and 120 becomes "2 hours".
        Header = minutesRemaining switch
        {
            >= (int)MINUTES_PER_DAY => Title("ZEP_LOCKED_{0}_DAYS_TITLE", MINUTES_PER_DAY),
            >= 2 * (int)MinutesPerHour => Title("ZEP_LOCKED_{0}_HOURS_TITLE", MinutesPerHour),
            _ => Title("ZEP_LOCKED_{0}_MINUTES_TITLE", 1),
        };
        return this;

        // Rounds up, so 1500 minutes are 2 days; zero or less is shown as 1.
        string Title(string key, float unit) => Texts.Translate(key, [Math.Max(1, (int)MathF.Ceiling(minutesRemaining / unit))]);
    }
}
