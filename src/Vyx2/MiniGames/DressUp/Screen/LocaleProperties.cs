using Zephra.Assets;

namespace Vyx2.MiniGames;

/// <summary>A text that a screen shows.</summary>
public sealed class LocaleProperties
{
    /// <summary>A key or the text itself; null for none.</summary>
    public string? Locale { get; set; }

    public object?[]? FormatArgs { get; set; }

    /// <summary>Whether it is a key.</summary>
    public bool Translate { get; set; }

    /// <summary>Where there is no text yet, the label keeps its own.</summary>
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
