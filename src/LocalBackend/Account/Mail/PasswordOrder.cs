using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Gives a player who has no e-mail address a link to the page on which he chooses a new password.</summary>
internal sealed record PasswordOrder(string Name) : HostOrder(Name)
{
    /// <summary>The address of that page, once the order has been carried out.</summary>
    public string? Page { get; private set; }

    protected override (bool IsDone, string Answer) Apply(Transaction db, Login login, string profileId, string dataFolder)
    {
        if (login.IsGuest)
            return (false, $"{login.LoginName} is a guest and has no password.");

        if (db.Text($"select value from secrets where name = 'address'") is not { } address)
            return (false, "Start the backend once, so that its address is known.");

        var token = new MailLink(login.Id, LinkKind.PasswordReset, Address: "").Issue(db, DateTimeOffset.UtcNow);
        Page = $"{address}/{LinkPages.ServiceId}?token={token}";
        return (true, $"{login.LoginName} can choose a new password within an hour, here: {Page}");
    }
}
