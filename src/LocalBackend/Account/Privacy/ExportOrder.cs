using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>
/// Writes down what is kept of a player, for himself or his parents: what he has, did and wrote. What others wrote to him or reported of him is theirs.
/// </summary>
internal sealed partial record ExportOrder(string Name) : HostOrder(Name)
{
    /// <summary>Columns that name the player to whom a row belongs.</summary>
    private static readonly string[] Owners = ["id", "login_id", "profile_id", "owner", "author", "sender", "giver_id", "reporter", "blocker"];

    protected override (bool IsDone, string Answer) Apply(Transaction db, Login login, string profileId, string dataFolder)
    {
        var folder = Path.Combine(dataFolder, "exports", login.LoginName.Replace('|', ' '));
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        folder = OwnersFolder.Create(folder);

        WriteRows(db, login, profileId, Path.Combine(folder, "all.html"));
        WriteWorks(db, profileId, folder);
        return (true, $"What is kept of {login.LoginName} lies in {folder}. Begin with all.html, and delete the folder once you have handed it over.");
    }

    [GeneratedRegex("[0-9a-f]{32,}")]
    private static partial Regex Id();

    /// <summary>Writes all rows that belong to the player, but for secrets and the addresses of those who have guessed his password.</summary>
    private static void WriteRows(Transaction db, Login login, string profileId, string path)
    {
        var names = NamesOfIds(db, profileId);
        var tables = db.All(
                $"""
                select tables.name, columns.name from sqlite_schema as tables join pragma_table_info(tables.name) as columns
                where tables.type = 'table' order by tables.rowid
                """,
                row => (Table: row.GetString(0), Column: row.GetString(1)))
            .GroupBy(entry => entry.Table, entry => entry.Column)
            .Where(columns => columns.Key != "failed_sign_ins" && columns.Intersect(Owners).Any() && !columns.Contains("hash"));
        var sections =
            from columns in tables
            let lines = Read(columns.Key, columns.Intersect(Owners)).FindAll(line => line.Length > 0)
            where lines.Count > 0
            select Html.Of($"<details><summary>{columns.Key.Replace('_', ' ')} ({lines.Count})</summary>{Html.List(lines)}</details>");
        File.WriteAllText(path, Html.Document(login.LoginName, Html.Join(sections)));

        List<string> Read(string table, IEnumerable<string> owners) => db.All(
            FormattableStringFactory.Create($"select * from {table} where {string.Join(" or ", owners.Select(column => column + " in ({0}, {1})"))}", login.Id, profileId),
            row => string.Join(
                " · ",
                from index in Enumerable.Range(0, row.FieldCount)
                let column = row.GetName(index)
                where !column.EndsWith("hash", StringComparison.Ordinal)
                let value = Describe(table, column, row.GetValue(index), names)
                where value.Length > 0
                select $"{column.Replace("_id", "", StringComparison.Ordinal).Replace('_', ' ')}: {value}"));
    }

    /// <summary>What to write in place of an id: the name of a player, the title of a work, or with whom a conversation is.</summary>
    private static Dictionary<string, string> NamesOfIds(Transaction db, string profileId) => db.All(
        $"""
        select id, name from profiles where id <> {profileId}
        union all select id, coalesce(title, type) from creations where owner = {profileId} or privacy_status <> 'Private'
        union all select conversations.id, name from conversations join profiles on profiles.id in (one, other) and profiles.id <> {profileId} where {profileId} in (one, other)
        """,
        row => (Id: row.GetString(0), Name: row.GetString(1))).ToDictionary(entry => entry.Id, entry => entry.Name);

    private static string Describe(string table, string column, object value, Dictionary<string, string> names) => (column, value) switch
    {
        ("day", long and > 0 and var day) => DateTime.UnixEpoch.AddDays(day).ToString("d MMMM yyyy", CultureInfo.InvariantCulture),
        (_, long and > 100_000_000_000 and var time) => DateTimeOffset.FromUnixTimeMilliseconds(time).LocalDateTime.ToString("d MMMM yyyy HH:mm", CultureInfo.InvariantCulture),
        (_, long number) => number.ToString(CultureInfo.InvariantCulture),
        ("text", string text) when table == "messages" => (string)StoredJson.Read(text)[nameof(CheckedText.Written)]!,
        (_, string text) => Id().Replace(text, id => names.GetValueOrDefault(id.Value, "")),
        _ => "",
    };

    private static void WriteWorks(Transaction db, string profileId, string folder) => db.All(
        $"select creations.type, place, position, extension, data from resources join creations on creations.id = creation_id where owner = {profileId}",
        row =>
        {
            // Only pictures keep their ending, since a player's game has chosen it and a click on the file must be harmless.
            var ending = row.GetString(3) is "png" or "jpg" ? row.GetString(3) : "data";
            var name = string.Create(CultureInfo.InvariantCulture, $"{row.GetString(0)} {row.GetInt64(1)}-{row.GetInt64(2)}.{ending}");
            File.WriteAllBytes(Path.Combine(folder, name), row.GetFieldValue<byte[]>(4));
            return name;
        });
}
