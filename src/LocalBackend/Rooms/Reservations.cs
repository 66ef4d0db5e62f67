namespace LocalBackend.Rooms;

/// <summary>
/// Keeps places in a room for players until they arrive, but not longer than a minute. A player who has asked for a place twice may also
/// enter twice: the first entry may be one that he has given up for the second, but that was already on its way.
/// </summary>
internal sealed class Reservations(int places)
{
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(1);

    private readonly List<(string ProfileId, DateTimeOffset End, bool HasLeft)> kept = [];

    private bool isClosed;

    /// <param name="profileId">The player who wants a place.</param>
    /// <param name="present">The players who have places. The list may contain this player.</param>
    /// <param name="now">The present time.</param>
    public bool TryTake(string profileId, IEnumerable<string> present, DateTimeOffset now)
    {
        ForgetOld(now);
        if (isClosed || present.Union(kept.Select(place => place.ProfileId)).Count(taker => taker != profileId) >= places)
            return false;

        kept.Add((profileId, now + Life, HasLeft: false));
        return true;
    }

    /// <summary>Keeps the place of a player who has just left, perhaps by losing the connection.</summary>
    public void Keep(string profileId, DateTimeOffset now) => kept.Add((profileId, now + Life, HasLeft: true));

    public void Forget(string profileId) => kept.RemoveAll(place => place.ProfileId == profileId);

    /// <summary>Uses up one reservation of a player who enters, and also the place that was kept for him after he had left.</summary>
    public bool Redeem(string profileId, DateTimeOffset now)
    {
        ForgetOld(now);
        var wasKept = kept.RemoveAll(place => place.ProfileId == profileId && place.HasLeft) > 0;
        return kept.Remove(kept.Find(place => place.ProfileId == profileId)) || wasKept;
    }

    public bool Has(string profileId, DateTimeOffset now)
    {
        ForgetOld(now);
        return kept.Exists(place => place.ProfileId == profileId);
    }

    /// <summary>Closes the room if nobody is in it and no place is kept. Returns whether it is closed; it never opens again.</summary>
    public bool TryClose(bool isEmpty, DateTimeOffset now)
    {
        ForgetOld(now);
        return isClosed |= isEmpty && kept.Count == 0;
    }

    public void Clear() => kept.Clear();

    private void ForgetOld(DateTimeOffset now) => kept.RemoveAll(place => place.End <= now);
}
