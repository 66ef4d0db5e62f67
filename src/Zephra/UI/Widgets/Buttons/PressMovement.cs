using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Lets a button come towards the mouse, give way under a press and come back after it.</summary>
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

    /// <summary>What gave way comes back, though the button may have been disabled meanwhile.</summary>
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

    /// <summary>Called also when the button can no longer be pressed.</summary>
    public void ForgetMouse()
    {
        if (!isHovered)
            return;

        isHovered = false;
        if (!isPressed)
            Play("release");
    }

    /// <summary>Starts what the button does when it enters a state.</summary>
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
