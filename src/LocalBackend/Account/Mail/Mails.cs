/*
 * Turns four occasions into mails with a link: a first address, an address change, a forgotten
 * password and a parent's consent. The public methods choose link, recipient and text, and all of
 * them end in Send, which demands the allowances, issues the token and leaves the writing to the
 * outbox. The two about addresses get there through SendAboutAddress, which looks up their wording
 * in the player's language.
 */
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>Writes the backend's mails. Each is sent only after its link is stored.</summary>
internal sealed class Mails(Backend backend)
{
    public void ConfirmFirstAddress(Call call, Login login, string address) => SendAboutAddress(
        call, login, new(login.Id, LinkKind.FirstAddress, address), address, "Confirm your e-mail address",
        $"Is this the e-mail address of <b>{login.Name}</b>? Then confirm it within seven days.");

    /// <summary>
    /// The mail goes to the old address while the link carries the new one, so the change is
    /// approved from the old mailbox.
    /// </summary>
    public void ConfirmChange(Call call, Login login, string oldAddress, string newAddress) => SendAboutAddress(
        call, login, new(login.Id, LinkKind.AddressChange, newAddress), oldAddress, "Change your e-mail address",
        $"<b>{login.Name}</b> wants to use <b>{newAddress}</b> from now on. If that is you, confirm it within seven days.");

    public void ResetPassword(Call call, Login login, string address, bool isParent)
    {
        var texts = PasswordTexts.For(login);
        Send(call, login, new(login.Id, LinkKind.PasswordReset, address), address, texts.Subject, Html.Of(isParent ? texts.ParentRequest : texts.Request), texts.Frame);
    }

    /// <summary>
    /// The date only reaches the text. The link itself ends after MailLink.LifeOf, seven days from
    /// now, so both should agree.
    /// </summary>
    public void AskParent(Call call, Login login, string address, DateTimeOffset until)
    {
        var texts = new ParentTexts(backend, login);
        Send(call, login, new(login.Id, LinkKind.ParentalConsent, address), address, texts.Subject, texts.Request(until), texts.Frame);
    }

    private void SendAboutAddress(Call call, Login login, MailLink link, string to, string subject, FormattableString text)
    {
        var frame = PasswordTexts.For(login).Frame;
        var words = new Wording(backend, frame.Language);
        Send(call, login, link, to, words[subject], words.Paragraph(text), frame);
    }

    private void Send(Call call, Login login, MailLink link, string to, string subject, Html text, MailFrame frame)
    {
        // Both demands precede Issue, which deletes older links; if one throws, those remain.
        backend.Allowances.Demand(call, login.Id, Deed.SendMail);
        backend.Allowances.Demand(call, call.Sender, Deed.SendMailFromAddress);

        // The token is in the query, because failure reports contain the path.
        var address = $"{backend.Address}/{LinkPages.ServiceId}?token={link.Issue(call.Db, backend.Clock.Now)}";
        text = Html.Of($"{text}{new Wording(backend, frame.Language).WhilePlaying}");
        call.OnceStored(() => backend.Outbox.Write(login.Name, to, subject, text, address, frame));
    }
}
