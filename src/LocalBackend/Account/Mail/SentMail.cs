namespace LocalBackend.Account;

/// <summary>A file of the outbox, as a test reads it.</summary>
public sealed record SentMail(string To, string Subject, string Link, string Markup);
