namespace Zephra.Core;

public static class Wait
{
    /// <summary>Waits in real time, whatever the game's own time does.</summary>
    public static Task WaitFor(double seconds, CancellationToken token = default) =>
        seconds <= 0 ? Task.CompletedTask : App.Loop.RealSeconds(seconds, token);
}
