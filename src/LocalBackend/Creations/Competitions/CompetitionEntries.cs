using System.Security.Cryptography;
using System.Text;
using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend.Creations;

/// <summary>Who takes part. Some residents always do, so that there is something to look at and to measure oneself against.</summary>
internal static class CompetitionEntries
{
    /// <summary>The oldest first.</summary>
    public static List<CompetitionEntry> Of(Transaction db, Competition competition) => [.. OfResidents(db, competition), .. OfPlayers(db, competition)];

    public static List<CompetitionEntry> OfPlayers(Transaction db, Competition competition) => db.All(
        $"select creation_id, profile_id, entered from competition_entries where competition_id = {competition.Id} order by entered",
        row => new CompetitionEntry(row.GetString(0), competition.Type, row.GetString(1), row.Time(2)));

    /// <summary>The id of the competition in which a creation of a player takes part.</summary>
    public static string? CompetitionOf(Transaction db, string creationId) => db.Text($"select competition_id from competition_entries where creation_id = {creationId}");

    /// <summary>While a clock ran ahead, winners may have been chosen without the new entry. They are chosen again when it is time.</summary>
    public static void Add(Transaction db, Competition competition, Creation creation, DateTimeOffset now)
    {
        db.Execute($"insert into competition_entries values ({competition.Id}, {creation.Id}, {creation.Owner}, {now})");
        db.Execute($"delete from competition_placements where competition_id = {competition.Id}");
        db.Execute($"delete from competition_decisions where competition_id = {competition.Id}");
    }

    public static void Withdraw(Transaction db, string creationId) => db.Execute($"delete from competition_entries where creation_id = {creationId}");

    /// <summary>A whole number below the limit that is the same at each call.</summary>
    public static int Lot(string text, int limit) => (int)(BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(text))) % (uint)limit);

    /// <summary>The oldest of each that suits, so that a new one changes nothing during the vote. Those of one country stand for all, whose works are the same.</summary>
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
