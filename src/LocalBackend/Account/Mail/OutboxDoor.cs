using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// Opens mails in this machine's browser when the game asks for them: only the newest about one player and one question, since others who use this
/// machine have mails, too. As a link in a mail opens an account, the page's address works only once and is given only to the browser.
/// </summary>
internal sealed class OutboxDoor(Backend backend) : IService
{
    private (string Key, string Mail)? open;

    public string Id => "outbox";

    public void Map(Routes routes)
    {
        routes.Post("/parents", Access.Player, call => Open(call, OwnLogin(call), LinkKind.ParentalConsent));
        routes.Post("/address", Access.Player, call => Open(call, OwnLogin(call), LinkKind.FirstAddress, LinkKind.AddressChange));
        routes.Post("/password", Access.Anyone, call => Open(call, NamedLogin(call), LinkKind.PasswordReset));
        routes.Post("/answer", Access.Player, OpenAnswer);
        routes.Get("", Access.Anyone, Show);
    }

    private static bool OpenBrowser(string address)
    {
        try
        {
            using var browser = Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    private static Login OwnLogin(Call call) => Logins.Find(call.Db, call.Player.LoginId)!;

    private static Login? NamedLogin(Call call)
    {
        var names = call.Json<JObject>();
        return Logins.FindByName(call.Db, Logins.FullName(Cultures.RegionOf(names["culture"].AsText()), names["loginName"].AsText() ?? ""));
    }

    private Reply Open(Call call, Login? login, params LinkKind[] kinds)
    {
        var mail = backend.Outbox.NewestFirst.FirstOrDefault(mail =>
            MailLink.Find(call.Db, mail.Token, backend.Clock.Now) is { } link && link.LoginId == login?.Id && kinds.Contains(link.Kind)) ?? throw Refusal.NotFound("noMail");
        var key = RandomToken.Create();
        open = (key, mail.Markup);
        return Visit(call, $"{Id}?key={key}");
    }

    /// <summary>Opens the page on which the parents of the child who is playing see and change their answer.</summary>
    private Reply OpenAnswer(Call call)
    {
        var (login, now) = (OwnLogin(call), backend.Clock.Now);
        var state = LegalState.Of(call.Db, login, now);
        if (!state.IsChild || (state.WaitsUntil is null ? state.ParentWhoAgreed : state.AskedParent) is not { } address)
            throw Refusal.NotFound("noAnswer");

        var token = new MailLink(login.Id, LinkKind.ParentalConsent, address).Issue(call.Db, now, state.WaitsUntil ?? state.ComesOfAge);
        return Visit(call, $"{LinkPages.ServiceId}?token={token}");
    }

    private Reply Visit(Call call, string page)
    {
        backend.Allowances.Demand(call, "", Deed.OpenMail);
        return (backend.OpenPage ?? OpenBrowser)($"{backend.Address}/{page}") ? Reply.Empty() : throw Refusal.NotFound("noBrowser");
    }

    private Reply Show(Call call)
    {
        if (open is not { } shown || !SafeText.Equal(shown.Key, call.Query("key")))
        {
            var words = backend.Words(call);
            return words.Page("This page has already been shown", words.Paragraph($"Go back to the game and open the e-mail again."), 410);
        }

        open = null;
        return Reply.Bytes(Encoding.UTF8.GetBytes(shown.Mail), "text/html; charset=utf-8").With("Cache-Control", "no-store");
    }
}
