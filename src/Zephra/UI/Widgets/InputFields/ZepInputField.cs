using Engine.Input;
using Engine.UI;

namespace Zephra.UI;

/// <summary>An input field that the rest of the UI knows of while it is typed into.</summary>
public sealed class ZepInputField : InputField
{
    /// <summary>Shows which field has the keyboard, also while text is marked with the mouse.</summary>
    private static readonly Color FocusTint = Color.FromBytes(0xDD, 0xF1, 0xF3);

    /// <summary>Half way there; grey would look disabled.</summary>
    private static readonly Color HoverTint = Color.FromBytes(0xEE, 0xF8, 0xF9);

    /// <summary>When the player has last touched a key here; minus infinity before.</summary>
    public double TypedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>The player wants to go on with the next field, or, if true, with the one before.</summary>
    public event Action<bool>? Left;

    /// <summary>Takes the keyboard, with the caret behind the text.</summary>
    public async void SetFocus()
    {
        try
        {
            await App.Loop.Until(static () => !App.Events.IsChangingSelection, Lifetime);
            Activate();
            MoveToEnd();
        }
        catch (OperationCanceledException)
        {
            // Destroyed before its turn came.
        }
    }

    /// <summary>Lets the player see what is typed into a field for passwords, or hides it.</summary>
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

    /// <summary>Hears each press of a key once, so that one press of Tab leads to the next field and no further.</summary>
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

    /// <summary>Another field may have been selected before this one hears that it no longer is.</summary>
    private void ForgetActive()
    {
        if (RootUIContainer.ActiveInputField == RectTransform)
            RootUIContainer.ActiveInputField = null;
    }
}
