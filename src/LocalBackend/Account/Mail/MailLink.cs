using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>The names are stored.</summary>
internal enum LinkKind
{
    FirstAddress,
    AddressChange,
    PasswordReset,
    ParentalConsent,
}

/// <summary>What the holder of a mail may do, once. Only the hash of its token is kept.</summary>
/// <param name="Address">The address that the link is about; for a change that is the new one.</param>
internal sealed record MailLink(string LoginId, LinkKind Kind, string Address)
{
    private TimeSpan Life => Kind == LinkKind.PasswordReset ? TimeSpan.FromHours(1) : TimeSpan.FromDays(7);

    public static MailLink? Find(Transaction db, string token, DateTimeOffset now) => db.First(
        $"""
        select login_id, kind, address from mail_links join logins on id = login_id
        where hash = {RandomToken.Hash(token)} and expires > {now} and state = {Login.Active}
        """,
        row => new MailLink(row.GetString(0), Enum.Parse<LinkKind>(row.GetString(1)), row.GetString(2)));

    public static void Void(Transaction db, string loginId, LinkKind kind) =>
        db.Execute($"delete from mail_links where login_id = {loginId} and kind = {kind.ToString()}");

    /// <summary>Gives the token, and voids the login's older link of this kind.</summary>
    public string Issue(Transaction db, DateTimeOffset now)
    {
        var token = RandomToken.Create();
        db.Execute($"insert or replace into mail_links values ({LoginId}, {Kind.ToString()}, {RandomToken.Hash(token)}, {Address}, {now + Life})");
        return token;
    }
}
