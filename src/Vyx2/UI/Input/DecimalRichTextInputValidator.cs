using System.Globalization;
using Engine.UI;

namespace Vyx2.UI;

/// <summary>Allows a player to type only a decimal number, with his country's decimal separator and, if set, an upper limit.</summary>
public sealed class DecimalRichTextInputValidator
{
    private CultureInfo culture = CultureInfo.InvariantCulture;
    private string separator = ".";
    private int characterLimit;
    private float? upperLimit;

    /// <summary>Raised when the typed number was above the limit and has been replaced by it.</summary>
    public event Action? MaxBreachPrevented;

    public CultureInfo CurrentCulture
    {
        set
        {
            culture = value;
            var own = value.NumberFormat.NumberDecimalSeparator;
            if (own.Length == 1)
            {
                separator = own;
                return;
            }

            Report.Error($"The culture {own} has no decimal separator that the game knows");
        }
    }

    public float UpperLimit
    {
        set => upperLimit = value;
    }

    /// <summary>The field to validate; its character limit is taken over.</summary>
    public InputField InputField
    {
        set => characterLimit = value.Limit;
    }

    public static DecimalRichTextInputValidator CreateInstance(CultureInfo culture) => new() { CurrentCulture = culture };

    /// <summary>Inserts the character itself and returns a null character, so that the field inserts none; see <see cref="TextValidator"/>.</summary>
    public char Validate(ref string text, ref int caret, char typed)
    {
        if (characterLimit > 0 && text.Length >= characterLimit)
            return '\0';

        if (typed is '.' or ',')
        {
            if (!text.Contains(separator, StringComparison.Ordinal))
                text = text.Insert(caret++, separator);
        }
        else if (char.IsAsciiDigit(typed))
        {
            text = text.Insert(caret++, typed.ToString());
            if (upperLimit is { } limit && !(float.TryParse(text, NumberStyles.Float, culture, out var number) && number <= limit))
            {
                text = limit.ToString(culture);
                caret = text.Length;
                MaxBreachPrevented?.Invoke();
            }
        }

        return '\0';
    }
}
