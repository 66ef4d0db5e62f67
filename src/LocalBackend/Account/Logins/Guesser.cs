using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Identifies, as far as possible, who tries a password. A stranger's wrong passwords must not count against the player.</summary>
/// <param name="Name">Equal names count as the same person.</param>
/// <param name="IsKnown">Whether the login was opened from this machine before.</param>
internal sealed record Guesser(string Name, bool IsKnown)
{
    private const int MostMachines = 10;

    /// <param name="db">The database with the machines that are known.</param>
    /// <param name="login">The login that somebody tries to open.</param>
    /// <param name="machine">The machine's id, if the game has sent one.</param>
    /// <param name="address">The sender's network address. Several people behind one connection share it.</param>
    public static Guesser At(Transaction db, Login login, string? machine, string address) => machine is not null && IsKnownTo(db, login, machine)
        ? new Guesser("machine " + RandomToken.Hash(machine), IsKnown: true)
        : new Guesser(address, IsKnown: false);

    public static Guesser WhoIsSignedIn(string session) => new("session " + session, IsKnown: true);

    /// <summary>Remembers the machine after a correct password. Of many machines, only the most recently used are kept.</summary>
    public static void Remember(Transaction db, Login login, string? machine, DateTimeOffset now)
    {
        if (machine is null)
            return;

        db.Execute($"insert or replace into known_machines values ({login.Id}, {RandomToken.Hash(machine)}, {now})");
        db.Execute($"""
            delete from known_machines where login_id = {login.Id}
                and machine not in (select machine from known_machines where login_id = {login.Id} order by used desc limit {MostMachines})
            """);
    }

    private static bool IsKnownTo(Transaction db, Login login, string machine) =>
        db.Number($"select count(*) from known_machines where login_id = {login.Id} and machine = {RandomToken.Hash(machine)}") > 0;
}
