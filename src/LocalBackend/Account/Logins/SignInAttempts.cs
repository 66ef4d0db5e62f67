using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>
/// Closes a login for a while after too many wrong passwords. A stranger's guesses do not close it for the
/// player's own machines. If very many guesses come from different places, it is closed for all strangers.
/// </summary>
internal static class SignInAttempts
{
    private const int AllowedToOne = 5;
    private const int AllowedToAll = 100;
    private const int LongestClosure = 15;
    private const string Everybody = "";

    public static TimeSpan ClosedFor(Transaction db, Login login, Guesser guesser, DateTimeOffset now)
    {
        var others = guesser.IsKnown ? guesser.Name : Everybody;
        var until = db.First($"select max(closed_until) from failed_sign_ins where login_id = {login.Id} and sender in ({guesser.Name}, {others})", row => row.TimeOrNull(0));
        return until > now ? until.Value - now : TimeSpan.Zero;
    }

    /// <summary>
    /// Counts a wrong password. The fifth closes the login for a minute, and each further one about doubles the time, up to 15 minutes.
    /// </summary>
    public static void CountFailure(Transaction db, Login login, Guesser guesser, DateTimeOffset now)
    {
        if (Count(guesser.Name) - AllowedToOne is >= 0 and var tooMany)
            Close(guesser.Name, Math.Min(LongestClosure, 1 << Math.Min(tooMany, 4)));
        if (Count(Everybody) % AllowedToAll == 0)
            Close(Everybody, LongestClosure);

        int Count(string counted) =>
            (int)db.Number($"insert into failed_sign_ins values ({login.Id}, {counted}, 1, 0) on conflict do update set count = count + 1 returning count");

        void Close(string closed, int minutes) =>
            db.Execute($"update failed_sign_ins set closed_until = {now.AddMinutes(minutes)} where login_id = {login.Id} and sender = {closed}");
    }

    /// <summary>Forgets the wrong passwords after a correct one.</summary>
    public static void Forget(Transaction db, Login login, Guesser guesser) =>
        db.Execute($"delete from failed_sign_ins where login_id = {login.Id} and sender in ({guesser.Name}, {Everybody})");

    public static void ForgetAll(Transaction db, Login login) => db.Execute($"delete from failed_sign_ins where login_id = {login.Id}");
}
