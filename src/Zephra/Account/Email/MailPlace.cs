namespace Zephra.Account;

/// <summary>Where the mails are that the backend writes.</summary>
public enum MailPlace
{
    /// <summary>On their way to the address, as with any backend that says nothing else.</summary>
    Sent,

    /// <summary>On this computer, whose browser shows them.</summary>
    ThisComputer,

    /// <summary>With the grown-up who runs the game for a group.</summary>
    Host,
}
