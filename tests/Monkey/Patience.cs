using Plays;

namespace Monkey;

internal static class Patience
{
    /// <summary>A broken connection has to come back first.</summary>
    private static readonly TimeSpan LongestDelay = TimeSpan.FromMinutes(2);

    /// <returns>A complaint that does not go away by itself, or none.</returns>
    public static string? Persists(this Player player, Func<string?> find)
    {
        var end = player.TimePlayed + LongestDelay;
        while (find() is { } complaint)
        {
            if (player.TimePlayed > end)
                return complaint;
            player.Waits(0.5);
        }

        return null;
    }
}
