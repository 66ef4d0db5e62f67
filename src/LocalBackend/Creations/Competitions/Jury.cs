using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Chooses the winners of competitions some time after their end. If nobody plays at that time, this is done later.</summary>
internal sealed class Jury(Backend backend, CompetitionCalendar calendar)
{
    public const string Reward = "Competition";

    private const int Places = 3;

    /// <summary>Number of days on which somebody must have played before a competition for the vote to count.</summary>
    private const int DaysOfAVoter = 2;

    private readonly JObject[] rewards = [.. (backend.Content.Json("seed/competitions.json", new JObject())["rewards"] ?? new JArray()).Cast<JObject>()];
    private long nextSweep;

    public IEnumerable<(int Place, Amounts Amounts)> Rewards => rewards.Select(reward => ((int)reward["place"]!, Amounts.From(reward)));

    /// <summary>Chooses winners that are due. It may be called before every request, because it looks only once a minute.</summary>
    public void DecideDue()
    {
        var now = backend.Clock.Now;
        if (now.UtcTicks < Volatile.Read(ref nextSweep))
            return;

        Volatile.Write(ref nextSweep, now.AddMinutes(1).UtcTicks);
        Change.Run(backend, change =>
        {
            // Residents can win, too, but they move in only with the first player.
            if (change.Db.Number($"select count(*) from profiles") == 0)
                return;

            foreach (var competition in Due(change.Db, now))
            {
                if (change.Db.Execute($"insert or ignore into competition_decisions values ({competition.Id})") > 0)
                    Decide(change, competition);
            }

            ReleaseEntries(change.Db, now);
        });
    }

    /// <summary>Removes the entries in competitions that are decided and in no list any more, or that no longer exist. Otherwise the creations would stay locked.</summary>
    private void ReleaseEntries(Transaction db, DateTimeOffset now)
    {
        var listed = calendar.At(now).Select(competition => competition.Id).ToHashSet();
        foreach (var id in CompetitionsWithPlayers(db).Where(id => calendar.HasLost(id) || (!listed.Contains(id) && IsDecided(db, id))))
            db.Execute($"delete from competition_entries where competition_id = {id}");
    }

    private static bool IsDecided(Transaction db, string id) => db.Number($"select count(*) from competition_decisions where competition_id = {id}") > 0;

    private static List<string> CompetitionsWithPlayers(Transaction db) => db.All($"select distinct competition_id from competition_entries", row => row.GetString(0));

    /// <summary>
    /// Competitions whose winners can be chosen: recent ones, and older ones with entries by players who were away for a long time.
    /// </summary>
    private IEnumerable<Competition> Due(Transaction db, DateTimeOffset now) =>
        CompetitionsWithPlayers(db).Select(calendar.Find).OfType<Competition>()
            .Concat(calendar.At(now)).Where(competition => now >= competition.Decision).DistinctBy(competition => competition.Id);

    /// <summary>
    /// Chooses the winners by the number of hearts from others; the older entry wins a tie. Anybody can open any number
    /// of accounts, so only the hearts of players count who have registered and had played before the competition began.
    /// </summary>
    private void Decide(IChange change, Competition competition)
    {
        var db = change.Db;
        foreach (var entry in CompetitionEntries.OfPlayers(db, competition))
            LetResidentsVote(db, entry, competition.End);

        var ranked = CompetitionEntries.Of(db, competition)
            .OrderByDescending(entry => HeartsOf(db, entry, competition.Start)).ThenBy(entry => entry.Entered).ToList();
        for (var i = 0; i < ranked.Count; i++)
        {
            if (i < Places)
                db.Execute($"insert into competition_placements values ({competition.Id}, {i + 1}, {ranked[i].CreationId}, {ranked[i].Owner}, {competition.Decision})");
            if (Rewards.FirstOrDefault(reward => reward.Place >= i + 1) is { Place: > 0, Amounts: var amounts } && !Residents.Includes(db, ranked[i].Owner))
                Award(change, competition, i + 1, ranked[i], amounts);
        }
    }

    private static int HeartsOf(Transaction db, CompetitionEntry entry, DateTimeOffset start) => db.All(
        $"""
        select profile_id from reactions join profiles on profiles.id = profile_id join logins on logins.id = login_id
        where creation_id = {entry.CreationId} and profile_id <> {entry.Owner} and not is_guest
        """,
        row => row.GetString(0)).Count(voter => Residents.Includes(db, voter) || CalendarBook.DaysBefore(db, voter, start) >= DaysOfAVoter);

    /// <summary>
    /// Adds hearts from residents, for players who are alone in the town. How many an entry has in the end does not depend on how many residents have
    /// visited it before: they are counted first, and no entry gets fewer hearts than visits can leave.
    /// </summary>
    private static void LetResidentsVote(Transaction db, CompetitionEntry entry, DateTimeOffset time)
    {
        var voters = db.All(
            $"""
            select profile_id from residents where culture = (select culture from profiles where id = {entry.Owner})
            order by profile_id in (select profile_id from reactions where creation_id = {entry.CreationId}) desc, profile_id
            """,
            row => row.GetString(0));
        var most = Math.Max(voters.Count, ResidentVisits.MostToAWork);
        foreach (var voter in voters.Take(ResidentVisits.MostToAWork + CompetitionEntries.Lot(entry.CreationId, most - ResidentVisits.MostToAWork + 1)))
            db.Execute($"insert or ignore into reactions values ({entry.CreationId}, {voter}, {"loveit"}, {time})");
    }

    /// <summary>
    /// Leaves a prize for the player to collect. The second message pays nothing, but makes the client of a player who
    /// is online show the prize. No player gets two prizes for one competition, even if its winners are chosen again.
    /// </summary>
    private void Award(IChange change, Competition competition, int place, CompetitionEntry entry, Amounts amounts)
    {
        if (!backend.Grants.IsFirst(change, entry.Owner, Reward, competition.Id))
            return;

        backend.Collects.Add(change, entry.Owner, new Collect(Reward, amounts, ContentId: entry.CreationId, SubType: $"{competition.Id}/{place}"));
        backend.Grants.Pay(change, entry.Owner, Reward, default);
    }
}
