using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend;

/// <summary>
/// A command with which the owner of a backend locks, mutes or frees a player, or helps him to a new password. It works even while the backend runs.
/// </summary>
/// <param name="Sanction">The new sanction; null lifts the present one.</param>
/// <param name="Name">The player's name. If several countries have that name, it begins with the country: "GB|Anna".</param>
/// <param name="Time">Duration of the sanction.</param>
/// <param name="IsForPassword">Whether the player only gets a link to a page on which he chooses a new password.</param>
internal sealed record HostOrder(string? Sanction, string Name, TimeSpan Time, bool IsForPassword = false)
{
    private const string LockForMinutes = "lockforminutes";
    private const string Muted = "muteforminutes";

    public static HostOrder Lock(string name) => new(Sanctions.Permanent, name, TimeSpan.FromDays(100 * 365));

    public static HostOrder Mute(string name) => new(Muted, name, TimeSpan.FromHours(1));

    public static HostOrder Free(string name) => new(Sanction: null, name, default);

    public static HostOrder Password(string name) => new(Sanction: null, name, default, IsForPassword: true);

    public HostOrder For(TimeSpan time) => this with { Time = time, Sanction = Sanction == Sanctions.Permanent ? LockForMinutes : Sanction };

    /// <summary>Carries out the command. The answer says what was done, or why nothing was.</summary>
    public bool TryCarryOut(LocalBackendOptions options, out string answer)
    {
        var path = Path.Combine(options.DataFolder!, LocalBackendServer.StateFile);
        if (!File.Exists(path))
        {
            answer = $"No backend has its state in {options.DataFolder}.";
            return false;
        }

        using var connection = new StateFile(path, new BackendClock(), keptCopies: 0).OpenAnother();
        using var change = connection.BeginTransaction();
        var db = new Transaction(connection, change);
        var found = db.All(
            $"select profiles.id, login_name, login_id from profiles join logins on logins.id = login_id where name = {Name} collate nocase or login_name = {Name}",
            row => (Id: row.GetString(0), Name: row.GetString(1), LoginId: row.GetString(2)));
        if (found is not [var player])
        {
            answer = found.Count == 0 ? $"Nobody is called {Name}." : $"Which one? {string.Join(", ", found.Select(one => one.Name))}";
            return false;
        }

        var now = DateTimeOffset.UtcNow;
        if (IsForPassword)
        {
            if (Logins.Find(db, player.LoginId)!.IsGuest)
            {
                answer = $"{player.Name} is a guest and has no password.";
                return false;
            }

            var token = new MailLink(player.LoginId, LinkKind.PasswordReset, Address: "").Issue(db, now);
            change.Commit();
            answer = $"{player.Name} can choose a new password within an hour, here: http://127.0.0.1:{options.Port}/{LinkPages.ServiceId}?token={token}";
            return true;
        }

        if (Sanction == Muted && Sanctions.IsLocked(db, player.Id, now))
        {
            answer = $"{player.Name} cannot play at all, and a mute would end that. Use --free first.";
            return false;
        }

        Sanctions.Lift(db, player.Id);
        if (Sanction is not null)
            Sanctions.Impose(db, player.Id, Sanction, now, Time);
        change.Commit();
        answer = Tell(player.Name);
        return true;
    }

    private string Tell(string name) => Sanction switch
    {
        null => $"{name} can play and write again.",
        Sanctions.Permanent => $"{name} cannot play any more.",
        LockForMinutes => $"{name} cannot play for {Time.TotalMinutes:0} min.",
        _ => $"Nobody hears or reads {name} for {Time.TotalMinutes:0} min.",
    };
}
