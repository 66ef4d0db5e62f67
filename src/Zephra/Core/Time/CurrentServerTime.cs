using System.Globalization;

namespace Zephra.Core;

/// <summary>The backend's time: the last date that it sent, plus the real time since then.</summary>
public static class CurrentServerTime
{
    private static readonly StaticState<Mark> LastMark = new(() => new Mark(App.Clock.UtcNow, App.Clock.RealTime));

    public static DateTime UtcNow
    {
        get
        {
            var mark = LastMark.Value;
            return mark.ServerTime.AddSeconds(App.Clock.RealTime - mark.RealTime);
        }
    }

    public static DateTime LocalNow => UtcNow.ToLocalTime();

    /// <summary>Seconds of real time since the backend last sent its time.</summary>
    public static float TimeSinceUpdate() => (float)(App.Clock.RealTime - LastMark.Value.RealTime);

    /// <summary>Sets the time from the date in a response of the backend.</summary>
    public static void UpdateTime(string dateTimeString)
    {
        const DateTimeStyles ToUtc = DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal;
        if (DateTime.TryParse(dateTimeString, CultureInfo.InvariantCulture, ToUtc, out var time))
            LastMark.Value = new Mark(time, App.Clock.RealTime);
        else
            Report.Error("Failed to parse " + dateTimeString + " as DateTime");
    }

    private sealed record Mark(DateTime ServerTime, double RealTime);
}
