/*
 * Builds a data folder in three steps that depend on their order. A server whose clock is set back
 * signs the players up and furnishes them, then a script writes the time since then straight into
 * its database, and at last a server with the present time opens the result. The login names and
 * passwords are kept in a file beside the database, from which PlayersOf reads them for a later
 * run.
 */
using LocalBackend;
using LocalBackend.Tests;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Crowd;

/// <summary>The state of a backend whose players have come on 300 evenings and have made something on each.</summary>
public static class OldTown
{
    private const int Evenings = 300;
    private const int Level = 30;
    private const int ThingsOfEach = 600;
    private const string PlayersFile = "players.json";

    private static readonly TimeSpan Evening = TimeSpan.FromDays(1);

    /// <summary>
    /// Looked up beside the running program, so the seed content has to be copied to the output
    /// folder.
    /// </summary>
    private static string Seed => Path.Combine(AppContext.BaseDirectory, "content", "seed");

    /// <summary>One player has made 450 works of 0.4 MB.</summary>
    /// <param name="folder">The data folder for the backend.</param>
    public static Task MakeHome(string folder) => Make(folder, players: 1, works: 450, padding: 110_000);

    /// <summary>Fifty players have made 300 works each. These are small, because only their number matters there.</summary>
    /// <inheritdoc cref="MakeHome"/>
    public static Task MakeGroup(string folder) => Make(folder, players: 50, works: Evenings, padding: null);

    /// <summary>Those who have made the works, each with his login name and his password.</summary>
    public static IReadOnlyList<(string LoginName, string Password)> PlayersOf(string folder) =>
        [.. JObject.Parse(File.ReadAllText(Path.Combine(folder, PlayersFile))).Properties().Select(player => (player.Name, (string)player.Value!))];

    private static async Task Make(string folder, int players, int works, int? padding)
    {
        var options = new LocalBackendOptions { DataFolder = folder, Settings = BackendSettings.ForPlayers };
        // Minus 300 times one day puts the clock 300 days back, so the players sign up at the
        // start of their evenings. The block ends the server before PassYear opens the database.
        await using (var server = await LocalBackendServer.StartAsync(options with { ClockAhead = -Evenings * Evening }))
        {
            var residents = await Resident.SignUpMany(server.Address, players);
            Furnish(server.Control, residents);
            // Login names are the keys and keep the order of signing up, so whoever takes only
            // some of PlayersOf gets the first ones.
            File.WriteAllText(Path.Combine(folder, PlayersFile), new JObject(residents.Select(resident => new JProperty(resident.LoginName, resident.Password))).ToString());
        }

        PassYear(Path.Combine(folder, "backend.sqlite"), works, padding);

        // With the first call, residents show all that they have made meanwhile.
        await using var today = await LocalBackendServer.StartAsync(options);
        using var client = await PlayerClient.Connect(today);
        await client.Get("profileidentity", "/v1/profiles/names/availability?name=Anna&culture=en-GB");
    }

    /// <summary>
    /// Needs the running server's control, because levels, items and friendships are granted
    /// through it and not by the script.
    /// </summary>
    private static void Furnish(BackendControl control, Resident[] residents)
    {
        // Ordinal order makes the grants independent of the order in which the file system lists
        // the files.
        var things = Directory.GetFiles(Path.Combine(Seed, "items")).Order(StringComparer.Ordinal)
            .SelectMany(file => JArray.Parse(File.ReadAllText(file))).Select(thing => (string)thing["id"]!).ToArray();
        foreach (var (number, resident) in residents.Index())
        {
            control.RaiseTo(resident.ProfileId, Level);
            // The index wraps round when there are fewer than 600 things: with 250, the first 100
            // are granted three times and the others twice.
            for (var thing = 0; thing < ThingsOfEach; thing++)
                control.GrantItem(resident.ProfileId, things[thing % things.Length]);
            // Befriends only those with a lower number, so a pair is made once: number 3 gets 0, 1
            // and 2, and 50 players make 1,225 pairs.
            foreach (var friend in residents.Take(number))
                control.Befriend(resident.ProfileId, friend.ProfileId);
        }
    }

    private static void PassYear(string state, int works, int? padding)
    {
        using var script = new StreamReader(typeof(OldTown).Assembly.GetManifestResourceStream("Year.sql")!);
        // Without pooling, the file is let go as soon as the connection is disposed, before the
        // next server opens it.
        using var connection = new SqliteConnection($"Data Source={state};Pooling=False");
        connection.Open();
        // The script takes effect as a whole or not at all: if it throws, the transaction is
        // disposed without a commit and rolls back.
        using var transaction = connection.BeginTransaction();
        using var command = new SqliteCommand(script.ReadToEnd(), connection, transaction);
        command.Parameters.AddWithValue("@now", DateTimeOffset.UtcNow.ToUnixTimeMilliseconds());
        command.Parameters.AddWithValue("@evening", (long)Evening.TotalMilliseconds);
        command.Parameters.AddWithValue("@evenings", Evenings);
        command.Parameters.AddWithValue("@works", works);
        // A parameter cannot take a plain null here, so no padding is passed as the database's
        // NULL.
        command.Parameters.AddWithValue("@padding", (object?)padding ?? DBNull.Value);
        command.Parameters.AddWithValue("@quests", File.ReadAllText(Path.Combine(Seed, "quests.json")));
        // The files hold one season each and are joined with commas in brackets, so the script
        // gets a single JSON array.
        command.Parameters.AddWithValue("@seasons", $"[{string.Join(',', Directory.GetFiles(Path.Combine(Seed, "seasons")).Select(File.ReadAllText))}]");
        command.Parameters.AddWithValue("@calendar", File.ReadAllText(Path.Combine(Seed, "login-calendar.json")));
        command.ExecuteNonQuery();
        transaction.Commit();
    }
}
