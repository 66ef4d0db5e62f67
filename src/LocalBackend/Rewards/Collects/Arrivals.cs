using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend.Rewards;

/// <summary>Gives players what each day brings, and lets what they have not claimed in time wait among their rewards.</summary>
internal sealed class Arrivals(Backend backend)
{
    /// <summary>To be called whenever a player shows that he is here.</summary>
    public void Note(IChange change, string profileId)
    {
        var (db, now) = (change.Db, backend.Clock.Now);
        foreach (var (type, amounts, items) in TakeLeftovers(db, profileId, now))
        {
            if (amounts != default)
                backend.Collects.Add(change, profileId, new Collect(type, amounts));
            backend.Collects.AddItems(change, profileId, type, items);
        }

        Profiles.RememberGame(db, profileId, backend.Settings.GameId, now);
        CalendarBook.CountDay(db, profileId, now);
        backend.Bonuses.ComeBack(change, profileId);
        if (!backend.Notifications.IsOnline(profileId))
            backend.SeasonCurrency.Begin(change, profileId);
    }

    /// <summary>What he had earned and not claimed in the days, months and seasons since he was last here, if they have ended, however the clock has moved.</summary>
    public IReadOnlyList<Leftover> TakeLeftovers(Transaction db, string profileId, DateTimeOffset now) => Profiles.LastSeen(db, profileId) is { } lastSeen
        ? [.. backend.Quests.TakeUnclaimed(db, profileId, lastSeen, now).Concat(backend.Calendar.TakeUnclaimed(db, profileId, now)).Select(left => left with { Amounts = SeasonCurrency.AfterSeason(left.Amounts) })]
        : [];
}
