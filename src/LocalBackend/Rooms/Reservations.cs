namespace LocalBackend.Rooms;

/// <summary>Keeps places for players until they arrive, but not longer than a minute.</summary>
internal sealed class Reservations(int places)
{
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(1);

    private readonly Dictionary<string, DateTimeOffset> ends = [];

    /// <param name="profileId">The player who wants a place.</param>
    /// <param name="present">The players who have places. The list may contain this player.</param>
    /// <param name="now">The present time.</param>
    public bool TryTake(string profileId, IEnumerable<string> present, DateTimeOffset now)
    {
        ForgetOld(now);
        if (present.Union(ends.Keys).Count(taker => taker != profileId) >= places)
            return false;

        Keep(profileId, now);
        return true;
    }

    /// <summary>Keeps the place of a player who has just left, perhaps by losing the connection.</summary>
    public void Keep(string profileId, DateTimeOffset now) => ends[profileId] = now + Life;

    public void Forget(string profileId) => ends.Remove(profileId);

    public bool Redeem(string profileId, DateTimeOffset now)
    {
        ForgetOld(now);
        return ends.Remove(profileId);
    }

    public bool Has(string profileId, DateTimeOffset now)
    {
        ForgetOld(now);
        return ends.ContainsKey(profileId);
    }

    public bool Any(DateTimeOffset now)
    {
        ForgetOld(now);
        return ends.Count > 0;
    }

    public void Clear() => ends.Clear();

    private void ForgetOld(DateTimeOffset now)
    {
        foreach (var (profileId, end) in ends)
        {
            if (end <= now)
                ends.Remove(profileId);
        }
    }
}
