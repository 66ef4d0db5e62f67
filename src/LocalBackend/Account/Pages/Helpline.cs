/*
 * Serves one fixed page of encouragement for each country that Cultures offers, as a separate
 * service whose Id ends with the country's code. All creates the services, and Map chooses the
 * text by country: German for "de", Danish for "dk", English for the others. A country added to
 * Cultures thus gets the English page without a change here.
 */
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>A page for children who need help. It contains no phone number, because a wrong or outdated one would do harm.</summary>
internal sealed class Helpline(string region) : IService
{
    /// <summary>
    /// The switch in Map expects lower case. The invariant form matters on a Turkish machine, where
    /// "FI" would otherwise get a dotless i and a different Id.
    /// </summary>
    public static IEnumerable<IService> All => Cultures.Regions.Select(region => new Helpline(region.ToLowerInvariant()));

    public string Id => "helpline-" + region;

    public void Map(Routes routes) => routes.Get("", Access.Anyone, _ => region switch
    {
        "de" => Page(
            "de",
            "Du bist nicht allein",
            "Sprich mit einem Erwachsenen, dem du vertraust: mit deinen Eltern, jemandem aus der Familie oder aus der Schule.",
            "In deinem Land gibt es ein Hilfetelefon für Kinder. Suche nach „Hilfetelefon für Kinder“ oder frag einen Erwachsenen nach der Nummer.",
            "Wenn jemand gerade in Gefahr ist, hol sofort einen Erwachsenen oder wähle den Notruf."),
        "dk" => Page(
            "da",
            "Du er ikke alene",
            "Tal med en voksen, du stoler på: dine forældre, en anden i familien eller en lærer.",
            "I dit land findes der en hjælpelinje for børn. Søg efter »hjælpelinje for børn«, eller spørg en voksen om nummeret.",
            "Hvis nogen er i fare lige nu, så hent straks en voksen, eller ring til alarmcentralen."),
        _ => Page(
            "en",
            "You are not alone",
            "Talk to an adult you trust: a parent, somebody else in your family, or a teacher.",
            "Your country has a helpline for children. Search for “child helpline” and the name of your country, or ask an adult for the number.",
            "If somebody is in danger right now, get an adult at once or call the emergency number."),
    });

    /// <summary>
    /// Takes plain texts, escapes them and puts each into its own paragraph.
    /// </summary>
    private static Reply Page(string language, string title, params string[] paragraphs) =>
        Html.Page(title, Html.Join(paragraphs.Select(text => Html.Of($"<p>{text}</p>"))), language: language);
}
