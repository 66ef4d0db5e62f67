using System.Security.Cryptography;
using System.Text;
using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend.Creations;

/// <summary>The entries in a competition. Some residents always take part, so that players have something to look at and to compete with.</summary>
internal static class CompetitionEntries
{
    /// <summary>All entries in a competition: first those of residents, then those of players, the oldest first.</summary>
    public static List<CompetitionEntry> Of(Transaction db, Competition competition, string? asker = null) =>
        [.. OfResidents(db, competition), .. OfPlayers(db, competition, asker)];

    /// <summary>
    /// The entries of players, the oldest first. Those that others cannot see are left out: of deleted accounts and locked players, without a
    /// parent's consent, and with somebody who has been blocked. Who asks finds his own entry all the same.
    /// </summary>
    public static List<CompetitionEntry> OfPlayers(Transaction db, Competition competition, string? asker = null) => db.All(
        $"""
        select creation_id, profile_id, entered from competition_entries
        where competition_id = {competition.Id}
            and (profile_id = {asker} or not exists (select 1 from hidden_creations where hidden_creations.id = creation_id))
        order by entered
        """,
        row => new CompetitionEntry(row.GetString(0), competition.Type, row.GetString(1), row.Time(2)));

    /// <summary>The id of the competition in which a creation of a player takes part.</summary>
    public static string? CompetitionOf(Transaction db, string creationId) => db.Text($"select competition_id from competition_entries where creation_id = {creationId}");

    /// <summary>Adds a player's entry. If the winners were already chosen, perhaps because a clock was ahead, they are chosen again later.</summary>
    public static void Add(Transaction db, Competition competition, Creation creation, DateTimeOffset now)
    {
        db.Execute($"insert into competition_entries values ({competition.Id}, {creation.Id}, {creation.Owner}, {now})");
        db.Execute($"delete from competition_placements where competition_id = {competition.Id}");
        db.Execute($"delete from competition_decisions where competition_id = {competition.Id}");
    }

    public static void Withdraw(Transaction db, string creationId) => db.Execute($"delete from competition_entries where creation_id = {creationId}");

    /// <summary>A number from 0 to below the limit that depends only on the text. It replaces chance where the result must stay the same.</summary>
    public static int Lot(string text, int limit) => (int)(BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(text))) % (uint)limit);

    /// <summary>
    /// The oldest suitable work of each resident, so that a new work changes nothing during the
    /// vote. Works are the same in all countries, so those of one country stand for all.
    /// </summary>
    private static IEnumerable<CompetitionEntry> OfResidents(Transaction db, Competition competition)
    {
        var works = db.All(
            $"""
            select residents.name, title, creations.id, owner, residents.culture from creations join residents on profile_id = owner
            where type = {competition.Type} and added <= {competition.End} and culture = (select residents.culture from residents join profiles on id = profile_id order by created, id limit 1)
            order by place
            """,
            row => (Name: row.GetString(0), Title: row.GetString(1), Id: row.GetString(2), Owner: row.GetString(3), Culture: row.GetString(4)));
        return works.Where(work => competition.Works.Any(suitable => suitable.Maker == work.Name && ResidentWorks.In(work.Culture, suitable.Title) == work.Title))
            .DistinctBy(work => work.Name).Select((work, i) => new CompetitionEntry(work.Id, competition.Type, work.Owner, competition.Start.AddHours(i + 1)));
    }
}
