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
        "make friends and write messages to them, and others can write to your child",
        "show a status and creations, take part in competitions, and comment on what others make",
        "send gifts with a few words",
        "claim rewards from the calendar and from codes, and a welcome gift",
        "get a VIP subscription, which costs play money only",
    ];

    private readonly Wording words = new(backend, Cultures.OfRegion(login.Region));

    private HelpTexts Help => HelpTexts.In(words.Language);

    public string Subject => words["Your child is asking for your permission"];

    public Html Request => words.Paragraph($"""
        Your child plays Vyx2 as <b>{login.Name}</b> and would like to write to others, make friends, show creations and claim all rewards. Please read what that means, and answer within seven days.
        """);

    public MailFrame Frame => PasswordTexts.For(login).Frame with { GoOn = words["Read and answer"] };

    private Html WhatYesMeans => Html.Of($"""
        {words.Paragraph($"If you say yes, your child can:")}
        {Html.List(Allowed.Select(one => words[one]))}
        {words.Paragraph($"Your child can buy packages with coins, diamonds or days of VIP even without your yes. They also cost play money only.")}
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

    public Reply AskPage() => Page("May your child write to others and join in?", Html.Of($"""
        <form method="post">
        {words.Paragraph($"Your child plays as <b>{login.Name}</b>.")}
        {WhatYesMeans}
        {words.Paragraph($"Without your yes, your child can still play, dress up, make things, greet others and furnish a home.")}
        {Protection}
        <h2>{words["The rules of the game"]}</h2>
        {Html.List(Help.Rules)}
        <details><summary>{words["What is stored about your child, in the words that your child reads"]}</summary>{Help.Privacy.Body}</details>
        {words.WhilePlaying}
        {Button("yes", "Yes, my child may do that")}
        {Button("no", "No", "quiet")}
        </form>
        """));

    public Reply ThanksPage(bool isYes) => Page("Thank you", Html.Of($"""
        {(isYes
            ? words.Paragraph($"<b>{login.Name}</b> may now chat, make friends, show creations and claim all rewards.")
            : words.Paragraph($"<b>{login.Name}</b> can go on playing, but not write to others, make friends, show creations or claim rewards from the calendar and from codes. It is a good idea to talk about it."))}
        {(backend.Settings.IsForGroup ? words.Paragraph($"To change your answer, open the link in the e-mail again.")
            : isYes ? words.Paragraph($"To change your answer, click \"For my parents\" under \"My account\" in the game.")
            : words.Paragraph($"Your child can ask you again under \"My account\" in the game."))}
        """));

    /// <summary>Shows parents the answer that they have given, and lets them change it.</summary>
    /// <param name="isYes">The answer.</param>
    /// <param name="address">The parent's address; null if it is not good for a new password.</param>
    /// <param name="hasSlip">Whether the parent has just typed something that is no address.</param>
    public Reply AnswerPage(bool isYes, string? address, bool hasSlip = false) => Page("Your answer", Html.Of($"""
        {(isYes ? words.Paragraph($"You have said yes for <b>{login.Name}</b>.") : words.Paragraph($"You have said no for <b>{login.Name}</b>."))}
        {(address is null ? Html.None : Address(address, hasSlip))}
        <form method="post">
        {(isYes ? Html.Of($"""
            {words.Paragraph($"If you take back your yes, your child can't write to others, and others can't see your child's creations and competition entries, until you say yes again. Friends stay on the list. Nothing is deleted.")}
            {Button("no", "Take back my yes", "quiet")}
            """) : Html.Of($"""
            {WhatYesMeans}
            {Button("yes", "Say yes after all")}
            """))}
        </form>
        {words.WhilePlaying}
        """), hasSlip ? 422 : 200);

    private Html Address(string address, bool hasSlip) => Html.Of($"""
        <form method="post">
        {words.Paragraph($"Your e-mail address is <b>{address}</b>. If your child forgets the password, you need this address to choose a new one.")}
        {(hasSlip ? Html.Of($"""<p class="problem">{words["Something is missing. Type it like this: name@example.com"]}</p>""") : Html.None)}
        <input type="email" name="address" value="{address}" aria-label="{words["Change the address"]}" maxlength="254" required>
        <button class="quiet">{words["Change the address"]}</button>
        </form>
        """);

    private Html Button(string answer, string text, string look = "") =>
        Html.Of($"""<button name="answer" value="{answer}" class="{look}">{words[text]}</button>""");

    private Reply Page(string title, Html body, int status = 200) => words.Page(title, body, status);
}
