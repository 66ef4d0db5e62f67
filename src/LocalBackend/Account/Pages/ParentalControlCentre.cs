using LocalBackend.Net;

namespace LocalBackend.Account;

internal sealed class ParentalControlCentre : IService
{
    public string Id => "space";

    public void Map(Routes routes) => routes.Get("", Access.Anyone, _ => Html.Page("For parents", Html.Of($"""
        <p>Your child can chat only after you have agreed through the link in our mail. Chat is filtered for bad words.</p>
        <p>There is nothing to set on this page. To take back your consent, delete the account in the game: Settings, My account, More.</p>
        {HelpTexts.WhereMailsGo}
        <h2>The rules of the game</h2>
        {HelpTexts.English.Terms.Body}
        """)));
}
