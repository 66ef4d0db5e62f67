using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>The purpose of a link. The database contains these names, so they must not change.</summary>
internal enum LinkKind
{
    FirstAddress,
    AddressChange,
    PasswordReset,
    ParentalConsent,
}

/// <summary>A link in a mail, which works once. The database contains only a hash of its token.</summary>
/// <param name="Address">The e-mail address that the link is about; the new one if the address is to change.</param>
internal sealed record MailLink(string LoginId, LinkKind Kind, string Address)
{
    public static TimeSpan LifeOf(LinkKind kind) => kind == LinkKind.PasswordReset ? TimeSpan.FromHours(1) : TimeSpan.FromDays(7);

    public static MailLink? Find(Transaction db, string token, DateTimeOffset now) => db.First(
        $"""
        select login_id, kind, address from mail_links join logins on id = login_id
        where hash = {RandomToken.Hash(token)} and expires > {now} and state = {Login.Active}
        """,
        row => new MailLink(row.GetString(0), Enum.Parse<LinkKind>(row.GetString(1)), row.GetString(2)));

    public static void Void(Transaction db, string loginId, LinkKind kind) =>
        db.Execute($"delete from mail_links where login_id = {loginId} and kind = {kind.ToString()}");

    /// <summary>Creates the link's token and cancels an older link of the same login and kind.</summary>
    public string Issue(Transaction db, DateTimeOffset now)
    {
        var token = RandomToken.Create();
        db.Execute($"insert or replace into mail_links values ({LoginId}, {Kind.ToString()}, {RandomToken.Hash(token)}, {Address}, {now + LifeOf(Kind)})");
        return token;
    }
}
