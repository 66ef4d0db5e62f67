using System.Numerics;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A text field with a placeholder that is shown while the field is empty.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class InputFieldUI : UIBaseStyleable<InputFieldStyle>
{
    public const string TypeName = "input-field";
    public const string LocalizeKey = TextUI.LocalizeKey;
    public const string ContentTypeKey = "input-content-type";
    public const string LineTypeKey = "input-line-type";
    public const string CharacterLimitKey = "input-character-limit";

    private const string DefaultTextKey = "defaultTextData";
    private const string InputTextKey = "inputTextData";
    private const string NextFieldKey = "next-input-field";
    private const string PreviousFieldKey = "previous-input-field";
    private const string DefaultFocusedKey = "default-focused";
    private const string SelectAllKey = "on-focus-select-all";

    private InputFieldUI? nextInputField;
    private InputFieldUI? previousInputField;
    private bool defaultFocused;

    /// <summary>Raised when the player presses Enter, unless Enter begins a new line.</summary>
    public event Action? OnSubmit;

    public ZepInputField InputField { get; private set; } = null!;

    /// <summary>The element that shows the typed text.</summary>
    public TextUI InputText { get; private set; } = null!;

    /// <summary>The placeholder.</summary>
    public TextUI DefaultText { get; private set; } = null!;

    public ImageUI Background { get; private set; } = null!;

    public RectTransform TextAreaRectangle { get; private set; } = null!;

    public Localize Localize => DefaultText.Localize;

    /// <summary>The greatest length of the text in UTF-16 code units; 0 for no limit.</summary>
    public int CharacterLimit
    {
        get => InputField.Limit;
        set => InputField.Limit = value;
    }

    public InputContentType ContentType
    {
        get => InputField.ContentType;
        set => InputField.ContentType = value;
    }

    public InputLineType LineType
    {
        get => InputField.LineType;
        set => InputField.LineType = value;
    }

    public override bool IsInteractable
    {
        get => base.IsInteractable;
        set
        {
            base.IsInteractable = value;
            InputField.IsInteractable = value;
        }
    }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        RectTransform.SizeDelta = new Vector2(400f, 80f);
        Background = Transform.AddElement<ImageUI>("Background");
        TextAreaRectangle = Transform.AddPart<RectMask>("TextArea").RectTransform;
        DefaultText = TextAreaRectangle.AddElement<TextUI>("PlaceholderText");
        DefaultText.IsInteractable = false;
        InputText = TextAreaRectangle.AddElement<TextUI>("InputText");
        InputText.IsInteractable = false;
        InputText.Localize.ForgetLabel();

        InputField = SceneObject.AddComponent<ZepInputField>();
        InputField.Target = Background.Image;
        InputField.Viewport = TextAreaRectangle;
        InputField.Placeholder = DefaultText.Text;
        InputField.Display = InputText.Text;
        InputField.Submitted.Add(_ => SendEnteredText());
        InputField.Left += GoOn;
        InputText.TextSizeSettings.Changed += _ => ShowAsInput();
    }

    public void SendEnteredText() => Receivers.Tell(OnSubmit, receiver => receiver());

    public string GetEnteredText() => InputField.Text;

    public string GetEnteredTextTrimmed() => InputField.Text.Trim();

    public void SetText(string text) => InputField.Text = text;

    public void SetTextWithoutNotify(string text) => InputField.SetSilently(text);

    public void Clear() => SetText("");

    public void SetFocus() => InputField.SetFocus();

    public override bool IsFullyLoaded() => Background.IsFullyLoaded();

    public override void WaitForFullyLoaded() => WaitFor(Background);

    public override void CleanStyle()
    {
        Background.CleanStyle();
        DefaultText.CleanStyle();
        InputText.CleanStyle();
        ShowAsInput();
        TextAreaRectangle.FitToParentWithRelativePadding(InputFieldStyle.DefaultPadding);
    }

    public override void SetStyleProperties(Style? style)
    {
        if (style is not InputFieldStyle { Data: var data })
            return;

        Background.SetStyleProperties(data.GetBackgroundStyleData());
        InputText.SetStyleProperties(data.GetTextStyleData());
        DefaultText.SetStyleProperties(data.GetPlaceholderStyleData());
        ShowAsInput();
        TextAreaRectangle.FitToParentWithRelativePadding(data.Padding);
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        if (data.TryGetString(LocalizeKey, out var key))
            Localize.SetKey(key);
        LineType = data.GetEnumFromInt(LineTypeKey, LineType);
        ContentType = data.GetEnumFromInt(ContentTypeKey, ContentType);
        if (data.TryGetInt(CharacterLimitKey, out var limit))
            CharacterLimit = limit;
        if (data.TryGetDict(DefaultTextKey, out var defaultText))
            DefaultText.TextSizeSettings.FromData(defaultText);
        if (data.TryGetDict(InputTextKey, out var inputText))
            InputText.TextSizeSettings.FromData(inputText);
        nextInputField = ReadField(data, NextFieldKey, nextInputField);
        previousInputField = ReadField(data, PreviousFieldKey, previousInputField);

        var wasFocused = defaultFocused;
        data.TryGetBool(DefaultFocusedKey, out defaultFocused, defaultFocused);
        if (defaultFocused && !wasFocused)
            SetFocus();
        if (data.TryGetBool(SelectAllKey, out var selectAll))
            InputField.SelectsAllOnFocus = selectAll;
        base.OnSetPropertiesFromData(data);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        data.Add(LocalizeKey, DefaultText.GetKey());
        data.Add(ContentTypeKey, (int)ContentType);
        data.Add(LineTypeKey, (int)LineType);
        data.Add(CharacterLimitKey, CharacterLimit);
        data.Add(DefaultTextKey, SizesOf(DefaultText));
        data.Add(InputTextKey, SizesOf(InputText));
        data.AddIfValid(NextFieldKey, nextInputField.OrNull()?.InstanceId);
        data.AddIfValid(PreviousFieldKey, previousInputField.OrNull()?.InstanceId);
        data.Add(DefaultFocusedKey, defaultFocused);
        data.Add(SelectAllKey, InputField.SelectsAllOnFocus);
        base.OnToData(data);
    }

    /// <summary>If the layout gives this field the focus by default, it gets the keyboard each time it appears.</summary>
    protected override void OnEnabled()
    {
        if (defaultFocused)
            SetFocus();
    }

    private static Dictionary<string, object?> SizesOf(TextUI text)
    {
        var data = new Dictionary<string, object?>();
        text.TextSizeSettings.ToData(data);
        return data;
    }

    private InputFieldUI? ReadField(Dictionary<string, object?> data, string key, InputFieldUI? present) =>
        data.TryGetString(key, out var id) ? ParentUILoadable?.TryGetComponentById<InputFieldUI>(id) : present;

    /// <summary>Moves the focus to the next field or the previous one. If there is no previous field, both ways lead to the next.</summary>
    private void GoOn(bool backwards)
    {
        var target = (backwards ? previousInputField.OrNull() : null) ?? nextInputField.OrNull();
        target?.SetFocus();
    }

    /// <summary>Overrides the style: typed text is shown without reading tags.</summary>
    private void ShowAsInput() => InputField.Display = InputText.Text;
}
