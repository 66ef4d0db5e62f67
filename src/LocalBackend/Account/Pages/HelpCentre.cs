using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>The help pages that the game links to. Addresses of articles that do not exist show the start page.</summary>
internal sealed class HelpCentre : IService
{
    public static readonly Html Terms = Html.Of($"""
        <ul>
        <li>Be kind. Nobody may insult, threaten or trick another player.</li>
        <li>Keep real names, addresses, phone numbers and passwords to yourself.</li>
        <li>A child may chat only after a parent has agreed.</li>
        <li>Whoever breaks these rules can be muted or locked out.</li>
        <li>Coins, diamonds and things in the game are worth no real money.</li>
        </ul>
        """);

    public static readonly Html WhereMailsGo = Html.Of($"""
        <p>This is a local backend, which sends no mail. It writes each mail as a file into the folder <b>outbox</b> in its data folder.
        Open the newest file there while the game is running.</p>
        """);

    private static readonly Article[] Articles =
    [
        new("articles/213892145", "Terms and conditions", Terms),
        new("articles/213208965", "Privacy", Html.Of($"""
            <p>The backend keeps your avatar's name, its country, what it owns and makes, its friends, your year and perhaps month of birth,
            and the e-mail addresses that you give. Of your password it keeps only a fingerprint.</p>
            <p>All of it lies in the backend's data folder. When you delete your account, it is removed after {DeletedLogins.GracePeriod.Days} days.
            Until then you can take it back: log in with your password. Mails in the outbox stay until somebody deletes them.</p>
            """)),
        new("articles/209992885", "Staying safe", Html.Of($"""
            <p>Never tell anybody your real name, where you live, your school or your password. Never agree to meet somebody from the game.</p>
            <p>If something feels wrong, leave the room and tell a grown-up whom you trust.</p>
            """)),
        new("articles/competition-rules", "How competitions work", Html.Of($"""
            <p>Enter one of your own creations while the competition is open. Everybody must be able to see it, and it can only be in one competition at a time.</p>
            <p>While it takes part it stays as it is. You can take it back whenever you like, except on the day on which the winners are chosen.</p>
            <p>The entry with the most hearts wins; of two with the same, the one that came first. The best ten get a prize.</p>
            """)),
        new("articles/5209369977490", "VIP", Html.Of($"""
            <p>VIPs get coins and diamonds with each payment, may buy what is kept for them, and can publish more in a day.</p>
            <p>A subscription is paid again when its time is over. You end it under Settings, My account, My VIP; the days that you have paid for stay.
            To change to another plan, end the one that you have, and then choose the new one in the VIP shop.</p>
            <p>Deleting your account ends the subscription too.</p>
            <p>Is something missing that you have paid for? Clothes and pets wait under "Your rewards" until you claim them. VIP days begin at once.</p>
            """)),
        new("articles/4592219379090", "Forgot your password?", Html.Of($"""
            <p>Choose "I forgot my password" in the game and give your avatar's name and the e-mail address that you have confirmed,
            or that of the parents who have allowed you to chat.
            The flag must show your avatar's country. The link in the mail works once, for an hour.</p>
            <p>Without such an address, ask the person who runs this backend.</p>
            {WhereMailsGo}
            """)),
        new("requests/new", "Contact", Html.Of($"<p>This is a local backend, which has no support desk. Ask the person who runs it.</p>")),
    ];

    public string Id => "hc";

    public void Map(Routes routes) => routes.Get("/{language=en-us}/{**article}", Access.Anyone, Show);

    private static Reply Show(Call call)
    {
        var start = "/hc/" + Uri.EscapeDataString(call.Route("language"));
        if (Array.Find(Articles, article => article.Path == call.Route("article")) is { } found)
            return Html.Page(found.Title, Html.Of($"""{found.Body}<p><a href="{start}">All help pages</a></p>"""));

        var links = Articles.Select(article => Html.Of($"""<li><a href="{start}/{article.Path}">{article.Title}</a></li>"""));
        return Html.Page("Help", Html.Of($"<ul>{Html.Join(links)}</ul>"));
    }

    private sealed record Article(string Path, string Title, Html Body);
}
