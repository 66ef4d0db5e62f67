using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>
/// Opens the latest mail in this machine's browser when the game asks for it. Since a link in a mail opens an account, the page's address works
/// only once and is given only to the browser.
/// </summary>
internal sealed class OutboxDoor(Backend backend) : IService
{
    private string? key;

    public string Id => "outbox";

    public void Map(Routes routes)
    {
        routes.Post("", Access.Anyone, Open);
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

    private Reply Open(Call call)
    {
        // Browsers send this header for requests by web pages, which must not open mails.
        if (call.Header("Origin") is not null)
            throw new Refusal(403, "notFromAPage");
        if (backend.Outbox.ReadLatest() is null)
            throw Refusal.NotFound("noMail");

        backend.Allowances.Demand(call, "", Deed.OpenMail);
        key = RandomToken.Create();
        return (backend.OpenPage ?? OpenBrowser)($"{backend.Address}/{Id}?key={key}") ? Reply.Empty() : throw Refusal.NotFound("noBrowser");
    }

    private Reply Show(Call call)
    {
        if (key is null || !SafeText.Equal(key, call.Query("key")) || backend.Outbox.ReadLatest() is not { } mail)
        {
            var words = backend.Words(call);
            return words.Page("This page has already been shown", words.Paragraph($"Go back to the game and open the e-mail again."), 410);
        }

        key = null;
        return Reply.Bytes(Encoding.UTF8.GetBytes(mail), "text/html; charset=utf-8").With("Cache-Control", "no-store");
    }
}
