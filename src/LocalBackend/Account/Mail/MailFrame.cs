namespace LocalBackend.Account;

/// <summary>The phrases around the text of a mail, in one language.</summary>
internal sealed record MailFrame(string Language = "en", string To = "To:", string GoOn = "Go on", string Unexpected = "If you did not expect this mail, do nothing.");
