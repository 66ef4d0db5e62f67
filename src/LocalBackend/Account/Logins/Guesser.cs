using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Who tries a password, as far as that can be told: the wrong ones of a stranger must not count for the player.</summary>
/// <param name="Name">Those of one name are one.</param>
/// <param name="IsKnown">Whether the login was opened there before.</param>
internal sealed record Guesser(string Name, bool IsKnown)
{
    private const int MostMachines = 10;

    /// <param name="db">Knows the machines.</param>
    /// <param name="login">What he wants to open.</param>
    /// <param name="machine">The id that a game has sent, if any.</param>
    /// <param name="address">Where he calls from. All who sit behind one connection have the same.</param>
    public static Guesser At(Transaction db, Login login, string? machine, string address) => machine is not null && IsKnownTo(db, login, machine)
        ? new Guesser("machine " + RandomToken.Hash(machine), IsKnown: true)
        : new Guesser(address, IsKnown: false);

    public static Guesser WhoIsSignedIn(string session) => new("session " + session, IsKnown: true);

    /// <summary>After the right password. The machines that were not used for longest are forgotten.</summary>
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
