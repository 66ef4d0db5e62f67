using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>The help pages that the game links to. Addresses of articles that do not exist show the start page.</summary>
internal sealed class HelpCentre : IService
{
    public string Id => "hc";

    public void Map(Routes routes) => routes.Get("/{language=en-us}/{**article}", Access.Anyone, Show);

    private static Reply Show(Call call)
    {
        var (texts, start) = (HelpTexts.In(call.Route("language")), "/hc/" + Uri.EscapeDataString(call.Route("language")));
        if (texts.Pages.GetValueOrDefault(call.Route("article")) is { } found)
            return Html.Page(found.Title, Html.Of($"""{found.Body}<p><a href="{start}">{texts.All}</a></p>"""), language: texts.Language);

        var links = texts.Pages.Select(page => Html.Of($"""<li><a href="{start}/{page.Key}">{page.Value.Title}</a></li>"""));
        return Html.Page(texts.Title, Html.Of($"<ul>{Html.Join(links)}</ul>"), language: texts.Language);
    }
}
