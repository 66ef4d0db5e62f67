using System.Text;
using LocalBackend.Net;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Primitives;

namespace LocalBackend.Account;

/// <summary>The pages that links in mails open. Only their forms change something, because mail programs may open links by themselves.</summary>
internal sealed class LinkPages(Backend backend) : IService
{
    public const string ServiceId = "maillink";
    private const int FormLimit = 2048;

    public string Id => ServiceId;

    public void Map(Routes routes)
    {
        routes.Get("", Access.Anyone, call => Follow(call, (link, login) => Ask(call, link, login)));
        routes.Post("", Access.Anyone, call => Follow(call, (link, login) => Confirm(call, link, login)), FormLimit);
    }

    private Reply Gone(Call call)
    {
        var words = backend.Words(call);
        return words.Page(
            "This link no longer works", words.Paragraph($"It has already been used, is too old, or a newer e-mail has replaced it. Ask for a new e-mail in the game."), 410);
    }

    private Reply Follow(Call call, Func<MailLink, Login, Reply> answer) =>
        MailLink.Find(call.Db, call.Query("token") ?? "", backend.Clock.Now) is { } link ? answer(link, Logins.Find(call.Db, link.LoginId)!) : Gone(call);

    private Reply Ask(Call call, MailLink link, Login login) => link.Kind switch
    {
        LinkKind.PasswordReset => PasswordTexts.For(login).AskPage(problem: null),
        LinkKind.ParentalConsent => ParentTexts.For(login.Region, login.Name).AskPage(),
        _ => AskForAddress(backend.Words(call), link, login),
    };

    private static Reply AskForAddress(Wording words, MailLink link, Login login) => words.Page("Is this your e-mail address?", Html.Of($"""
        <form method="post">{words.Paragraph($"E-mails for <b>{login.Name}</b> will go to <b>{link.Address}</b>.")}<button>{words["Confirm"]}</button></form>
        """));

    private static Dictionary<string, StringValues> FormOf(Call call) => QueryHelpers.ParseQuery(Encoding.UTF8.GetString(call.Body));

    private Reply Confirm(Call call, MailLink link, Login login)
    {
        if (link.Kind == LinkKind.PasswordReset)
            return ResetPassword(call, login);

        MailLink.Void(call.Db, login.Id, link.Kind);
        if (link.Kind == LinkKind.ParentalConsent)
        {
            var isYes = FormOf(call).GetValueOrDefault("answer").ToString() != "no";
            return (isYes ? ParentalConsent.Give(backend, call, login, link.Address) : ParentalConsent.Refuse(backend, call, login))
                ? ParentTexts.For(login.Region, login.Name).AnsweredPage(isYes)
                : Gone(call);
        }

        // Links for a new password went to the former address, whose reader may no longer use them.
        MailLink.Void(call.Db, login.Id, LinkKind.PasswordReset);
        Logins.SetEmail(call.Db, login.Id, link.Address);
        var words = backend.Words(call);
        return words.Page("Thank you!", words.Paragraph($"The e-mail address of <b>{login.Name}</b> is now <b>{link.Address}</b>. You can close this page."));
    }

    private Reply ResetPassword(Call call, Login login)
    {
        var texts = PasswordTexts.For(login);
        var form = FormOf(call);
        var password = form.GetValueOrDefault("password").ToString();
        if (!Passwords.FollowsRules(password, login.Name))
            return texts.AskPage(texts.Weak);
        if (password != form.GetValueOrDefault("repeated").ToString())
            return texts.AskPage(texts.Unequal);

        Logins.Update(call.Db, login with { PasswordHash = Passwords.Hash(call, password) });
        SignInAttempts.ForgetAll(call.Db, login);
        Logins.ExpireTokens(call.Db, login.Id);
        RefreshTokens.Revoke(call.Db, login.Id);
        MailLink.Void(call.Db, login.Id, LinkKind.PasswordReset);
        foreach (var profileId in Logins.ProfileIds(call.Db, login.Id))
            call.OnceStored(() => backend.Notifications.Drop(profileId));
        return texts.SavedPage();
    }
}
