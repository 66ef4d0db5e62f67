using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>A page for parents, in the language of their browser.</summary>
internal sealed class ParentalControlCentre : IService
{
    public string Id => "space";

    public void Map(Routes routes) => routes.Get("", Access.Anyone, static call =>
    {
        var texts = HelpTexts.In(call.Header("Accept-Language") ?? "");
        return Html.Page(texts.Parents.Title, Html.Of($"{texts.Parents.Body}<h2>{texts.Terms.Title}</h2>{texts.Terms.Body}"), language: texts.Language);
    });
}
