using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend.Rewards;

/// <summary>Gives players the rewards of a new day. Rewards that were earned but not claimed in time are left for them to collect.</summary>
internal sealed class Arrivals(Backend backend)
{
    /// <summary>Called whenever a player has come or is still here.</summary>
    public void Note(IChange change, string profileId)
    {
        var (db, now) = (change.Db, backend.Clock.Now);
        backend.Collects.AddLeftovers(change, profileId, TakeLeftovers(db, profileId, now));
        Profiles.RememberGame(db, profileId, backend.Settings.GameId, now);
        CalendarBook.CountDay(db, profileId, now);
        backend.Bonuses.ComeBack(change, profileId);
        if (!backend.Notifications.IsOnline(profileId))
            backend.SeasonCurrency.Begin(change, profileId);
    }

    /// <summary>
    /// Called when a player asks what waits for him. Whoever plays past midnight then has the new day's rewards, and what he had not claimed by then.
    /// </summary>
    public void NoteNewDay(IChange change, string profileId)
    {
        if (Profiles.LastSeen(change.Db, profileId) < Period.Day(backend.Clock.Now).Start)
            Note(change, profileId);
    }

    /// <summary>
    /// Rewards of past days and of the calendar that the player has earned but not claimed. Each must be stored before the next is read: what a
    /// player gets depends on what already waits for him.
    /// </summary>
    public IEnumerable<Leftover> TakeLeftovers(Transaction db, string profileId, DateTimeOffset now) => Profiles.LastSeen(db, profileId) is { } lastSeen
        ? backend.Quests.TakeUnclaimed(db, profileId, lastSeen, now).Concat(backend.Calendar.TakeUnclaimed(db, profileId, now))
        : [];
}
