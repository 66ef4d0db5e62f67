using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Plays a button's animations when the mouse hovers over it and when it is pressed and released.</summary>
public abstract class PressMovement : Component, IPressHandler, IHoverHandler
{
    private Tween? tween;
    private bool isPressed;
    private bool isHovered;

    protected abstract Button? PressedButton { get; }

    public void KillTween()
    {
        tween?.Kill();
        tween = null;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!e.IsPrimary || PressedButton is not { IsInteractable: true })
            return;

        isPressed = true;
        Play("press");
    }

    /// <summary>Plays the release animation even if the button was disabled while it was pressed.</summary>
    public void OnPointerUp(PointerEvent e)
    {
        if (!e.IsPrimary || !isPressed)
            return;

        isPressed = false;
        Play("release");
    }

    public void OnPointerEnter(PointerEvent e)
    {
        if (e.Id != PointerEvent.LeftMouse || PressedButton is not { IsInteractable: true })
            return;

        isHovered = true;
        if (!isPressed)
            Play("hover");
    }

    public void OnPointerExit(PointerEvent e) => ForgetMouse();

    /// <summary>Ends the hover state. Also called when the button is disabled.</summary>
    public void ForgetMouse()
    {
        if (!isHovered)
            return;

        isHovered = false;
        if (!isPressed)
            Play("release");
    }

    /// <summary>Starts the button's animation for entering a state: "hover", "press" or "release".</summary>
    protected abstract Tween? Apply(string transition);

    protected override void OnDisabled()
    {
        if (!isPressed && !isHovered)
            return;

        (isPressed, isHovered) = (false, false);
        Play("release");
        tween?.Complete();
    }

    protected override void OnRemoved() => KillTween();

    private void Play(string transition)
    {
        KillTween();
        tween = Apply(transition);
    }
}
