namespace Zephra.UI;

/// <summary>How long a message has to stay that leaves by itself, so that a child who reads slowly gets to its end.</summary>
public static class ReadingTime
{
    private const float SecondsPerLetter = 0.15f;

    /// <param name="key">The translation key of the message.</param>
    /// <param name="formatItems">The values for its placeholders.</param>
    /// <param name="atLeast">The seconds for which also a short message stays.</param>
    public static float Of(string? key, object?[]? formatItems, float atLeast) =>
        Math.Max(atLeast, SecondsPerLetter * Managers.LocalizationManager.Translate(key ?? "", formatItems).Length);
}
