using Microsoft.Data.Sqlite;
using Zephra.Core;

namespace LocalBackend.Core;

/// <summary>Updates the tables of a database. Each script in the folder Schema runs once, in alphabetical order.</summary>
internal static class SchemaScripts
{
    public static void Configure(SqliteConnection connection, BackendClock clock)
    {
        // SQLite does not empty the journal by itself, because the class Journal does that. It
        // shortens the file afterwards, so the file's size shows how much is new. What is deleted
        // would stay readable in the file until something else takes its place.
        Execute(connection, "pragma journal_mode = wal; pragma synchronous = normal; pragma wal_autocheckpoint = 0; pragma journal_size_limit = 0; pragma secure_delete = on;");
        connection.CreateFunction<string, string>("look_of", NameLook.Of, isDeterministic: true);
        connection.CreateFunction<string, string>("spelled", NameSpelling.Of, isDeterministic: true);
        connection.CreateFunction("now", () => clock.Now.ToUnixTimeMilliseconds());
    }

    public static void Apply(SqliteConnection connection)
    {
        using var transaction = connection.BeginTransaction();
        Execute(connection, "create table if not exists schema_scripts (name text primary key) without rowid");

        var assembly = typeof(SchemaScripts).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.EndsWith(".sql", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            if (!TryMark(connection, name))
                continue;

            using var script = new StreamReader(assembly.GetManifestResourceStream(name)!);
            Execute(connection, script.ReadToEnd());
        }

        transaction.Commit();
    }

    private static bool TryMark(SqliteConnection connection, string name)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "insert or ignore into schema_scripts values (@name)";
        command.Parameters.AddWithValue("@name", name);
        return command.ExecuteNonQuery() == 1;
    }

    private static void Execute(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
