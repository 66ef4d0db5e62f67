/*
 * Holds the wording for choosing a new password in German, Danish and English, and builds the two
 * pages from it. For picks the language by the login's region and puts the player's name into the
 * texts. Mails takes the subject, one of the two requests and the frame from here; its mails about
 * addresses and those to parents start from the same frame, so the choice made in For reaches
 * beyond passwords. Explain looks up the reason for a refusal in the content pack, and AskPage can
 * show such a sentence above its form.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Texts of the mail and the pages for a new password. The reader is the player, or a parent who has agreed that the child plays.</summary>
internal sealed record PasswordTexts(
    string Locale, string To, string Subject, FormattableString Request, FormattableString ParentRequest, string GoOn, string Unexpected, string Title, FormattableString Rules,
    string New, string Again, string Save, string Unequal, string SavedTitle, FormattableString Saved)
{
    /// <summary>
    /// The first two characters of the locale, so "de_de" gives "de". Each locale must therefore
    /// begin with a two-letter language code; Explain needs it whole, as a file name.
    /// </summary>
    public string Language => Locale[..2];

    public MailFrame Frame => new(Language, To, GoOn, Unexpected);

    /// <summary>
    /// A region other than "DE" or "DK" gets English. The texts with a name stay FormattableString,
    /// which keeps the name apart from the markup until Html.Of receives both; as plain strings
    /// they would arrive already merged. Most arguments are strings passed by position, so two that
    /// are swapped still compile.
    /// </summary>
    public static PasswordTexts For(Login login) => login.Region switch
    {
        "DE" => new(
            "de_de", "An:", "Ein neues Passwort",
            $"<p>Hast du das Passwort von <b>{login.Name}</b> vergessen? Du hast eine Stunde Zeit, dir ein neues auszudenken.</p>",
            $"<p>Ihr Kind hat das Passwort von <b>{login.Name}</b> vergessen. Sie haben eine Stunde Zeit, gemeinsam ein neues zu wählen.</p>",
            "Weiter", "Kam diese Mail unerwartet? Dann ist nichts zu tun.", "Wähle ein neues Passwort",
            $"<p>Das Passwort von <b>{login.Name}</b> braucht mindestens 6 Zeichen, darunter einen Buchstaben und eine Ziffer. Erlaubt sind Buchstaben von A bis Z, Ziffern und _ . - und der Name darf nicht darin vorkommen.</p>",
            "Neues Passwort", "Noch einmal", "Speichern",
            "Die beiden Passwörter sind nicht gleich. Bitte tippe sie noch einmal.", "Das Passwort ist gespeichert",
            $"<p>Geh zurück ins Spiel und melde dich als <b>{login.Name}</b> an.</p>"),
        "DK" => new(
            "da_dk", "Til:", "En ny adgangskode",
            $"<p>Har du glemt adgangskoden til <b>{login.Name}</b>? Du har en time til at vælge en ny.</p>",
            $"<p>Dit barn har glemt adgangskoden til <b>{login.Name}</b>. I har en time til at vælge en ny sammen.</p>",
            "Videre", "Hvis du ikke ventede denne mail, behøver du ikke gøre noget.", "Vælg en ny adgangskode",
            $"<p>Adgangskoden til <b>{login.Name}</b> skal have mindst 6 tegn med et bogstav og et tal. Brug kun bogstaver fra A til Z, tal og _ . - og ikke navnet.</p>",
            "Ny adgangskode", "Én gang til", "Gem",
            "De to adgangskoder er ikke ens. Skriv dem igen.", "Adgangskoden er gemt",
            $"<p>Gå tilbage til spillet, og log ind som <b>{login.Name}</b>.</p>"),
        _ => new(
            "en_us", "To:", "Choose a new password",
            $"<p>Have you forgotten the password of <b>{login.Name}</b>? You have an hour to choose a new one.</p>",
            $"<p>Your child has forgotten the password of <b>{login.Name}</b>. You have an hour to choose a new one together.</p>",
            "Go on", "If you did not expect this e-mail, there is nothing you need to do.", "Choose a new password",
            $"<p>The password of <b>{login.Name}</b> needs at least 6 characters, with a letter and a digit. Use only the letters A to Z, digits and _ . - and leave the name out of it.</p>",
            "New password", "Once more", "Save",
            "The two passwords are not the same. Please type them again.", "Your password is saved",
            $"<p>Go back to the game and log in as <b>{login.Name}</b>.</p>"),
    };

    /// <summary>Says in the words of the game why a password is refused, or in English where the language has none for it yet.</summary>
    /// <param name="flaw">The key of the text.</param>
    /// <param name="content">The content pack, which holds the texts of the game.</param>
    public string Explain(string flaw, ContentFiles content) => new[] { Locale, "en_us" }
        .Select(locale => (string?)content.Json($"texts/Account/Registration/{locale}.json", new JObject())["zephra"]?[flaw]).First(text => text is not null)!;

    /// <summary>
    /// Serves the first visit and the repeat after a refusal: without a problem the status is 200,
    /// with one it is 422 and the sentence stands above the rules. The form names no action, so the
    /// browser posts to the address it came from, query and token included. Both fields come back
    /// empty, and their limits bind only the browser.
    /// </summary>
    public Reply AskPage(string? problem, Html note) => Html.Page(Title, Html.Of($"""
        <form method="post">
        {(problem is null ? Html.None : Html.Of($"""<p class="problem">{problem}</p>"""))}
        {Html.Of(Rules)}
        <label>{New} <input type="password" name="password" autocomplete="new-password" maxlength="100" required autofocus></label>
        <label>{Again} <input type="password" name="repeated" autocomplete="new-password" maxlength="100" required></label>
        {note}
        <button>{Save}</button>
        </form>
        """), problem is null ? 200 : 422, Language);

    /// <summary>
    /// Passes the language by name because the status before it is left at its default.
    /// </summary>
    public Reply SavedPage() => Html.Page(SavedTitle, Html.Of(Saved), language: Language);
}
