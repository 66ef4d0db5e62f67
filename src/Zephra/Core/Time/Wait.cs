namespace Zephra.Core;

public static class Wait
{
    /// <summary>Waits in real time, which goes on even if the game's time is paused.</summary>
    public static Task WaitFor(double seconds, CancellationToken token = default) =>
        seconds <= 0 ? Task.CompletedTask : App.Loop.RealSeconds(seconds, token);
}
