using System.Globalization;

namespace Zephra.Assets;

/// <summary>Gives the game's texts in the player's language.</summary>
public interface ILocalizationManager : IManager
{
    /// <summary>The culture for showing numbers and dates to the player.</summary>
    CultureInfo FormattingCulture { get; }

    /// <summary>The culture for reading stored dates.</summary>
    CultureInfo DefaultDateCulture { get; }

    bool TryTranslate(string key, out string value);

    bool TryTranslate(string key, object?[]? arguments, out string value);

    /// <summary>Gives the key's text, or the key itself if it has none.</summary>
    string Translate(string key, object?[]? arguments = null);
}
