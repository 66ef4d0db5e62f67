using System.Collections;
using System.Globalization;
using Engine.Text;

namespace Vyx2.Quests.Seasons;

/// <summary>Shows the time until a date by the server's clock. The text is updated only when it changes.</summary>
public sealed class ServerTimeCountDown : Component
{
    private const double EmOfDigit = 0.7;

    private Routine? timer;
    private ITimeService? timeService;
    private string days = "";
    private string hours = "";
    private string minutes = "";
    private string seconds = "";

    /// <summary>
    /// Raised when the time is over, once for each call of <see cref="Initialize"/>. Not raised if the component is destroyed earlier.
    /// </summary>
    public event Action? OnTimerEnd;

    [Authored]
    private TextGraphic TimerText { get; set; } = null!;

    /// <param name="endDate">The end in UTC.</param>
    public void Initialize(DateTime endDate)
    {
        var texts = ServiceLocator.GetInstance<Zephra.Assets.ILocalizationManager>();
        (days, hours) = (texts.Translate("VYX2_COUNTER_DAYS"), texts.Translate("VYX2_COUNTER_HOURS"));
        (minutes, seconds) = (texts.Translate("VYX2_COUNTER_MINUTES"), texts.Translate("VYX2_COUNTER_SECONDS"));
        timeService = ServiceLocator.GetInstance<ITimeService>();
        timer?.Stop();

        // The owner hides the countdown at its end, but may initialise it again with a date that has already passed.
        if (timeService.GetServerTime() < endDate)
            timer = StartRoutine(Run(endDate));
        else
            Receivers.Tell(OnTimerEnd, receiver => receiver());
    }

    /// <summary>Formats the remaining time. Also returns the seconds until the text changes.</summary>
    internal (string Text, int Seconds) Describe(TimeSpan left) => left switch
    {
        { Days: >= 1 } => (Format($"{left.Days}{days} {left.Hours}{hours}"), left.Minutes * 60),
        { Hours: >= 1 } => (Format($"{left.Hours}{hours} {left.Minutes}{minutes}"), left.Seconds),
        { Minutes: >= 1 } => (Format($"{left.Minutes}{minutes} <mspace={EmOfDigit}em>{left.Seconds}{seconds}</mspace>"), 1),
        _ => (Format($"<mspace={EmOfDigit}em>{left.Seconds}{seconds}</mspace>"), 1),
    };

    protected override void OnRemoved() => timer?.Stop();

    private static string Format(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    private IEnumerator Run(DateTime endDate)
    {
        yield return null;
        while (endDate - timeService!.GetServerTime() is { TotalSeconds: > 0 } left)
        {
            TimerText.IsRich |= left < TimeSpan.FromHours(1);
            (TimerText.Text, var wait) = Describe(left);

            // Waits by the server's clock, because game time does not advance while the computer sleeps.
            var due = endDate - left + TimeSpan.FromSeconds(wait);
            yield return wait > 0 ? App.Loop.Until(() => timeService.GetServerTime() >= due) : null;
        }

        Receivers.Tell(OnTimerEnd, receiver => receiver());
    }
}
