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

/// <summary>
/// A link in a mail. It works once, except that parents can come back to their answer. The database contains only a hash of its token.
/// </summary>
/// <param name="Address">The e-mail address that the link is about; the new one if the address is to change. It is empty if the host hands out the link.</param>
internal sealed record MailLink(string LoginId, LinkKind Kind, string Address)
{
    public static TimeSpan LifeOf(LinkKind kind) => kind == LinkKind.PasswordReset ? TimeSpan.FromHours(1) : TimeSpan.FromDays(7);

    /// <summary>
    /// Finds the link of a token that still works. A deleted login has lost all links but that from the host, with which a player takes his account back if
    /// somebody else knew his password.
    /// </summary>
    public static MailLink? Find(Transaction db, string token, DateTimeOffset now) => db.First(
        $"""
        select login_id, kind, address from mail_links join logins on id = login_id
        where hash = {RandomToken.Hash(token)} and expires > {now} and (state = {Login.Active} or address = '')
        """,
        row => new MailLink(row.GetString(0), Enum.Parse<LinkKind>(row.GetString(1)), row.GetString(2)));

    /// <summary>Whether a link has not ended. That of a deleted login works again if the player takes the account back.</summary>
    public static bool Works(Transaction db, string token, DateTimeOffset now) =>
        db.Number($"select count(*) from mail_links where hash = {RandomToken.Hash(token)} and expires > {now}") > 0;

    public static void Void(Transaction db, string loginId, LinkKind kind) =>
        db.Execute($"delete from mail_links where login_id = {loginId} and kind = {kind.ToString()}");

    /// <summary>
    /// Creates the link's token and cancels older links of the same login and kind, except those to the same parent, which last as long as this one. What the
    /// host has handed out is only cancelled by the host: anybody can ask for a mail, and could take that link from the player.
    /// </summary>
    /// <param name="db">The database.</param>
    /// <param name="now">The present time.</param>
    /// <param name="end">When the link ends, if not after the usual time.</param>
    public string Issue(Transaction db, DateTimeOffset now, DateTimeOffset? end = null)
    {
        var expires = end ?? now + LifeOf(Kind);
        if (Kind == LinkKind.ParentalConsent)
        {
            db.Execute($"delete from mail_links where login_id = {LoginId} and kind = {Kind.ToString()} and address <> {Address} collate nocase");
            Prolong(db, now, expires);
        }
        else
        {
            db.Execute($"delete from mail_links where login_id = {LoginId} and kind = {Kind.ToString()} and (address <> '' or {Address} = '')");
        }

        var token = RandomToken.Create();
        db.Execute($"""
            insert into mail_links (hash, login_id, kind, address, expires)
            values ({RandomToken.Hash(token)}, {LoginId}, {Kind.ToString()}, {Address}, {expires})
            """);
        return token;
    }

    /// <summary>
    /// Lets all links to a parent that still work do so until this time at least, whichever of the mails is opened. They follow the parent to a new address.
    /// </summary>
    public void Prolong(Transaction db, DateTimeOffset now, DateTimeOffset end) => db.Execute($"""
        update mail_links set address = {Address}, expires = max(expires, {end}) where login_id = {LoginId} and kind = {Kind.ToString()} and expires > {now}
        """);
}
