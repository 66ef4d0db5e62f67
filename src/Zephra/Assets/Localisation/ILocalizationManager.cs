using System.Globalization;

namespace Zephra.Assets;

/// <summary>Gives the game's texts in the player's language.</summary>
public interface ILocalizationManager : IManager
{
    /// <summary>The culture of the player's country, for showing numbers and short dates.</summary>
    CultureInfo FormattingCulture { get; }

    /// <summary>The culture of the language in which the texts are, for dates with the name of a month or weekday.</summary>
    CultureInfo WordsCulture { get; }

    /// <summary>The culture for reading stored dates.</summary>
    CultureInfo DefaultDateCulture { get; }

    bool TryTranslate(string key, out string value);

    bool TryTranslate(string key, object?[]? arguments, out string value);

    /// <summary>Gives the key's text, or the key itself if it has none.</summary>
    string Translate(string key, object?[]? arguments = null);
}
