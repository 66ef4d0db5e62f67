using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend;

/// <summary>A command that whoever runs a backend gives for one of its players. It works even while the backend runs.</summary>
/// <param name="Name">The player's name. If several countries have that name, it begins with the country: "GB|Anna".</param>
internal abstract record HostOrder(string Name)
{
    /// <summary>Carries out the command. The answer says what was done, or why nothing was.</summary>
    /// <param name="dataFolder">The data folder of the backend.</param>
    public (bool IsDone, string Answer) CarryOut(string dataFolder)
    {
        var path = Path.Combine(dataFolder, LocalBackendServer.StateFile);
        if (!File.Exists(path))
            return (false, $"No backend has its state in {dataFolder}.");

        using var knock = new FileStream(Knock(path), FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 1, FileOptions.DeleteOnClose);
        using var connection = new StateFile(path, new BackendClock(), keptCopies: 0).OpenAnother();
        using var change = connection.BeginTransaction();
        var db = new Transaction(new Commands(connection), change);
        var found = db.All(
            $"""
            select profiles.id, login_name, login_id, case
                when name = {Name} collate nocase or login_name = {Name} then 0
                when spelled({Name}) in (spelled(name), spelled(login_name)) then 1
                else 2 end as difference
            from profiles join logins on logins.id = login_id
            where spelled({Name}) in (spelled(name), spelled(login_name)) or look_of({Name}) in (look_of(name), look) order by difference
            """,
            row => (ProfileId: row.GetString(0), LoginName: row.GetString(1), LoginId: row.GetString(2), Difference: row.GetInt32(3)));

        // A name may have letters that nobody can type and that only look like those of the command.
        found.RemoveAll(one => one.Difference > found[0].Difference);
        if (found is not [var player])
            return (false, found.Count == 0 ? $"Nobody in the game is called {Name}. Use the name of the avatar." : $"Which one? {string.Join(", ", found.Select(one => one.LoginName))}");

        var result = Apply(db, Logins.Find(db, player.LoginId)!, player.ProfileId, dataFolder);
        if (result.IsDone)
            change.Commit();
        return result;
    }

    /// <summary>The file that asks a running backend to leave its state to a command for a moment.</summary>
    /// <param name="state">Path of the state.</param>
    internal static string Knock(string state) => state + ".order";

    protected abstract (bool IsDone, string Answer) Apply(Transaction db, Login login, string profileId, string dataFolder);
}
