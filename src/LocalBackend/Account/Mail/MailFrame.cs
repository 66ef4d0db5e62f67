namespace LocalBackend.Account;

/// <summary>What all mails say around their text.</summary>
internal sealed record MailFrame(string Language = "en", string To = "To:", string GoOn = "Go on", string Unexpected = "If you did not expect this mail, do nothing.");
