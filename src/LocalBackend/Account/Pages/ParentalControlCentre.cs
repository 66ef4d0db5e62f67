/*
 * Shows parents how to change their answer, followed by the help for parents, the terms and the
 * privacy page, all taken from HelpTexts.
 */
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>A page for parents, in the language of their browser.</summary>
internal sealed class ParentalControlCentre(Backend backend) : IService
{
    public string Id => "space";

    public void Map(Routes routes) => routes.Get("", Access.Anyone, call =>
    {
        // Without the header, the empty text matches no language, and In returns English.
        var (texts, words) = (HelpTexts.In(call.Header("Accept-Language") ?? ""), backend.Words(call));
        var change = backend.Settings.IsForGroup
            ? words.Paragraph($"There is nothing to set on this page. To change your answer or your address, open the link in our e-mail again.")
            : words.Paragraph($"To change your answer, click \"For my parents\" under \"My account\" in the game.");
        // The bodies are Html and keep their markup, while the titles are escaped.
        return Html.Page(texts.Parents.Title, Html.Of($"{change}{texts.Parents.Body}<h2>{texts.Terms.Title}</h2>{texts.Terms.Body}<h2>{texts.Privacy.Title}</h2>{texts.Privacy.Body}"), language: texts.Language);
    });
}
