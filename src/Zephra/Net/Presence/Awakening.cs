namespace Zephra.Net;

/// <summary>
/// Connects the player anew after his machine has slept. The answer also brings the backend's time, which has stood still here: a sleep
/// counts as real time on Windows only.
/// </summary>
public static class Awakening
{
    /// <summary>Seconds that may be missing in the real time between two frames.</summary>
    private const double LongestNap = 60;

    public static async Task Follow()
    {
        var missing = MissingTime();
        while (true)
        {
            await App.Loop.Until(HasSlept);
            if (DataModels.Find<IPlayer>()?.IsLoggedIn() == true)
                EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));
        }

        bool HasSlept()
        {
            var before = missing;
            missing = MissingTime();
            return missing - before > LongestNap;
        }
    }

    /// <summary>Seconds by which this machine's date is ahead of the real time. The number itself means nothing; what it grows by was slept.</summary>
    private static double MissingTime() => (App.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds - App.Clock.RealTime;
}
