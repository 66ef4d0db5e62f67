using System.Globalization;
using System.Runtime.CompilerServices;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Translates pages and mails from English. Texts that the seed does not translate stay English.</summary>
internal sealed class Wording
{
    private const string English = "en";

    private readonly JObject? translations;
    private readonly bool isAtHome;

    /// <param name="language">The wanted language, or what a browser asks for, such as "de-DE,en;q=0.5".</param>
    public Wording(Backend backend, string? language)
    {
        var languages = backend.Content.Json("seed/pages.json", new JObject());
        var wanted = (language ?? "").Split(',').Select(entry => entry.Split('-', ';')[0].Trim().ToLowerInvariant());
        Language = wanted.FirstOrDefault(known => known == English || languages.ContainsKey(known)) ?? English;
        translations = languages[Language] as JObject;
        isAtHome = !backend.Settings.IsForGroup;
    }

    public string Language { get; }

    private CultureInfo Culture => CultureInfo.GetCultureInfo(Language);

    /// <summary>Tells the readers of a mail that its link ends with the game, if the game itself runs this backend.</summary>
    public Html WhilePlaying => isAtHome ? Paragraph($"This only works while the game is open on this computer.") : Html.None;

    public string this[string english] => (string?)translations?[english] ?? english;

    public Html Say(FormattableString english) => Html.Of(FormattableStringFactory.Create(this[english.Format], english.GetArguments()));

    public Html Paragraph(FormattableString english) => Html.Of($"<p>{Say(english)}</p>");

    public Reply Page(string title, Html body, int status = 200) => Html.Page(this[title], body, status, Language);

    public string Number(decimal number) => number.ToString(decimal.IsInteger(number) ? "N0" : "N2", Culture);

    public string Day(DateTimeOffset time) => time.ToLocalTime().ToString(this["d MMMM yyyy"], Culture);
}
