using Engine.UI;
using Zephra.Net;

namespace Zephra.UI;

/// <summary>A text on a background that grows with it, as in chat messages.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class TextBubbleUI : UIBaseStyleable<TextBubbleStyle>
{
    public const string TypeName = "text-bubble";
    public const string TextBubbleAlignmentKey = "textbubble-alignment";
    public const string VerticalFitKey = "vertical-key";
    public const string HorizontalFitKey = "horizontal-key";
    public const int DefaultAlignment = 0;

    /// <summary>The width for which the text is measured if the padding leaves no room for it.</summary>
    private const float SmallestWidth = 100f;

    private SizeFitter sizeFitter = null!;
    private string localizeKey = "";

    /// <summary>Negative until the text has been measured; so is the width.</summary>
    private float preferredHeight;
    private float preferredWidth;

    public TextUI Text { get; private set; } = null!;

    public ImageUI Background { get; private set; } = null!;

    /// <summary>Places the frame in the bubble.</summary>
    public RowGroup MarginLayout { get; private set; } = null!;

    /// <summary>Places the text in the frame.</summary>
    public ColumnGroup PaddingLayout { get; private set; } = null!;

    public ChildAlignment TextBubbleAlignment
    {
        get => MarginLayout.Alignment;
        set => MarginLayout.Alignment = value;
    }

    public override bool IsInteractable
    {
        get => base.IsInteractable;
        set => base.IsInteractable = Background.IsInteractable = Text.IsInteractable = value;
    }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        sizeFitter = SceneObject.AddComponent<SizeFitter>();
        sizeFitter.Vertical = FitMode.Preferred;
        MarginLayout = SceneObject.AddComponent<RowGroup>();
        MarginLayout.ExpandsWidth = MarginLayout.ExpandsHeight = false;
        PaddingLayout = Transform.AddPart<ColumnGroup>("Frame");
        PaddingLayout.ExpandsWidth = PaddingLayout.ExpandsHeight = false;
        PaddingLayout.Padding = new Padding(5, 5, 5, 5);

        Background = PaddingLayout.Transform.AddElement<ImageUI>("BackgroundImage");
        Background.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        Text = PaddingLayout.Transform.AddElement<TextUI>("Text");
        Text.SceneObject.AddComponent<WrappedWidth>().Room = () =>
            sizeFitter.Horizontal == FitMode.Off ? RectTransform.Width - PaddingLayout.Padding.Along(0) : 0f;
    }

    /// <summary>Shows a text as it is, without reading tags in it.</summary>
    public void SetText(string? value) => SetValueOverride(value);

    public void SetValueOverride(string? value)
    {
        Text.SetValueOverride(value);
        ForgetSizes();
    }

    public void SetLocalizeKey(string? value, object?[]? formatItems = null)
    {
        Text.SetLocalizeKey(value, formatItems);
        ForgetSizes();
    }

    /// <summary>Shows a message and marks the words that the safety filter has found in it.</summary>
    public void SetTextAndHighlightWords(string? value, FilteringInfo highlightedWords)
    {
        Text.SetMarkup(FilteredWords.Mark(value ?? "", highlightedWords, Text.Text.Font));
        ForgetSizes();
    }

    /// <summary>The height that the bubble needs in a given width. It is measured only once for each text.</summary>
    public float GetHeight(float maxWidth)
    {
        if (preferredHeight >= 0f)
            return preferredHeight;

        var padding = PaddingLayout.Padding;
        var width = maxWidth - padding.Along(0);
        return preferredHeight = Text.Text.GetPreferredSize(width > 0f ? width : SmallestWidth, 0f).Y + padding.Along(1);
    }

    /// <summary>The width that the bubble needs in a given height. It is measured only once for each text.</summary>
    public float GetWidth(float maxHeight)
    {
        if (preferredWidth >= 0f)
            return preferredWidth;

        var padding = PaddingLayout.Padding;
        return preferredWidth = Text.Text.GetPreferredSize(0f, maxHeight - padding.Along(1)).X + padding.Along(0);
    }

    public override bool IsFullyLoaded() => Background.IsFullyLoaded();

    public override void WaitForFullyLoaded() => WaitFor(Background);

    public override void CleanStyle()
    {
        Background.CleanStyle();
        Text.CleanStyle();
        PaddingLayout.Padding = default;
    }

    public override void SetStyleProperties(Style? style)
    {
        if (style is not TextBubbleStyle { Data: var data })
            return;

        Background.SetStyleProperties(data.BackgroundStyle);
        Text.SetStyleProperties(data.GetTextStyleData());
        PaddingLayout.Padding = data.Padding;
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        if (data.TryGetInt(TextBubbleAlignmentKey, out var alignment))
            TextBubbleAlignment = (ChildAlignment)alignment;
        if (data.TryGetString(TextUI.LocalizeKey, out var key) && key != localizeKey)
        {
            localizeKey = key ?? "";
            SetLocalizeKey(localizeKey);
        }

        sizeFitter.Vertical = (FitMode)data.IntOr(VerticalFitKey, (int)sizeFitter.Vertical);
        sizeFitter.Horizontal = (FitMode)data.IntOr(HorizontalFitKey, (int)sizeFitter.Horizontal);
        Text.TextSizeSettings.FromData(data);
        base.OnSetPropertiesFromData(data);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        data.AddIfValid(TextUI.LocalizeKey, localizeKey);
        data.Add(VerticalFitKey, (int)sizeFitter.Vertical);
        data.Add(HorizontalFitKey, (int)sizeFitter.Horizontal);
        data.Add(TextBubbleAlignmentKey, (int)TextBubbleAlignment);
        Text.TextSizeSettings.ToData(data);
        base.OnToData(data);
    }

    private void ForgetSizes() => (preferredHeight, preferredWidth) = (-1f, -1f);
}
