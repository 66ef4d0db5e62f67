using Engine.Input;
using Engine.UI;

namespace Zephra.UI;

/// <summary>An input field that registers itself as the active one while it has the focus.</summary>
public sealed class ZepInputField : InputField
{
    /// <summary>The tint of the field that has the focus, also while text is being selected with the mouse.</summary>
    private static readonly Color FocusTint = Color.FromBytes(0xDD, 0xF1, 0xF3);

    /// <summary>Half as strong as the focus tint. Grey would look disabled.</summary>
    private static readonly Color HoverTint = Color.FromBytes(0xEE, 0xF8, 0xF9);

    /// <summary>The time of the last key press in this field; negative infinity before the first.</summary>
    public double TypedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>Raised when Tab is pressed to go to the next field; the argument is true for Shift+Tab, which goes to the previous one.</summary>
    public event Action<bool>? Left;

    /// <summary>Gives the field the keyboard focus and puts the caret behind the text.</summary>
    /// <param name="replacesText">Whether the text stays selected, as it is after a click into a field for names, so that typing replaces it.</param>
    public async void SetFocus(bool replacesText = false)
    {
        try
        {
            await App.Loop.Until(static () => !App.Events.IsChangingSelection, Lifetime);
            Activate();
            if (!replacesText)
                MoveToEnd();
        }
        catch (OperationCanceledException)
        {
            // The field was destroyed before it could get the focus.
        }
    }

    /// <summary>Makes the field a password field whose characters are visible or hidden.</summary>
    public void SetPasswordContentType(bool visible)
    {
        ContentType = InputContentType.Custom;
        HidesText = !visible;
    }

    public override void OnSelected()
    {
        RootUIContainer.ActiveInputField = RectTransform;
        base.OnSelected();
    }

    public override void OnDeselected()
    {
        ForgetActive();
        base.OnDeselected();
    }

    /// <summary>Reacts to Tab only once for each press, so that holding the key does not run through several fields.</summary>
    public override void OnTyped(TextInput step)
    {
        TypedAt = App.Clock.RealTime;
        base.OnTyped(step);
        if (IsFocused && step is { Kind: TextInputKind.KeyPress, Key: Key.Tab, IsRepeated: false })
            Left?.Invoke(step.Modifiers.HasFlag(KeyModifiers.Shift));
    }

    protected override void OnAttached()
    {
        base.OnAttached();
        Colors = Colors with { Highlighted = HoverTint, Pressed = FocusTint, Selected = FocusTint };
    }

    protected override void OnDisabled()
    {
        ForgetActive();
        base.OnDisabled();
    }

    /// <summary>Unregisters this field, unless another one has become the active field before this one was told that it lost the focus.</summary>
    private void ForgetActive()
    {
        if (RootUIContainer.ActiveInputField == RectTransform)
            RootUIContainer.ActiveInputField = null;
    }
}
