/*
 * Holds the selected language code, "en_us" at first, and tells subscribers about each assignment.
 * The codes are cut by position, language at 0 to 1 and country from 3, so a new entry must keep
 * that shape.
 */
using System.Globalization;

namespace Zephra.Localisation;

/// <summary>The player's language and those there are. A code is language and country: "nb_no".</summary>
public sealed class LocalizationLanguage
{
    public const string DEFAULT_LANGUAGE = "en_us";

    private string selectedLanguage = DEFAULT_LANGUAGE;

    public event Action? SelectedLanguageChanged;

    public static IReadOnlyList<string> AvailableLanguages { get; } =
        ["da_dk", "de_de", DEFAULT_LANGUAGE, "es_es", "fi_fi", "fr_fr", "nb_no", "nl_nl", "pl_pl", "sv_se", "tr_tr"];

    public string SelectedLanguage
    {
        get => selectedLanguage;
        set
        {
            // Stored before the receivers are told, so they read the new language. Assigning the
            // same code again tells them too.
            selectedLanguage = value;
            Receivers.Tell(SelectedLanguageChanged, static receiver => receiver());
        }
    }

    /// <summary>The selected language as "nb_NO".</summary>
    public string SelectedLanguageIso => selectedLanguage[..3] + selectedLanguage[3..].ToUpperInvariant();

    /// <param name="country">Two small letters.</param>
    public string GetLanguageByCountry(string country) => Find(code => code[3..] == country);

    /// <summary>
    /// A system in Swedish gives "sv", which selects "sv_se".
    /// </summary>
    public void SetLanguageByOperatingSystem() =>
        SelectedLanguage = Find(static code => code[..2] == CultureInfo.InstalledUICulture.TwoLetterISOLanguageName);

    /// <summary>
    /// The first match in list order wins, and with no match the result is "en_us".
    /// </summary>
    private static string Find(Func<string, bool> fits) => AvailableLanguages.FirstOrDefault(fits, DEFAULT_LANGUAGE);
}
