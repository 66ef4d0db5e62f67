using System.Globalization;

namespace Zephra.Assets;

/// <summary>Gives the game's texts in the player's language.</summary>
public interface ILocalizationManager : IManager
{
    /// <summary>For showing numbers and dates to the player.</summary>
    CultureInfo FormattingCulture { get; }

    /// <summary>For reading stored dates.</summary>
    CultureInfo DefaultDateCulture { get; }

    bool TryTranslate(string key, out string value);

    bool TryTranslate(string key, object?[]? arguments, out string value);

    /// <summary>Gives the key itself where there is no text for it.</summary>
    string Translate(string key, object?[]? arguments = null);
}
