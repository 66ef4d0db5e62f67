namespace LocalBackend.Account;

/// <summary>A mail from the outbox, in a form that tests can read.</summary>
public sealed record SentMail(string To, string Subject, string Link, string Markup)
{
    /// <summary>The secret at the end of the link.</summary>
    internal string Token => Link[(Link.LastIndexOf('=') + 1)..];
}
