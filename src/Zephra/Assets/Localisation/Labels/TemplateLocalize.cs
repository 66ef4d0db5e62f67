using Engine.Text;

namespace Zephra.Assets;

/// <summary>Keeps a label of a template in the player's language.</summary>
public sealed class TemplateLocalize : Component
{
    private string? key;
    private object?[]? formatArgs;
    private object? shownTexts;
    private bool showsLiteral;

    [Authored]
    public TextGraphic? Text { get; private set; }

    public string? Key
    {
        get => key;
        set
        {
            key = value;
            Refresh();
        }
    }

    [NotAuthored]
    public object?[]? FormatArgs
    {
        get => formatArgs;
        set
        {
            formatArgs = value;
            Refresh();
        }
    }

    public void SetLabel(TextGraphic label) => Text = label;

    public void SetKeyAndFormat(string? localeKey, params object?[]? arguments)
    {
        (key, formatArgs) = (localeKey, arguments);
        Refresh();
    }

    /// <summary>Shows a text as it is, until the language changes.</summary>
    public void SetValue(string value)
    {
        showsLiteral = true;
        if (Text.IsAlive())
            Text.Text = value;
    }

    public void Refresh()
    {
        if (!Text.IsAlive() || string.IsNullOrEmpty(key))
            return;

        // A key that ends with "}" belongs to a text with placeholders. The label stays empty until their arguments are known.
        showsLiteral = false;
        Text.Text = formatArgs is null && key.EndsWith('}') ? "" : Managers.LocalizationManager.Translate(key, RichText.Escape(formatArgs));
    }

    protected override void OnStarted()
    {
        if (!showsLiteral)
            Refresh();
    }

    protected override void OnEnabled()
    {
        var texts = Managers.LocalizationManager;
        texts.Changed += Refresh;

        // The language may have changed while the label was disabled.
        if (shownTexts is not null && shownTexts != texts.KeyToValue && !showsLiteral)
            Refresh();
    }

    protected override void OnDisabled()
    {
        var texts = Managers.LocalizationManager;
        texts.Changed -= Refresh;
        shownTexts = texts.KeyToValue;
    }
}
