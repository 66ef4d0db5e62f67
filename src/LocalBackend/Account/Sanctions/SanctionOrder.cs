/*
 * Carries out an order to lock, mute or free a player. Lock, Mute and Free create it with a
 * default time, which For can replace. Apply then writes it through Sanctions and answers with a
 * sentence from Tell.
 */
using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Locks, mutes or frees a player.</summary>
/// <param name="Sanction">The new sanction; null lifts the present one.</param>
/// <param name="Time">Duration of the sanction.</param>
internal sealed record SanctionOrder(string? Sanction, string Name, TimeSpan Time) : HostOrder(Name)
{
    private const string LockForMinutes = "lockforminutes";
    private const string Muted = "muteforminutes";

    /// <summary>
    /// Sanctions.Find sees only rows whose end lies ahead, so even a permanent lock needs one:
    /// 36,500 days from now.
    /// </summary>
    public static SanctionOrder Lock(string name) => new(Sanctions.Permanent, name, TimeSpan.FromDays(100 * 365));

    public static SanctionOrder Mute(string name) => new(Muted, name, TimeSpan.FromHours(1));

    public static SanctionOrder Free(string name) => new(Sanction: null, name, default);

    /// <summary>
    /// A permanent lock with a time becomes a timed one: Lock(name).For(two hours) gives
    /// "lockforminutes" and 120 min. A mute keeps its type, and a null sanction stays null, so
    /// Apply still lifts.
    /// </summary>
    public SanctionOrder For(TimeSpan time) => this with { Time = time, Sanction = Sanction == Sanctions.Permanent ? LockForMinutes : Sanction };

    protected override (bool IsDone, string Answer) Apply(Transaction db, Login login, string profileId, string dataFolder)
    {
        var now = DateTimeOffset.UtcNow;
        // This has to come before Impose, which would replace the lock.
        if (Sanction == Muted && Sanctions.IsLocked(db, profileId, now))
            return (false, $"{login.LoginName} cannot play at all, and a mute would end that. Use --free first.");

        if (Sanction is null)
            Sanctions.Lift(db, profileId, now);
        else
            Sanctions.Impose(db, profileId, Sanction, now, Time);
        return (true, Tell(login.LoginName));
    }

    private string Tell(string name) => Sanction switch
    {
        null => $"{name} can play and write again.",
        Sanctions.Permanent => $"{name} cannot play any more.",
        LockForMinutes => $"{name} cannot play for {Time.TotalMinutes:0} min.",
        _ => $"{name} cannot chat or write anything new for {Time.TotalMinutes:0} min.",
    };
}
