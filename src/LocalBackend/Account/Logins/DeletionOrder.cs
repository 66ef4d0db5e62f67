using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Deletes an account as its player can, for one who is not there or a guest whose computer is gone.</summary>
internal sealed record DeletionOrder(string Name) : HostOrder(Name)
{
    protected override (bool IsDone, string Answer) Apply(Transaction db, Login login, string profileId, string dataFolder)
    {
        db.Execute($"delete from subscriptions where profile_id = {profileId}");
        DeletedLogins.Close(db, login.Id, DateTimeOffset.UtcNow);
        var wayBack = login.IsGuest ? "" : " Until then the password takes the account back.";
        return (true, $"{login.LoginName} is deleted, and removed after {DeletedLogins.GracePeriod.Days} days.{wayBack}");
    }
}
