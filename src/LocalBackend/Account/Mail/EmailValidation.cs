using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Sends the mails that a player asks for. The login does not change before the link in the mail is confirmed.</summary>
internal sealed class EmailValidation(Backend backend, Mails mails) : IService
{
    public string Id => "emailvalidation";

    public void Map(Routes routes)
    {
        routes.Post("/v1/profiles/{profileId}/emailvalidations/firstemail", Access.Self, FirstAddress);
        routes.Post("/v1/profiles/{profileId}/emailvalidations/emailchange", Access.Self, ChangeAddress);
        routes.Post("/v1/logins/emailvalidations/resetpassword", Access.Anyone, ResetPassword);
    }

    private Reply FirstAddress(Call call)
    {
        var login = Logins.Find(call.Db, call.Player.LoginId)!;
        if (Logins.EmailOf(call.Db, login.Id) is not null)
            throw new Refusal(409, "emailAddressAlreadyStored");

        mails.ConfirmFirstAddress(call, login, Acceptable(Text(call, "emailAddress")));
        return Reply.Empty();
    }

    private Reply ChangeAddress(Call call)
    {
        var login = Logins.Find(call.Db, call.Player.LoginId)!;
        var present = Logins.EmailOf(call.Db, login.Id) ?? throw new Refusal(409, "noEmailAddressRegistered");
        var wanted = Text(call, "emailAddress");
        if (EmailAddress.IsSame(present, wanted))
            throw new Refusal(409, "emailAddressAlreadyStored");

        mails.ConfirmChange(call, login, present, Acceptable(wanted));
        return Reply.Empty();
    }

    /// <summary>
    /// Sends a mail for a new password. All refusals are the same, so that nobody can find out which names exist. Wrong addresses count like wrong
    /// passwords, since whoever hits the right one knows the parent of a child.
    /// </summary>
    private Reply ResetPassword(Call call)
    {
        var loginName = Logins.FullName(Cultures.RegionOf(Text(call, "culture")), Text(call, "loginName"));
        if (Logins.FindByName(call.Db, loginName) is not { IsGuest: false, State: Login.Active } login)
            throw Refusal.BadRequest("noMatch");

        var guesser = new Guesser($"mail {call.Sender}", IsKnown: false);
        if (SignInAttempts.ClosedFor(call.Db, login, guesser, backend.Clock.Now) > TimeSpan.Zero)
            throw new Refusal(429, "tooOften");

        // A child has no address of its own, so the address of the parent who has agreed counts, too.
        var (own, parent, given) = (Logins.EmailOf(call.Db, login.Id), LegalState.Of(call.Db, login, backend.Clock.Now).ParentWhoAgreed, Text(call, "emailAddress"));
        if (own is not null && EmailAddress.IsSame(own, given))
            mails.ResetPassword(call, login, own, isParent: false);
        else if (parent is not null && EmailAddress.IsSame(parent, given))
            mails.ResetPassword(call, login, parent, isParent: true);
        else
            return Miss();

        SignInAttempts.Forget(call.Db, login, guesser);
        return Reply.Empty();

        Reply Miss()
        {
            SignInAttempts.CountFailure(call.Db, login, guesser, backend.Clock.Now);
            return Refusal.BadRequest("noMatch").Reply;
        }
    }

    private string Acceptable(string address) =>
        EmailAddress.IsPlausible(address) && !IsBlocked(address[(address.LastIndexOf('@') + 1)..].TrimEnd('.'))
            ? address
            : throw new Refusal(422, "emailAddressNotAllowed");

    private bool IsBlocked(string host) => backend.Content.Json("seed/blocked-mail-domains.json", new JArray())
        .Any(domain => $".{host}".EndsWith($".{(string?)domain}", StringComparison.OrdinalIgnoreCase));

    private static string Text(Call call, string name) => call.Json<JObject>()[name] is JValue { Value: string text } ? text : "";
}
