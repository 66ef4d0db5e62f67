using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>
/// The help pages that the game links to, and one for whoever opens the backend's own address in a browser. Addresses of articles that do not exist
/// show the start page.
/// </summary>
internal sealed class HelpCentre(Backend backend) : IService
{
    public string Id => "hc";

    public void Map(Routes routes)
    {
        routes.Get("~/", Access.Anyone, Welcome);
        routes.Get("/{language=en-us}/{**article}", Access.Anyone, Show);
    }

    private Reply Welcome(Call call)
    {
        var words = backend.Words(call);
        var (help, start) = (HelpTexts.In(words.Language), $"--backend {call.ServerAddress}");
        return words.Page("Vyx2 runs here", Html.Of($"""
            {words.Paragraph($"This is the right address! But you can't play in the browser: start the game on your computer, with these words after its name:")}
            <p class="code">{start}</p>
            <p><a href="/hc/{help.Language}">{help.Title}</a> · <a href="/space">{help.Parents.Title}</a></p>
            """));
    }

    private static Reply Show(Call call)
    {
        var (texts, start) = (HelpTexts.In(call.Route("language")), "/hc/" + Uri.EscapeDataString(call.Route("language")));
        if (texts.Pages.GetValueOrDefault(call.Route("article")) is { } found)
            return Html.Page(found.Title, Html.Of($"""{found.Body}<p><a href="{start}">{texts.All}</a></p>"""), language: texts.Language);

        var links = texts.Pages.Select(page => Html.Of($"""<li><a href="{start}/{page.Key}">{page.Value.Title}</a></li>"""));
        return Html.Page(texts.Title, Html.Of($"<ul>{Html.Join(links)}</ul>"), language: texts.Language);
    }
}
