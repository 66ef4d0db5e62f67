namespace Zephra.Net;

/// <summary>
/// Connects the player anew after his machine has slept, since he may be in the game on another one by now. The answer also brings the
/// backend's time, which has stood still here unless the machine runs Windows.
/// </summary>
public static class Awakening
{
    /// <summary>The time that may pass between two frames.</summary>
    private static readonly TimeSpan LongestNap = TimeSpan.FromMinutes(1);

    public static async Task Follow()
    {
        var (last, passed) = (App.Clock.UtcNow, TimeSpan.Zero);
        while (true)
        {
            await App.Loop.Until(HasSlept);
            EventBus.Instance.Publish(new AwakenedEvent(passed));
            if (DataModels.Find<IPlayer>()?.IsLoggedIn() == true)
                EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));
        }

        bool HasSlept()
        {
            var now = App.Clock.UtcNow;
            (last, passed) = (now, now - last);
            return passed > LongestNap;
        }
    }
}
