using Engine.Input;
using Engine.Text;

namespace Engine.UI;

/// <summary>A field for typing text. It receives the keyboard's input while its object is selected.</summary>
public class InputField : Control, IDragHandler, ILayoutElement
{
    private const int LongestName = 50;

    private readonly TextEditor editor = new();
    private readonly FieldView view;
    private readonly FieldKeys keys;
    private TextGraphic? display;
    private Graphic? placeholder;
    private RectTransform? viewport;
    private InputLineType lineType;
    private bool hidesText;
    private bool? selectsAll;
    private bool isViewStale = true;

    public InputField()
    {
        view = new FieldView(this, editor);
        keys = new FieldKeys(this, editor, view);
    }

    /// <summary>Raised with the new text after each change, except for those by <see cref="SetSilently"/> and <see cref="Correct"/>.</summary>
    public Listeners<string> Changed { get; set; } = new();

    /// <summary>Raised when the player presses Enter, unless that begins a new line.</summary>
    public Listeners<string> Submitted { get; set; } = new();

    public Listeners<string> Selected { get; set; } = new();

    public Listeners<string> Deselected { get; set; } = new();

    /// <summary>The graphic that shows the text.</summary>
    public TextGraphic? Display
    {
        get => display.OrNull();
        set
        {
            display = value;
            ShowText();
        }
    }

    /// <summary>A graphic that is shown while the field is empty.</summary>
    public Graphic? Placeholder
    {
        get => placeholder.OrNull();
        set
        {
            placeholder = value;
            ShowText();
        }
    }

    /// <summary>The rectangle in which the text is visible; a long text scrolls behind it. The default is the field's own rectangle.</summary>
    public RectTransform Viewport
    {
        get => viewport.OrNull() ?? RectTransform;
        set
        {
            viewport = value;
            isViewStale = true;
        }
    }

    public InputContentType ContentType
    {
        get;
        set
        {
            field = value;
            editor.Validator = value.Validator();
            if (value != InputContentType.Custom)
                HidesText = value.IsHidden();
        }
    }

    /// <summary>Decides which typed characters are inserted, instead of the rule of the content type.</summary>
    public TextValidator? Validator
    {
        set => editor.Validator = value;
    }

    public InputLineType LineType
    {
        get => lineType;
        set
        {
            lineType = value;
            editor.IsMultiLine = value != InputLineType.Single;
            ShowText();
        }
    }

    /// <summary>The maximum length of the text in UTF-16 units; 0 for no limit.</summary>
    public int Limit
    {
        get => editor.Limit;
        set => editor.Limit = Math.Max(0, value);
    }

    /// <summary>Whether the field shows dots instead of characters. Hidden text is never copied to the clipboard.</summary>
    public bool HidesText
    {
        get => hidesText;
        set
        {
            hidesText = value;
            editor.HasWords = !value;
            ShowText();
        }
    }

    /// <summary>Whether the player can only select and copy the text, but not change it.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>Whether the placeholder stands in place of the text, which stays as it is until the field opens again.</summary>
    [NotAuthored]
    public bool IsClosed
    {
        get;
        set
        {
            if (value == field)
                return;

            field = value;
            if (value)
                Deactivate();
            Enabled = !value;
            ShowText();
            view.Update();
        }
    }

    /// <summary>
    /// Whether the field selects its whole text when it gets the focus, so that typing replaces it. By
    /// default, only fields with a single line do, if their limit leaves no room for whole sentences.
    /// </summary>
    public bool SelectsAllOnFocus
    {
        get => selectsAll ?? (lineType == InputLineType.Single && Limit is > 0 and <= LongestName);
        set => selectsAll = value;
    }

    /// <summary>The name of the object that shows the caret. It has the same parent as the text.</summary>
    public string CaretName { get; set; } = "Caret";

    public float CaretWidth { get; set; } = 2f;

    public Color SelectionColor { get; set; } = new(0.4f, 0.65f, 1f, 0.5f);

    public string Text
    {
        get => editor.Text;
        set => Edit(() => editor.SetText(value));
    }

    [NotAuthored]
    public int Caret
    {
        get => editor.Caret;
        set => Edit(() => editor.MoveTo(value));
    }

    public string SelectedText => editor.SelectedText;

    /// <summary>The rectangle in which the caret is drawn; null until the field is first shown.</summary>
    public RectTransform? CaretTransform => view.Caret;

    public bool IsFocused { get; private set; }

    /// <summary>The height that the field needs to show all its lines.</summary>
    public float PreferredHeight
    {
        get
        {
            if (Display is not { } shown)
                return 0f;

            var text = Text.Length == 0 && Placeholder is TextGraphic hint ? hint : shown;
            var lines = MathF.Max(text.GetPreferredSize(text.RectTransform.Width, 0f).Y, shown.CaretArea(0).Height);
            return lines + RectTransform.Height - shown.RectTransform.Height;
        }
    }

    public void SetSilently(string text)
    {
        editor.SetText(text);
        ShowText();
    }

    /// <summary>Replaces the text silently, as a part of what the player has just typed. He can still undo his steps.</summary>
    public void Correct(string text)
    {
        editor.Correct(text);
        ShowText();
    }

