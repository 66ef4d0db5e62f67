using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Lets a button give way under a press and come back after it.</summary>
public abstract class PressMovement : Component, IPressHandler
{
    private Tween? tween;
    private bool isPressed;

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

    /// <summary>Starts what the button does when it enters a state.</summary>
    protected abstract Tween? Apply(string transition);

    protected override void OnDisabled()
    {
        if (!isPressed)
            return;

        isPressed = false;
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
