namespace LocalBackend.Account;

/// <summary>The phrases around the text of a mail, in one language.</summary>
internal sealed record MailFrame(string Language, string To, string GoOn, string Unexpected);
