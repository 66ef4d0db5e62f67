/*
 * Chooses one language for a request from its Accept-Language header and looks texts up by their
 * English wording. The constructor settles the language and its table; the indexer then serves
 * plain texts, formats and the date pattern.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Translates the payment pages from English into the browser's language. Texts that the seed does not translate stay English.</summary>
internal sealed class Wording
{
    private const string English = "en";

    private readonly JObject? translations;

    public Wording(Backend backend, Call call)
    {
        var languages = backend.Content.Json("seed/payment-pages.json", new JObject());
        // The order of the header decides, not its weights: "de-AT,en;q=0.9" gives "de", then
        // "en", and the first that is English or a key of the seed wins.
        var wanted = (call.Header("Accept-Language") ?? "").Split(',').Select(entry => entry.Split('-', ';')[0].Trim().ToLowerInvariant());
        Language = wanted.FirstOrDefault(language => language == English || languages.ContainsKey(language)) ?? English;
        translations = languages[Language] as JObject;
    }

    public string Language { get; }

    private CultureInfo Culture => CultureInfo.GetCultureInfo(Language);

    public string this[string english] => (string?)translations?[english] ?? english;

    /// <summary>
    /// The key is the format with its placeholders, such as "Pay {0}", so a translation must number
    /// its arguments alike.
    /// </summary>
    public Html Say(FormattableString english) => Html.Of(FormattableStringFactory.Create(this[english.Format], english.GetArguments()));

    public string Number(decimal number) => number.ToString(decimal.IsInteger(number) ? "N0" : "N2", Culture);

    public string Day(DateTimeOffset time) => time.ToLocalTime().ToString(this["d MMMM yyyy"], Culture);
}
