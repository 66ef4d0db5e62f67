using System.Globalization;
using ContentFormat;

namespace Zephra.Assets;

/// <summary>The codes of the player's language and of all available ones.</summary>
public sealed class LocalizationLanguage
{
    public const string DEFAULT_LANGUAGE = Languages.Default;

    private string selectedLanguage = DEFAULT_LANGUAGE;

    public event Action? SelectedLanguageChanged;

    public static IReadOnlyList<string> AvailableLanguages => Languages.All;

    public string SelectedLanguage
    {
        get => selectedLanguage;
        set
        {
            selectedLanguage = value;
            Receivers.Tell(SelectedLanguageChanged, static receiver => receiver());
        }
    }

    /// <summary>The selected language in a form such as "nb_NO".</summary>
    public string SelectedLanguageIso => Languages.ToIso(selectedLanguage);

    /// <param name="country">The country's code in two small letters, such as "de".</param>
    public string GetLanguageByCountry(string country) => Find(code => code[3..] == country);

    public void SetLanguageByOperatingSystem() =>
        SelectedLanguage = Find(static code => code[..2] == CultureInfo.CurrentUICulture.TwoLetterISOLanguageName);

    private static string Find(Func<string, bool> fits) => AvailableLanguages.FirstOrDefault(fits, DEFAULT_LANGUAGE);
}
