using System.Text;
using LocalBackend.Net;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Primitives;
using Zephra.Account;

namespace LocalBackend.Account;

/// <summary>
/// The pages that links in mails open. Only their forms change something, because mail programs may open links by themselves. A link leads at once to
/// another address, which works for an hour: browsers keep it in their history, and parents may have read their mail at somebody else's computer.
/// </summary>
internal sealed class LinkPages(Backend backend) : IService
{
    public const string ServiceId = "maillink";
    private const int FormLimit = 2048;

    private static readonly TimeSpan LifeOfPage = TimeSpan.FromHours(1);

    private readonly Dictionary<string, (string Token, DateTimeOffset End)> pages = [];

    public string Id => ServiceId;

    public void Map(Routes routes)
    {
        routes.Get("", Access.Anyone, call => call.Query("token") is { } token ? Open(call, token) : Follow(call, (link, login) => Ask(call, link, login)));
        routes.Post("", Access.Anyone, call => Follow(call, (link, login) => Confirm(call, link, login)), FormLimit);
    }

    private Reply Gone(Call call)
    {
        var words = backend.Words(call);
        return words.Page(
            "This link no longer works", words.Paragraph($"It has already been used, is too old, or a newer e-mail has replaced it. Ask for a new e-mail in the game."), 410);
    }

    private Reply Open(Call call, string token)
    {
        var now = backend.Clock.Now;
        if (MailLink.Find(call.Db, token, now) is null)
            return Gone(call);

        foreach (var (old, _) in pages.Where(page => page.Value.End <= now).ToList())
            pages.Remove(old);
        var key = pages.FirstOrDefault(page => page.Value.Token == token).Key ?? RandomToken.Create();
        pages.TryAdd(key, (token, now + LifeOfPage));
        return Reply.Empty(303).With("Location", $"{ServiceId}?key={key}").With("Cache-Control", "no-store").With("Referrer-Policy", "no-referrer");
    }

    private string? TokenOf(Call call) =>
        call.Query("token") ?? (FormOf(call).GetValueOrDefault("token") is [{ } sent] ? sent
            : pages.TryGetValue(call.Query("key") ?? "", out var page) && page.End > backend.Clock.Now ? page.Token : null);

    private Reply Follow(Call call, Func<MailLink, Login, Reply> answer)
    {
        if (TokenOf(call) is { } token)
            return MailLink.Find(call.Db, token, backend.Clock.Now) is { } link ? WithToken(answer(link, Logins.Find(call.Db, link.LoginId)!), token) : Gone(call);

        var words = backend.Words(call);
        return words.Page("This page no longer works", words.Paragraph($"The link in the e-mail opens it again."), 410);
    }

    /// <summary>Puts the link's token into the forms of a page, so that one that was left open still works when its address has ended or the backend was restarted.</summary>
    private static Reply WithToken(Reply page, string token)
    {
        const string Form = """<form method="post">""";
        var markup = Encoding.UTF8.GetString(page.Body.Span).Replace(Form, $"""{Form}<input type="hidden" name="token" value="{token}">""", StringComparison.Ordinal);
        return page with { Body = Encoding.UTF8.GetBytes(markup) };
    }

    private Reply Ask(Call call, MailLink link, Login login) => link.Kind switch
    {
        LinkKind.PasswordReset => AskForPassword(login),
        LinkKind.ParentalConsent => AskParent(call, link, login),
        _ => AskForAddress(backend.Words(call), link, login),
    };

    private Reply AskForPassword(Login login, string? problem = null)
    {
        var texts = PasswordTexts.For(login);
        return texts.AskPage(problem, new Wording(backend, texts.Language).WhilePlaying);
    }

    /// <summary>Asks a parent, or shows the answer that was given. A player who decides for himself by now is nobody else's business.</summary>
    private Reply AskParent(Call call, MailLink link, Login login, bool hasSlip = false)
    {
        var (state, texts) = (LegalState.Of(call.Db, login, backend.Clock.Now), new ParentTexts(backend, login));
        return !state.IsChild ? Gone(call)
            : state.ParentsAnswer is { } isYes ? texts.AnswerPage(isYes, state.ParentWhoAgreed is { } address && EmailAddress.IsSame(address, link.Address) ? address : null, hasSlip)
            : texts.AskPage(state.WaitsUntil);
    }

    private static Reply AskForAddress(Wording words, MailLink link, Login login) => words.Page("Is this your e-mail address?", Html.Of($"""
        <form method="post">{words.Paragraph($"E-mails for <b>{login.Name}</b> will go to <b>{link.Address}</b>.")}{words.WhilePlaying}<button>{words["Confirm"]}</button></form>
        """));

    private static Dictionary<string, StringValues> FormOf(Call call) => QueryHelpers.ParseQuery(Encoding.UTF8.GetString(call.Body));

    private Reply Confirm(Call call, MailLink link, Login login)
    {
        if (link.Kind == LinkKind.PasswordReset)
            return ResetPassword(call, login);

        if (link.Kind == LinkKind.ParentalConsent)
            return FormOf(call).GetValueOrDefault("address") is [{ } address] ? ChangeParentsAddress(call, link, login, address) : TakeAnswer(call, link, login);

        MailLink.Void(call.Db, login.Id, link.Kind);

        // Links for a new password went to the former address, whose reader may no longer use them.
        MailLink.Void(call.Db, login.Id, LinkKind.PasswordReset);
        Logins.SetEmail(call.Db, login.Id, link.Address);
        var words = backend.Words(call);
        return words.Page("Thank you!", words.Paragraph($"The e-mail address of <b>{login.Name}</b> is now <b>{link.Address}</b>. You can close this page."));
    }

    private Reply TakeAnswer(Call call, MailLink link, Login login)
    {
        var isYes = FormOf(call).GetValueOrDefault("answer").ToString() != "no";
        return (isYes ? ParentalConsent.Give(backend, call, login, link.Address) : ParentalConsent.Refuse(backend, call, login))
            ? LeadToAnswer(call, link, login)
            : Gone(call);
    }

    private Reply ChangeParentsAddress(Call call, MailLink link, Login login, string address)
    {
        var state = LegalState.Of(call.Db, login, backend.Clock.Now);
        if (!state.IsChild || state.ParentWhoAgreed is not { } former || !EmailAddress.IsSame(former, link.Address))
            return Gone(call);
        if (!EmailAddress.IsPlausible(address))
            return AskParent(call, link, login, hasSlip: true);

        (state with { ParentWhoAgreed = address }).Save(call.Db, login.Id);
        MailLink.Void(call.Db, login.Id, LinkKind.PasswordReset);
        return LeadToAnswer(call, link with { Address = address }, login);
    }

    /// <summary>
    /// Lets a parent come back to the answer until the child is of age, and leads on to it: whoever reloads the page after a form would send that again.
    /// </summary>
    private Reply LeadToAnswer(Call call, MailLink link, Login login)
    {
        var now = backend.Clock.Now;
        link.Prolong(call.Db, now, LegalState.Of(call.Db, login, now).ComesOfAge!.Value);
        return Open(call, TokenOf(call)!);
    }

    private Reply ResetPassword(Call call, Login login)
    {
        var texts = PasswordTexts.For(login);
        var form = FormOf(call);
        var password = form.GetValueOrDefault("password").ToString();
        if (PasswordRules.FindFlaw(password, login.Name) is { } flaw)
            return AskForPassword(login, texts.Explain(flaw, backend.Content));
        if (password != form.GetValueOrDefault("repeated").ToString())
            return AskForPassword(login, texts.Unequal);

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
