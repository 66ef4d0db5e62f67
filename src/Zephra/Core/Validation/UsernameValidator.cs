/*
 * Checks a name in a fixed order, in which the first broken rule decides the result: the length,
 * then the characters from left to right, then the number of words. Validate runs all three steps.
 * ValidateLength and ValidateCharacters can also be called alone, for example while a name is
 * being typed, but they do not apply the limit on words.
 */
using System.Text.RegularExpressions;

namespace Zephra.Core;

/// <summary>The rules for names that players give themselves.</summary>
/// <param name="culture">The player's culture, such as "de-DE". Its letters are allowed in addition to the English ones.</param>
public sealed partial class UsernameValidator(string? culture)
{
    public const int MinimumLength = 4;
    public const int MaximumLength = 25;
    public const int AllowedDigitAmount = 4;
    public const int AllowedWordAmount = 3;
    public const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    public const string Digits = "0123456789";
    public const string AllowedSpecialCharacters = " -_";
    public const string DefaultAllowedCharacters = Letters + Digits + AllowedSpecialCharacters;
    public const string ErrorTooShort = "TooShort";
    public const string ErrorTooLong = "TooLong";
    public const string ErrorTooManyDigits = "TooManyDigits";
    public const string ErrorConsecutiveSpace = "TwoSpaces";
    public const string ErrorInvalidCharacter = "InvalidChar";
    public const string ErrorTooManyWords = "TooManyWords";

    public static readonly IReadOnlyDictionary<string, string> CountrySpecificAllowedCharacters = new Dictionary<string, string>
    {
        ["da-DK"] = "ÆæØøÅå",
        ["nl-NL"] = "ÀàÂâÉéÈèÊêËëÏï",
        ["fi-FI"] = "ÅåÄäÖö",
        ["fr-FR"] = "ÀÂÇÈÉÊËÎÏÔŒÙÛÜàâçèéêëîïôœùûü",
        ["de-DE"] = "ÄäÖöÜüẞß",
        ["nb-NO"] = "ÆæØøÅå",
        ["es-ES"] = "áÁéÉíÍóÓúÚñÑüÜ",
        ["pl-PL"] = "ĄĆĘŁŃÓŚŹŻąćęłńóśźż",
        ["sv-SE"] = "ÅåÄäÖö",
        ["tr-TR"] = "çÇğĞiİşŞıIüÜöÖ",
    };

    /// <summary>
    /// The lookup needs the exact key: "de-DE" adds its letters, while "de", "de-de" or null adds
    /// nothing and leaves the default characters.
    /// </summary>
    private readonly string allowedCharacters = DefaultAllowedCharacters + CountrySpecificAllowedCharacters.GetValueOrDefault(culture ?? "", "");

    public ValidationResult Validate(string? username, bool allowShortName = false)
    {
        var length = ValidateLength(username, allowShortName);
        if (!length.IsValid)
            return length;

        var characters = ValidateCharacters(username);
        // Words are counted only if the characters are valid, so a character error takes
        // precedence over too many words.
        return characters.IsValid && CountWords(username ?? "") > AllowedWordAmount ? new ValidationResult(ErrorTooManyWords) : characters;
    }

    /// <summary>
    /// A null name has length 0. With allowShortName there is no minimum, so even null and "" pass,
    /// but the maximum still applies.
    /// </summary>
    public ValidationResult ValidateLength(string? username, bool allowShortName = false) => (username?.Length ?? 0) switch
    {
        < MinimumLength when !allowShortName => new ValidationResult(ErrorTooShort),
        > MaximumLength => new ValidationResult(ErrorTooLong),
        _ => ValidationResult.Valid,
    };

    /// <summary>Returns the error of the first character that breaks a rule.</summary>
    public ValidationResult ValidateCharacters(string? username)
    {
        var digits = 0;
        // This start value is not a space, so a single leading space is not taken for the second
        // of two.
        var previous = '\0';
        foreach (var character in username ?? "")
        {
            // Digits are counted over the whole name, not only in a row: "Otter2024" passes, and a
            // fifth digit anywhere fails.
            if (char.IsAsciiDigit(character) && ++digits > AllowedDigitAmount)
                return new ValidationResult(ErrorTooManyDigits);
            if (character == ' ' && previous == ' ')
                return new ValidationResult(ErrorConsecutiveSpace);
            if (!allowedCharacters.Contains(character))
                return new ValidationResult(ErrorInvalidCharacter);

            previous = character;
        }

        return ValidationResult.Valid;
    }

    /// <summary>Counts also words that are written together, as in "SunnyOtter", but no single letters.</summary>
    private static int CountWords(string name) => GapBetweenWords().Split(name).Count(word => word.Length > 1);

    /// <summary>
    /// Splits at a separator, or at the empty position between a lowercase and an uppercase letter,
    /// where no character is lost. "SunnyOtterMaxLee" gives four words and is rejected by Validate,
    /// while "DJSunny" stays one word because no lowercase letter precedes its capitals.
    /// </summary>
    [GeneratedRegex(@"[ _-]|(?<=\p{Ll})(?=\p{Lu})")]
    private static partial Regex GapBetweenWords();
}
