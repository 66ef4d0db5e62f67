/*
 * Serves the code under test with texts from a dictionary, so that tests need no language files. A
 * test calls Install, which registers the instance with the injector, and may then fill Texts; the
 * look-ups read that dictionary at each call, so later entries count at once.
 */
using System.Globalization;
using Zephra.Assets;

namespace Zephra.Tests;

/// <summary>A language in which every text reads as its key, unless a test gives another one.</summary>
internal sealed class PlainTexts : ILocalizationManager
{
    public Dictionary<string, string> Texts { get; } = [];

    public CultureInfo FormattingCulture { get; set; } = CultureInfo.GetCultureInfo("en-US");

    public CultureInfo WordsCulture { get; set; } = CultureInfo.GetCultureInfo("en-US");

    public CultureInfo DefaultDateCulture => CultureInfo.GetCultureInfo("en-US");

    /// <summary>Lets the code under test find the language by look-up.</summary>
    public static PlainTexts Install()
    {
        var texts = new PlainTexts();
        ServiceLocator.GetInstance<IInjector>().Register<ILocalizationManager>(texts);
        return texts;
    }

    public void Initialize()
    {
    }

    public bool TryTranslate(string key, out string value)
    {
        // On a miss the value is still the key, and only the false result tells.
        value = Texts.GetValueOrDefault(key, key);
        return Texts.ContainsKey(key);
    }

    public bool TryTranslate(string key, object?[]? arguments, out string value)
    {
        value = Translate(key, arguments);
        return Texts.ContainsKey(key);
    }

    public string Translate(string key, object?[]? arguments)
    {
        var text = Texts.GetValueOrDefault(key, key);
        // Null arguments leave a text with {0} as it is; otherwise numbers are written the
        // invariant way, whatever FormattingCulture says.
        return arguments is null ? text : string.Format(CultureInfo.InvariantCulture, text, arguments);
    }
}
