namespace LocalBackend.Account;

/// <summary>
/// Closes the connections of locked players. The owner of a backend locks a player with a command, which runs in another program and so cannot
/// close them itself.
/// </summary>
internal sealed class LockedPlayers(Backend backend)
{
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    private long nextLook;

    /// <summary>May be called before every request, because it looks only once a second.</summary>
    public void SendAway()
    {
        var now = backend.Clock.Now;
        if (now.UtcTicks < Volatile.Read(ref nextLook))
            return;

        Volatile.Write(ref nextLook, (now + BetweenLooks).UtcTicks);
        backend.Database.Run(db => Sanctions.Locked(db, now)).ForEach(backend.Notifications.Expel);
    }
}
