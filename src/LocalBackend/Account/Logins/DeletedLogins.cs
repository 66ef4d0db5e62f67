using LocalBackend.Core;
using LocalBackend.Creations;

namespace LocalBackend.Account;

/// <summary>
/// Handles deleted logins. During a grace period, the password reopens a login; after that,
/// the login is removed with everything that its player owns.
/// </summary>
internal sealed class DeletedLogins(Backend backend)
{
    public static readonly TimeSpan GracePeriod = TimeSpan.FromDays(90);

    private long nextSweep;

    public static void Close(Transaction db, string loginId, DateTimeOffset now)
    {
        db.Execute($"update logins set state = {Login.Deleted}, deleted = coalesce(deleted, {now}) where id = {loginId}");
        Logins.ExpireTokens(db, loginId);
        RefreshTokens.Revoke(db, loginId);
        Logins.ProfileIds(db, loginId).ForEach(owner => CreationStore.ForgetAddressesOf(db, owner));
    }

    public static void Reopen(Backend backend, IChange change, Login login)
    {
        change.Db.Execute($"update logins set state = {Login.Active}, deleted = null where id = {login.Id}");
        ParentalConsent.EndWithDeletion(backend, change, login);
    }

    /// <summary>
    /// Removes logins whose grace period is over, and links that have ended, with their addresses. It may be called before every request, because it asks the database only once an hour.
    /// </summary>
    public void RemoveOverdue()
    {
        var now = backend.Clock.Now;
        if (now.UtcTicks < Volatile.Read(ref nextSweep))
            return;

        Volatile.Write(ref nextSweep, now.AddHours(1).UtcTicks);
        backend.Database.Run(db =>
        {
            db.Execute($"delete from logins where deleted <= {now - GracePeriod}");
            db.Execute($"delete from mail_links where expires <= {now}");
        });
    }
}