    /// <summary>
    /// Gives the keyboard's focus to the field. Refused while the selection is changing; see
    /// <see cref="UIEvents.IsChangingSelection"/>.
    /// </summary>
    public void Activate()
    {
        if (!IsInteractable || !IsActiveAndEnabled || IsFocused)
            return;

        if (App.Events.Selected == SceneObject)
            TakeFocus();
        else
            App.Events.Select(SceneObject);
    }

    public void Deactivate()
    {
        if (App.Events.Selected == SceneObject && !App.Events.IsChangingSelection)
            App.Events.Select(null);
        else
            LoseFocus();
    }

    public void MoveToEnd() => Caret = Text.Length;

    public override void OnSelected()
    {
        base.OnSelected();
        if (IsInteractable)
            TakeFocus();
    }

    public override void OnDeselected()
    {
        base.OnDeselected();
        LoseFocus();
        Deselected.Invoke(Text);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!e.IsPrimary || !IsInteractable)
            return;

        var hadFocus = IsFocused;
        Activate();
        if (!IsFocused || (!hadFocus && SelectsAllOnFocus))
            return;

        view.Compose("", 0);
        var place = view.PlaceAt(e.Position, e.PressCamera);
        Edit(() =>
        {
            if (e.Clicks == 1)
                editor.MoveTo(place, extend: hadFocus && App.Input.Modifiers.HasFlag(KeyModifiers.Shift));
            else if (e.Clicks == 2)
                editor.SelectWord(place);
            else
                editor.SelectAll();
        });
    }

    public virtual void OnDragBegan(PointerEvent e)
    {
        if (e.IsPrimary && IsFocused && e.Clicks == 1)
            editor.MoveTo(view.PlaceAt(e.PressPosition, e.PressCamera));
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (e.IsPrimary && IsFocused)
            Edit(() => editor.MoveTo(view.PlaceAt(e.Position, e.PressCamera), extend: true));
    }

    public virtual void OnDragEnded(PointerEvent e)
    {
    }

    public override void OnTyped(TextInput step)
    {
        if (IsFocused)
            Take(step);
    }

    float ILayoutElement.MinSize(int axis) => -1f;

    float ILayoutElement.PreferredSize(int axis) => axis == 1 && lineType != InputLineType.Single ? PreferredHeight : -1f;

    float ILayoutElement.FlexibleSize(int axis) => -1f;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowText();
        view.Update();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        LoseFocus();
    }

    protected override void OnInteractableChanged()
    {
        if (!IsInteractable && IsFocused)
            Deactivate();
    }

    protected override void OnRectChanged() => isViewStale = true;

    protected override void OnLateFrame()
    {
        if (!IsFocused && !isViewStale)
            return;

        isViewStale = false;
        view.Update();
    }

    private void Take(TextInput step)
    {
        switch (step.Kind)
        {
            case TextInputKind.Typed:
                view.Compose("", 0);
                if (!IsReadOnly)
                    Edit(() => editor.Type(step.Text));
                break;
            case TextInputKind.Composition when !IsReadOnly:
                if (step.Text.Length > 0 && editor.HasSelection)
                    Edit(() => editor.DeleteBack());
                view.Compose(step.Text, step.Caret);
                view.RestartBlinking();
                break;

            // While an input method composes characters, it handles the keys itself.
            case TextInputKind.KeyPress when !view.IsComposing:
                Press(step);
                break;
        }
    }

    private void Press(TextInput step)
    {
        switch (step.Key)
        {
            case Key.Enter or Key.KeypadEnter when lineType != InputLineType.MultiNewLine:
                if (!step.IsRepeated)
                    Submitted.Invoke(Text);
                break;
            case Key.Enter or Key.KeypadEnter when !IsReadOnly:
                Edit(() => editor.Type("\n"));
                break;
            case Key.Escape:
                Deactivate();
                break;
            default:
                Edit(() => keys.Press(step.Key, step.Modifiers));
                break;
        }
    }

    /// <summary>Applies a change to the editor and reports the text if it is a new one.</summary>
    private void Edit(Action change)
    {
        var before = Text;
        change();
        view.RestartBlinking();
        isViewStale = true;
        if (Text == before)
            return;

        ShowText();
        Changed.Invoke(Text);
    }

    private void ShowText()
    {
        isViewStale = true;
        view.ShowText();
        if (lineType != InputLineType.Single && IsActiveAndEnabled)
            App.Layout.MarkForRebuild(RectTransform);
    }

    private void TakeFocus()
    {
        IsFocused = true;
        if (SelectsAllOnFocus)
            editor.SelectAll();
        view.RestartBlinking();
        view.Update();
        Selected.Invoke(Text);
    }

    private void LoseFocus()
    {
        if (!IsFocused)
            return;

        IsFocused = false;
        var unfinished = view.Composition;
        view.Compose("", 0);
        view.StopInput();
        isViewStale = true;

        // The input method forgets its last word here, but the player has seen it in the text.
        if (unfinished.Length > 0)
            Edit(() => editor.Type(unfinished));
    }
}
