/*
 * Returns each key as its own text and ignores the arguments, while numbers and dates get US
 * English cultures.
 */
using System.Globalization;

namespace Zephra.Localisation;

public sealed class LocalizationManager : ILocalizationManager
{
    public CultureInfo FormattingCulture { get; } = CultureInfo.GetCultureInfo("en-US");

    public CultureInfo DefaultDateCulture { get; } = CultureInfo.GetCultureInfo("en-US");

    public void Initialize()
    {
    }

    public bool TryTranslate(string key, out string value) => TryTranslate(key, null, out value);

    public bool TryTranslate(string key, object?[]? arguments, out string value)
    {
        // The key is handed out along with false, so the caller still has a text to show.
        value = key;
        return false;
    }

    public string Translate(string key, object?[]? arguments = null) => key;
}
