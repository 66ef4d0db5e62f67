using System.Numerics;
using Engine.Testing;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Seconds without a movement after which what has opened, loaded or been scrolled has come to rest.</summary>
    private const double Stillness = 0.1;

    /// <summary>Seconds after which a movement counts as one that goes on, as that of a film does.</summary>
    private const double LongestArrival = 2;

    /// <summary>Checks that the screen is whole once it has come to rest, and keeps a picture of it.</summary>
    public Player Shows(string picture)
    {
        SeesItComeToRest().SeesNothingCutOff().Picture(picture);
        return this;
    }

    private Player SeesItComeToRest()
    {
        var end = clock.Value + LongestArrival * town.Pace;
        var (before, since) = (Array.Empty<(Vector2, Vector4, string)>(), clock.Value);
        return Until(() =>
        {
            var (isLoading, now) = Ask(() => (Witness.IsLoading, Eye.Traits().ToArray()));
            if (isLoading || before.Length != now.Length || !before.Zip(now, IsSame).All(isSame => isSame))
                since = clock.Value;
            before = now;
            return clock.Value >= Math.Min(since + Stillness, end) ? null : "waits in vain for the screen to come to rest";
        });
    }

    private static bool IsSame((Vector2 Place, Vector4 Colour, string Words) one, (Vector2 Place, Vector4 Colour, string Words) other) =>
        Vector2.Distance(one.Place, other.Place) < 1f && Vector4.Distance(one.Colour, other.Colour) < 0.02f && one.Words == other.Words;
}
