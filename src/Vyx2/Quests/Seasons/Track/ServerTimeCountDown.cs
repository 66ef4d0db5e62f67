using System.Collections;
using System.Globalization;
using Engine.Text;

namespace Vyx2.Quests.Seasons;

/// <summary>Shows the time that is left by the backend's clock. The text is made anew only when it can have changed.</summary>
public sealed class ServerTimeCountDown : Component
{
    private const double EmOfDigit = 0.7;

    private Routine? timer;
    private ITimeService? timeService;
    private string days = "";
    private string hours = "";
    private string minutes = "";
    private string seconds = "";

    /// <summary>Raised once for each time that it was given, and never for a component that has gone before.</summary>
    public event Action? OnTimerEnd;

    [Authored]
    private TextGraphic TimerText { get; set; } = null!;

    /// <param name="endDate">In UTC.</param>
    public void Initialize(DateTime endDate)
    {
        var texts = ServiceLocator.GetInstance<Zephra.Assets.ILocalizationManager>();
        (days, hours) = (texts.Translate("VYX2_COUNTER_DAYS"), texts.Translate("VYX2_COUNTER_HOURS"));
        (minutes, seconds) = (texts.Translate("VYX2_COUNTER_MINUTES"), texts.Translate("VYX2_COUNTER_SECONDS"));
        timeService = ServiceLocator.GetInstance<ITimeService>();
        timer?.Stop();

        // Its owner hides it at the end, and may get another model after that.
        if (timeService.GetServerTime() < endDate)
            timer = StartRoutine(Run(endDate));
        else
            Receivers.Tell(OnTimerEnd, receiver => receiver());
    }

    /// <summary>The text for a time, and the seconds for which it holds.</summary>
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

            // Game time stands still while the machine sleeps.
            var due = endDate - left + TimeSpan.FromSeconds(wait);
            yield return wait > 0 ? App.Loop.Until(() => timeService.GetServerTime() >= due) : null;
        }

        Receivers.Tell(OnTimerEnd, receiver => receiver());
    }
}
