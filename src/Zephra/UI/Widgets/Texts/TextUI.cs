using System.Numerics;
using Engine.Text;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A text that is translated into the player's language, or set by code.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class TextUI : UIBaseStyleable<TextStyle>
{
    public const string TypeName = "text";
    public const string LocalizeKey = "localize-key";

    private const float DisabledAlpha = 0.5f;

    private static readonly StaticState<TextStyleData> Default = new(TextStyleData.CreateDefault);

    private float originalAlpha = 1f;
    private bool isDisabled;
    private bool isStyledRich;

    /// <summary>Whether tags in the present text are read; null leaves the decision to the style.</summary>
    private bool? hasMarkup;

    public TextUI() => TextSizeSettings.Changed += OnTextSizingChanged;

    /// <summary>The look of all texts without a style.</summary>
    public static TextStyleData DefaultStyleData => Default.Value;

    public TextGraphic Text { get; private set; } = null!;

    /// <summary>Holds the translation key, the values for its placeholders, and the text if code has set one.</summary>
    public Localize Localize { get; private set; } = null!;

    public TextSizeSettings TextSizeSettings { get; } = new();

    public override bool IsInteractable
    {
        get => base.IsInteractable;
        set
        {
            base.IsInteractable = value;
            Text.TakesHits = value;
        }
    }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        RectTransform.SizeDelta = new Vector2(250f, 80f);
        Text = SceneObject.AddComponent<TextGraphic>();
        Text.Format = Text.Format with { Font = StyleFonts.Text, IsRich = false };
        Text.Color = Color.Black;
        UpdateTextSizing();
        Localize = SceneObject.AddComponent<Localize>();
        Localize.SetTextComponent(Text);
        IsInteractable = true;
    }

    public void SetLocalizeKey(string? value, object?[]? formatItems = null)
    {
        SetHasMarkup(null);
        Localize.SetKey(value, formatItems);
    }

    /// <summary>Shows the same text in all languages. Tags in it are never read, because players may have written it.</summary>
    public void SetText(string? value) => SetValueOverride(value);

    public void SetValueOverride(string? value)
    {
        SetHasMarkup(false);
        Localize.SetValueOverride(value);
    }

    /// <summary>Shows a text and reads its tags. Parts that players wrote must be escaped.</summary>
    public void SetMarkup(string value)
    {
        SetHasMarkup(true);
        Localize.SetValueOverride(value);
    }

    public void SetLocalizeFormatItems(object?[] formatItems) => Localize.FormatItems = formatItems;

    public void SetLocalizeFormatItems(string data) => SetLocalizeFormatItems([data]);

    public string GetKey() => Localize.GetKey() ?? "";

    public string? GetText() => GetValue();

    public string? GetValue() => Localize.GetValue();

    /// <summary>Fades the text to show that it is disabled, or restores it. A change of style does not affect this.</summary>
    public void SetEnabled(bool value)
    {
        isDisabled = !value;
        Text.Color = Text.Color.WithAlpha(value ? originalAlpha : originalAlpha * DisabledAlpha);
    }

    public void ForceMeshUpdate() => Text.ForceRebuild();

    public void UpdateInlineStyleOverrides() => SetStyle(Style);

    public override bool IsFullyLoaded() => true;

    public override void WaitForFullyLoaded()
    {
    }

    public override void CleanStyle() => SetStyleProperties(DefaultStyleData);

    public override void SetStyleProperties(Style? style)
    {
        if (style is TextStyle textStyle)
            SetStyleProperties(textStyle.Data);
    }

    public void SetStyleProperties(TextStyleData? data)
    {
        if (data?.Font is null)
        {
            Log.Warning("Setting text style properties with a null style data or font");
            return;
        }

        StylerUtility.ApplyStyleToText(Text, data);
        isStyledRich = data.RichText;
        originalAlpha = data.Color.A;
        SetEnabled(!isDisabled);
        SetHasMarkup(hasMarkup);
        UpdateTextSizing();
    }

    /// <summary>Reads translation key and sizes from a layout. Elements that contain a label have them among their own properties.</summary>
    internal void ReadText(Dictionary<string, object?> data)
    {
        if (data.TryGetString(LocalizeKey, out var key))
            Localize.SetKey(key);
        TextSizeSettings.FromData(data);
    }

    /// <summary>Writes the properties that <see cref="ReadText"/> reads.</summary>
    internal void WriteText(Dictionary<string, object?> data)
    {
        data.Add(LocalizeKey, GetKey());
        TextSizeSettings.ToData(data);
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        ReadText(data);
        base.OnSetPropertiesFromData(data);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        WriteText(data);
        base.OnToData(data);
    }

    private void OnTextSizingChanged(TextSizeSettings settings) => UpdateTextSizing();

    private void UpdateTextSizing() => Text.Format = Text.Format with
    {
        Size = TextSizeSettings.FontSize,
        AutoSize = TextSizeSettings.BestFit,
        MinSize = TextSizeSettings.MinSize,
        MaxSize = TextSizeSettings.MaxSize,
        Alignment = TextSizeSettings.Alignment,
        LineSpacing = TextSizeSettings.LineSpacing,
        Overflow = TextSizeSettings.HorizontalOverflow,
        Wrapping = TextSizeSettings.EnableWrapping ? TextWrapping.On : TextWrapping.Off,
    };

    private void SetHasMarkup(bool? value)
    {
        hasMarkup = value;
        Text.IsRich = hasMarkup ?? isStyledRich;
    }
}
