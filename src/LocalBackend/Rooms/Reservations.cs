namespace LocalBackend.Rooms;

/// <summary>
/// Keeps places in a room for players until they arrive, but not longer than a minute. A player who has asked for a place twice may also
/// enter twice: the first entry may be one that he has given up for the second, but that was already on its way.
/// </summary>
/// <param name="places">The number of players who fit into the room.</param>
/// <param name="awaited">Which of a player's places keeps others out.</param>
internal sealed class Reservations(int places, AwaitedPlaces awaited)
{
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(1);

    private readonly List<Place> kept = [];

    private bool isClosed;

    /// <param name="profileId">The player who wants a place.</param>
    /// <param name="present">The players who have places. The list may contain this player.</param>
    /// <param name="now">The present time.</param>
    public bool TryTake(string profileId, IEnumerable<string> present, DateTimeOffset now)
    {
        ForgetOld(now);
        if (isClosed || !HasRoomFor(profileId, present))
            return false;

        var place = new Place(profileId, now + Life, hasLeft: false);
        awaited.Await(profileId, place);
        kept.Add(place);
        return true;
    }

    /// <summary>Keeps the place of a player who has just left, perhaps by losing the connection.</summary>
    public void Keep(string profileId, DateTimeOffset now, bool isOnPurpose) =>
        kept.Add(new Place(profileId, now + Life, hasLeft: true) { HasLeftOnPurpose = isOnPurpose });

    public void ForgetThoseWhoLeftOnPurpose() => kept.RemoveAll(place => place.HasLeftOnPurpose);

    public void Forget(string profileId) => kept.RemoveAll(place => place.ProfileId == profileId);

    /// <summary>Uses up one reservation of a player who enters, and also the place that was kept for him after he had left.</summary>
    /// <inheritdoc cref="TryTake"/>
    public bool Redeem(string profileId, IEnumerable<string> present, DateTimeOffset now)
    {
        ForgetOld(now);
        if (!kept.Exists(place => place.ProfileId == profileId) || !(Has(profileId, now) || HasRoomFor(profileId, present)))
            return false;

        kept.RemoveAll(place => place.ProfileId == profileId && place.HasLeft);
        if (kept.Find(place => place.ProfileId == profileId) is { } used)
            kept.Remove(used);
        awaited.Come(profileId);
        return true;
    }

    /// <summary>Whether a place is kept for the player that nobody else can take.</summary>
    public bool Has(string profileId, DateTimeOffset now)
    {
        ForgetOld(now);
        return kept.Exists(place => place.ProfileId == profileId && KeepsOthersOut(place));
    }

    /// <summary>Closes the room if nobody is in it and no place is kept. Returns whether it is closed; it never opens again.</summary>
    public bool TryClose(bool isEmpty, DateTimeOffset now)
    {
        ForgetOld(now);
        return isClosed |= isEmpty && kept.Count == 0;
    }

    public void Clear() => kept.Clear();

    private bool HasRoomFor(string profileId, IEnumerable<string> present) =>
        present.Union(kept.Where(KeepsOthersOut).Select(place => place.ProfileId)).Count(taker => taker != profileId) < places;

    private bool KeepsOthersOut(Place place) => place.HasLeft || awaited.IsAwaitedAt(place.ProfileId, place);

    private void ForgetOld(DateTimeOffset now) => kept.RemoveAll(place => place.End <= now);

    private sealed class Place(string profileId, DateTimeOffset end, bool hasLeft)
    {
        public string ProfileId => profileId;

        public DateTimeOffset End => end;

        public bool HasLeft => hasLeft;

        public bool HasLeftOnPurpose { get; init; }
    }
}
