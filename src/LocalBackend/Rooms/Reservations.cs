namespace LocalBackend.Rooms;

/// <summary>Places that are kept for players until they come or a minute has passed.</summary>
internal sealed class Reservations(int places)
{
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(1);

    private readonly Dictionary<string, DateTimeOffset> ends = [];

    /// <param name="profileId">Who wants a place.</param>
    /// <param name="present">Who has one, himself perhaps among them.</param>
    /// <param name="now">The time.</param>
    public bool TryTake(string profileId, IEnumerable<string> present, DateTimeOffset now)
    {
        ForgetOld(now);
        if (present.Union(ends.Keys).Count(taker => taker != profileId) >= places)
            return false;

        Keep(profileId, now);
        return true;
    }

    /// <summary>For a player who has just lost his place, and may want it back.</summary>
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
