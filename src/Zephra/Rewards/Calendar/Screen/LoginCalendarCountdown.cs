/*
 * Counts down to an end time by the server's clock. Initialize has to set the end and the
 * translated format before TimerEnabled starts the Count routine; switching TimerEnabled off stops
 * it.
 */
using System.Collections;
using System.Globalization;
using Engine.Text;

namespace Zephra.Rewards;

/// <summary>Shows the time until the month ends.</summary>
public sealed class LoginCalendarCountdown : Component
{
    private const string FixedWidth = "<mspace=0.7em>{0}</mspace>";

    private DateTimeOffset endTime;
    private string format = "";
    private Routine? timer;

    [NotAuthored]
    public bool TimerEnabled
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            timer?.Stop();
            timer = value ? StartRoutine(Count()) : null;
        }
    }

    [Authored]
    private TextGraphic TimerText { get; set; } = null!;

    /// <summary>
    /// Takes only the ticks and an offset of zero, so the server time is read as UTC whatever its
    /// DateTime kind is.
    /// </summary>
    private TimeSpan Remaining => endTime - new DateTimeOffset(ServiceLocator.GetInstance<ITimeService>().GetServerTime().Ticks, TimeSpan.Zero);

    public void Initialize(DateTimeOffset end)
    {
        endTime = end;
        format = Managers.LocalizationManager.Translate("VYX2_COUNTDOWN_DAY_HOUR_MINUTE_SECOND");
    }

    private static string Steady(int number) => string.Format(CultureInfo.InvariantCulture, FixedWidth, number);

    private IEnumerator Count()
    {
        // Without rich text the mspace tags from Steady would appear as characters.
        TimerText.IsRich = true;
        // Ends once the time is past, leaving the last text; an end already past writes none. With
        // 12.345 seconds left the wait is 0.346, so the next pass sees about 11.999.
        for (var left = Remaining; left >= TimeSpan.Zero; left = Remaining)
        {
            TimerText.Text = string.Format(CultureInfo.InvariantCulture, format, left.Days, left.Hours, Steady(left.Minutes), Steady(left.Seconds));

            // Waits until just after the next whole second, so that no second is skipped.
            yield return App.Loop.RealSeconds((left.Milliseconds + 1) / 1000.0, Lifetime);
        }
    }
}
