using System.Globalization;
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>
/// What a parent reads who is asked to let a child play with others: the mail, and the page behind its link. Both are in the language of the child's country.
/// </summary>
internal sealed class ParentTexts(Backend backend, Login login)
{
    private static readonly string[] Allowed =
    [
        "chat in the rooms, where everybody who is there can read along",
        "make friends, and exchange messages with other players, also with strangers",
        "show a status and creations, take part in competitions, and comment on what others make",
        "send gifts with a few words",
        "claim rewards from the calendar and from codes, and a welcome gift",
        "get a VIP subscription, which costs play money only",
    ];

    private readonly Wording words = new(backend, Cultures.OfRegion(login.Region));

    private HelpTexts Help => HelpTexts.In(words.Language);

    public string Subject => words["Your child is asking for your permission"];

    public MailFrame Frame => PasswordTexts.For(login).Frame with { GoOn = words["Read and answer"] };

    private Html WhatTheAnswerMeans => Html.Of($"""
        {words.Paragraph($"If you say yes, your child can:")}
        {Html.List(Allowed.Select(one => words[one]))}
        {words.Paragraph($"Your child can buy packages with coins, diamonds or days of VIP even without your yes. They also cost play money only.")}
        {words.Paragraph($"Without your yes, your child can still play, read what others say in the rooms, dress up, make things, greet others and furnish a home. From the age of {LegalPolicy.Of(login.Region).MinimumAge}, your child decides without you.")}
        """);

    /// <summary>Says that bad words are filtered only to parents whose language has a list of them. Others read which languages have one.</summary>
    private Html Protection
    {
        get
        {
            var languages = WordFilter.LanguagesOf(backend.Content);
            var filter = languages.Contains(Cultures.LanguageOf(Cultures.OfRegion(login.Region)))
                ? words.Say($"Bad words are filtered.")
                : words.Say($"Bad words are filtered only in {string.Join(", ", languages.Select(language => CultureInfo.GetCultureInfo(language).EnglishName))}.");
            return Html.Of($"<p>{filter} {words["Your child can block and report every player, but nobody reads the reports. So ask now and then how it is going."]}</p>");
        }
    }

    public Html Request(DateTimeOffset until) => words.Paragraph($"""
        Your child plays Vyx2 as <b>{login.Name}</b> and would like to write to others, make friends, show creations and claim all rewards. Please read what that means, and answer by {LastDay(until)}.
        """);

    /// <param name="until">When the question ends; null if the child has not asked it.</param>
    public Reply AskPage(DateTimeOffset? until) => Page("May your child write to others and join in?", Html.Of($"""
        <form method="post">
        {words.Paragraph($"Your child plays as <b>{login.Name}</b>.")}
        {WhatTheAnswerMeans}
        {Protection}
        <h2>{words["The rules of the game"]}</h2>
        {Html.List(Help.Rules)}
        <details><summary>{words["What is stored about your child, in the words that your child reads"]}</summary>{Help.Privacy.Body}</details>
        {(until is { } end ? words.Paragraph($"Please answer by {LastDay(end)}.") : Html.None)}
        {words.WhilePlaying}
        {Button("yes", "Yes, my child may do that")}
        {Button("no", "No", "quiet")}
        </form>
        """));

    /// <summary>Shows parents the answer that they have given, and lets them change it.</summary>
    /// <param name="isYes">The answer.</param>
    /// <param name="address">The parent's address; null if it is not good for a new password.</param>
    /// <param name="hasSlip">Whether the parent has just typed something that is no address.</param>
    public Reply AnswerPage(bool isYes, string? address, bool hasSlip = false) => Page("Thank you for your answer", Html.Of($"""
        {(isYes
            ? words.Paragraph($"You have said yes for <b>{login.Name}</b>. Your child may chat, make friends, show creations and claim all rewards.")
            : words.Paragraph($"You have said no for <b>{login.Name}</b>. Your child can go on playing. It is a good idea to talk about it."))}
        {(address is null ? Html.None : Address(address, hasSlip))}
        <form method="post">
        {(isYes ? Html.Of($"""
            {words.Paragraph($"If you take back your yes, your child can't write to others, and others can't see your child's creations and competition entries, until a parent says yes again. Friends stay on the list. Nothing is deleted. A VIP subscription is not renewed.")}
            {Button("no", "Take back my yes", "quiet")}
            """) : Html.Of($"""
            {WhatTheAnswerMeans}
            {Button("yes", "Say yes after all")}
            """))}
        </form>
        {words.WhilePlaying}
        {(backend.Settings.IsForGroup ? words.Paragraph($"To come back to this page, open the link in the e-mail again.")
            : isYes ? words.Paragraph($"To come back to this page, click \"For my parents\" under \"My account\" in the game.")
            : words.Paragraph($"Your child can ask you again under \"My account\" in the game."))}
        """), hasSlip ? 422 : 200);

    private Html Address(string address, bool hasSlip) => Html.Of($"""
        <form method="post">
        {words.Paragraph($"Your e-mail address is <b>{address}</b>. If your child forgets the password, you need this address to choose a new one.")}
        {(hasSlip ? Html.Of($"""<p class="problem">{words["Something is missing. Type it like this: name@example.com"]}</p>""") : Html.None)}
        <input type="email" name="address" value="{address}" aria-label="{words["Change the address"]}" maxlength="254" required>
        <button class="quiet">{words["Change the address"]}</button>
        </form>
        """);

    /// <summary>The last day on all of which the answer still counts.</summary>
    private string LastDay(DateTimeOffset end) => words.Day(end.AddDays(-1));

    private Html Button(string answer, string text, string look = "") =>
        Html.Of($"""<button name="answer" value="{answer}" class="{look}">{words[text]}</button>""");

    private Reply Page(string title, Html body, int status = 200) => words.Page(title, body, status);
}
