using Zephra.Assets;

namespace Vyx2.MiniGames;

/// <summary>A text for a label, either translated or as it is.</summary>
public sealed class LocaleProperties
{
    /// <summary>A localization key or the text itself; null for no text.</summary>
    public string? Locale { get; set; }

    public object?[]? FormatArgs { get; set; }

    /// <summary>Whether <see cref="Locale"/> is a localization key.</summary>
    public bool Translate { get; set; }

    /// <summary>Shows the text in a label. If there is no text, the label stays unchanged.</summary>
    public void Show(TemplateLocalize label)
    {
        if (Locale is null)
            return;

        if (Translate)
            label.SetKeyAndFormat(Locale, FormatArgs);
        else
            label.SetValue(Locale);
    }
}
