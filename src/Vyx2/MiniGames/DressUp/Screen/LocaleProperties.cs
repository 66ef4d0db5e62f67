namespace Vyx2.MiniGames;

/// <summary>A text that a screen shows.</summary>
public sealed class LocaleProperties
{
    /// <summary>A key or the text itself; null for none.</summary>
    public string? Locale { get; set; }

    public object?[]? FormatArgs { get; set; }

    /// <summary>Whether it is a key.</summary>
    public bool Translate { get; set; }

    public void Show(Zephra.Assets.TemplateLocalize label)
    {
        if (Translate)
            label.SetKeyAndFormat(Locale, FormatArgs);
        else
            label.SetValue(Locale ?? "");
    }
}
