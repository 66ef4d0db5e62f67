using System.Globalization;

namespace Engine.UI;

/// <summary>What kind of text a field accepts. Files store these numbers, so they must stay the same.</summary>
public enum InputContentType
{
    Standard = 0,
    Autocorrected = 1,
    Integer = 2,
    Decimal = 3,
    Alphanumeric = 4,
    Name = 5,
    Email = 6,
    Password = 7,
    Pin = 8,
    Custom = 9,
}

/// <summary>Decides which characters each content type accepts.</summary>
internal static class InputContentTypes
{
    private const string EmailSigns = "@.!#$%&'*+-/=?^_`{|}~";

    public static bool IsHidden(this InputContentType type) => type is InputContentType.Password or InputContentType.Pin;

    public static TextValidator? Validator(this InputContentType type) => type switch
    {
        InputContentType.Integer => TakeInteger,
        InputContentType.Decimal => TakeDecimal,
        InputContentType.Alphanumeric => static (ref _, ref _, typed) => char.IsAsciiLetterOrDigit(typed) ? typed : '\0',
        InputContentType.Pin => static (ref _, ref _, typed) => char.IsAsciiDigit(typed) ? typed : '\0',
        InputContentType.Name => TakeName,
        InputContentType.Email => TakeEmail,
        _ => null,
    };

    private static char TakeInteger(ref string text, ref int caret, char typed)
    {
        if (typed == '-')
            return caret == 0 && !text.StartsWith('-') ? typed : '\0';

        return char.IsAsciiDigit(typed) && !IsBeforeSign(text, caret) ? typed : '\0';
    }

    /// <summary>Accepts a decimal number. Both point and comma are replaced by the decimal separator of the player's language.</summary>
    private static char TakeDecimal(ref string text, ref int caret, char typed)
    {
        if (typed is not ('.' or ','))
            return TakeInteger(ref text, ref caret, typed);

        var separator = CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator;
        var own = separator.Length == 1 ? separator[0] : '.';
        return text.Contains(own) || IsBeforeSign(text, caret) ? '\0' : own;
    }

    private static bool IsBeforeSign(string text, int caret) => caret == 0 && text.StartsWith('-');

    /// <summary>Accepts a name. Each of its words begins with a capital letter, and there are no double spaces.</summary>
    private static char TakeName(ref string text, ref int caret, char typed)
    {
        var before = caret > 0 ? text[caret - 1] : ' ';
        if (char.IsLetter(typed))
            return before == ' ' ? char.ToUpper(typed, CultureInfo.CurrentCulture) : typed;
        if (typed is ' ' or '\'' or '-')
            return char.IsLetter(before) && !(typed == ' ' && caret < text.Length && text[caret] == ' ') ? typed : '\0';

        return char.GetUnicodeCategory(typed) == UnicodeCategory.NonSpacingMark ? typed : '\0';
    }

    private static char TakeEmail(ref string text, ref int caret, char typed)
    {
        if (!char.IsLetterOrDigit(typed) && !EmailSigns.Contains(typed))
            return '\0';

        var isSecondAt = typed == '@' && text.Contains('@');
        var isSecondDot = typed == '.' && ((caret > 0 && text[caret - 1] == '.') || (caret < text.Length && text[caret] == '.'));
        return isSecondAt || isSecondDot ? '\0' : typed;
    }
}
