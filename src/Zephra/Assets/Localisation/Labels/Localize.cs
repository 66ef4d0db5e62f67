using Engine.Text;

namespace Zephra.Assets;

/// <summary>Keeps a label of a layout in the player's language, unless it was given a text of its own.</summary>
/// <remarks>If the label has no key, the text that it shows is taken as the key.</remarks>
public sealed class Localize : ZephraBehaviour
{
    [Authored]
    private string? key;

    [Authored]
    private TextGraphic? label;

    private object?[]? formatItems;
    private string? overridingValue;

    /// <summary>The arguments for the placeholders "{0}", "{1}" and so on in the text.</summary>
    [NotAuthored]
    public object?[]? FormatItems
    {
        get => formatItems;
        set
        {
            formatItems = value;
            Relocalize();
        }
    }

    public void SetTextComponent(TextGraphic text)
    {
        if (text == label)
            return;

        if (label.IsAlive())
            Log.Warning("Setting a text component in Localize when there is already another text component");
        label = text;
        Relocalize();
    }

    /// <summary>Stops translating the label, because other code sets its text, which must not be taken for a key.</summary>
    public void ForgetLabel() => label = null;

    public string? GetKey() => key;

    public TextGraphic? GetRichTextLabel() => label;

    public string? GetValue() => overridingValue ?? label.OrNull()?.Text ?? key;

    public void SetKey(string? newKey)
    {
        if (newKey != key)
            SetKey(newKey, formatItems);
    }

    public void SetKey(string? newKey, object?[]? newFormatItems)
    {
        overridingValue = null;
        (key, formatItems) = (newKey, newFormatItems);
        Relocalize();
        Write(Translate(newKey));
    }

    /// <summary>Shows a text that is the same in all languages, until another key is set.</summary>
    public void SetValueOverride(string? text)
    {
        overridingValue = text;
        if (label.IsAlive())
            label.Text = text ?? "";
    }

    public void Clear()
    {
        overridingValue = null;
        (key, formatItems) = (null, null);
        Relocalize();
        Write("");
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Managers.LocalizationManager.Changed += Relocalize;
    }

    protected override void OnEnabled() => Relocalize();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Managers.LocalizationManager.Changed -= Relocalize;
    }

    private static string? Translate(string? key)
    {
        if (key is null)
            return null;

        Managers.LocalizationManager.TryTranslate(key, out var text);
        return text;
    }

    private void Relocalize()
    {
        if (overridingValue is not null)
            SetValueOverride(overridingValue);
        else if (!string.IsNullOrEmpty(key))
            Write(Translate(key));
        else if (label.IsAlive())
            SetKey(label.Text);
    }

    private void Write(string? text)
    {
        if (!label.IsAlive())
            return;

        text ??= "";
        if (text.Length > 0 && formatItems is { Length: > 0 })
            LocalizationManager.TryFormat(ref text, RichText.Escape(formatItems)!);
        label.Text = text;
    }
}
