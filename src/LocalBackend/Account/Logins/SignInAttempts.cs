using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>
/// Closes a login for a while to whoever has tried too many wrong passwords. A stranger closes it only to himself, and to all
/// only where many senders seem to work together.
/// </summary>
internal static class SignInAttempts
{
    private const int AllowedToASender = 5;
    private const int AllowedToAll = 100;
    private const string Everybody = "";

    private static readonly TimeSpan Closure = TimeSpan.FromMinutes(15);

    public static TimeSpan ClosedFor(Transaction db, Login login, string sender, DateTimeOffset now)
    {
        var until = db.First($"select max(closed_until) from failed_sign_ins where login_id = {login.Id} and sender in ({sender}, {Everybody})", row => row.TimeOrNull(0));
        return until > now ? until.Value - now : TimeSpan.Zero;
    }

    public static void CountFailure(Transaction db, Login login, string sender, DateTimeOffset now)
    {
        Count(sender, AllowedToASender);
        Count(Everybody, AllowedToAll);

        void Count(string counted, int allowed)
        {
            db.Execute($"""
                insert into failed_sign_ins values ({login.Id}, {counted}, 1, 0) on conflict do update set count = count + 1
                """);
            db.Execute($"""
                update failed_sign_ins set count = 0, closed_until = {now + Closure}
                where login_id = {login.Id} and sender = {counted} and count >= {allowed}
                """);
        }
    }

    /// <summary>After the right password.</summary>
    public static void Forget(Transaction db, Login login, string sender) =>
        db.Execute($"delete from failed_sign_ins where login_id = {login.Id} and sender in ({sender}, {Everybody})");

    public static void ForgetAll(Transaction db, Login login) => db.Execute($"delete from failed_sign_ins where login_id = {login.Id}");
}
