/*
 * Chooses the text key for a mail according to where the backend's mails are. Each static instance
 * holds three keys for one message, and Key picks among them by asking LocalMail at every read, so
 * a shared instance follows a change of place. For maps the state of a sent mail to the matching
 * instance.
 */
namespace Zephra.Account;

/// <summary>The keys of a sentence about a mail, one for each place where the mail may be.</summary>
public sealed record MailWords(string Sent, string OnThisComputer, string WithHost)
{
    /// <summary>
    /// ThisComputer and Host share a title; only the body texts differ between them.
    /// </summary>
    public static readonly MailWords ParentsAskedTitle = new("ZEP_PARENT_EMAIL_SENT_TITLE", "ZEP_ALMOST_THERE", "ZEP_ALMOST_THERE");

    public static readonly MailWords ParentsAsked = new("ZEP_PARENT_EMAIL_SENT_TEXT", "ZEP_PARENT_EMAIL_HERE", "ZEP_PARENT_EMAIL_WITH_HOST");

    public static readonly MailWords WaitingForParents = new("ZEP_PERMISSION_TEXT", "ZEP_PERMISSION_HERE", "ZEP_PERMISSION_WITH_HOST");

    private static readonly MailWords FirstAddress = new("ZEP_EMAIL_SENT_REGISTRATION", "ZEP_EMAIL_HERE_REGISTRATION", "ZEP_EMAIL_WITH_HOST_REGISTRATION");

    private static readonly MailWords AddressChange = new("ZEP_EMAIL_SENT_CHANGE", "ZEP_EMAIL_HERE_CHANGE", "ZEP_EMAIL_WITH_HOST_CHANGE");

    private static readonly MailWords NewPassword = new("ZEP_EMAIL_SENT_RESET", "ZEP_EMAIL_HERE_RESET", "ZEP_EMAIL_WITH_HOST_RESET");

    /// <summary>The key that is true for the backend's mails.</summary>
    public string Key => LocalMail.Place switch
    {
        MailPlace.ThisComputer => OnThisComputer,
        MailPlace.Host => WithHost,
        _ => Sent,
    };

    /// <summary>
    /// States other than Registration and Change get the words for a new password.
    /// </summary>
    public static MailWords For(EmailSentState state) => state switch
    {
        EmailSentState.Registration => FirstAddress,
        EmailSentState.Change => AddressChange,
        _ => NewPassword,
    };
}
