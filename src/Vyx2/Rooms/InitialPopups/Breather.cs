using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>The time that a player has to himself after a popup that he has not asked for.</summary>
internal static class Breather
{
    /// <summary>Seconds in which nothing else must have been before the player's eyes.</summary>
    private const double Quiet = 12;

    private static readonly StaticState<Times> Shared = new(() => new Times());

    /// <summary>Whether a popup waits for the player to have had his time.</summary>
    public static bool IsGoingOn => Shared.Value.Waiting > 0;

    public static void Begin() => Shared.Value.End = App.Clock.Time + UnaskedPopups.Pause;

    /// <summary>Comes back when he is not busy with anything else either. Says whether there was anything to wait for.</summary>
    public static async Task<bool> End(CancellationToken token)
    {
        var times = Shared.Value;
        if (App.Clock.Time >= times.End)
            return false;

        times.Waiting++;
        try
        {
            while (App.Clock.Time < times.End)
            {
                await App.Loop.Until(() => App.Clock.Time >= times.End, token);
                await CalmMoment(token, Quiet);
            }

            return true;
        }
        finally
        {
            times.Waiting--;
        }
    }

    /// <summary>Comes back when the player has had nothing else before his eyes for so many seconds and is not on his way either.</summary>
    public static async Task CalmMoment(CancellationToken token, double seconds)
    {
        await QuietMoment.Come(token, seconds);
        while (IsPlayerBusy())
        {
            // After what he was on his way to, such as a talk, he has to find his calm again.
            if (!await QuietMoment.Come(token))
                await QuietMoment.Come(token, seconds);
        }
    }

    /// <summary>On his way to something, he would not get it; and what he drags would slip from his hand.</summary>
    private static bool IsPlayerBusy() => App.Input.IsAnyButtonDown || CurrentMultiplayerChatRoom.Value?.GetMyAvatarController() is { IsWalking: true };

    private sealed class Times
    {
        public double End { get; set; }

        public int Waiting { get; set; }
    }
}
