namespace Zephra.Net;

/// <summary>
/// Connects the player anew after his machine has slept, since he may be in the game on another one by now. The answer also brings the
/// backend's time, which has stood still here unless the machine runs Windows.
/// </summary>
public static class Awakening
{
    /// <summary>Seconds that may pass between two frames.</summary>
    private const double LongestNap = 60;

    public static async Task Follow()
    {
        var last = App.Clock.UtcNow;
        while (true)
        {
            await App.Loop.Until(HasSlept);
            if (DataModels.Find<IPlayer>()?.IsLoggedIn() == true)
                EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));
        }

        bool HasSlept()
        {
            var before = last;
            last = App.Clock.UtcNow;
            return (last - before).TotalSeconds > LongestNap;
        }
    }
}
