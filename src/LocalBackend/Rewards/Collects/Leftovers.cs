namespace LocalBackend.Rewards;

/// <summary>Lets rewards that belong to a day, a month or a season wait among the others when that time has ended.</summary>
internal sealed class Leftovers(Backend backend)
{
    /// <summary>To be called whenever a player comes back, however the clock has moved.</summary>
    public void Save(IChange change, string profileId, DateTimeOffset lastSeen)
    {
        Leftover[] all = [.. backend.Quests.TakeUnclaimed(change.Db, profileId, lastSeen), .. backend.Calendar.TakeUnclaimed(change.Db, profileId)];
        foreach (var (type, amounts, items) in all)
        {
            if (SeasonCurrency.AfterSeason(amounts) is var worth && worth != default)
                backend.Collects.Add(change, profileId, new Collect(type, worth));
            backend.Collects.AddItems(change, profileId, type, items);
        }
    }
}
