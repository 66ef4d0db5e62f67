using LocalBackend.Account;

namespace LocalBackend.Rewards;

/// <summary>Gives players what each day brings, and lets what they have not claimed in time wait among their rewards.</summary>
internal sealed class Arrivals(Backend backend)
{
    /// <summary>To be called whenever a player shows that he is here.</summary>
    public void Note(IChange change, string profileId)
    {
        var (db, now) = (change.Db, backend.Clock.Now);
        if (Profiles.LastSeen(db, profileId) is { } lastSeen)
            SaveLeftovers(change, profileId, lastSeen);
        Profiles.RememberGame(db, profileId, backend.Settings.GameId, now);
        CalendarBook.CountDay(db, profileId, now);
        backend.Bonuses.ComeBack(change, profileId);
        if (!backend.Notifications.IsOnline(profileId))
            backend.SeasonCurrency.Begin(change, profileId);
    }

    /// <summary>Of the day, month and season in which he was last here, if they have ended, however the clock has moved.</summary>
    private void SaveLeftovers(IChange change, string profileId, DateTimeOffset lastSeen)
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
