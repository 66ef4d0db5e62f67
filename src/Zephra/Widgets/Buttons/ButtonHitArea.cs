using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Widgets;

/// <summary>Gives a button a place to be hit that can be larger than it looks, and lets it give way under a press.</summary>
public sealed class ButtonHitArea : Component, IPressHandler, IClickHandler
{
    private ButtonUI attachedButton = null!;
    private Tween? tween;
    private bool isPressed;

    public Action? OnClicked { get; set; }

    public RectTransform Rectangle { get; private set; } = null!;

    public void Generate(ButtonUI baseButtonUI)
    {
        attachedButton = baseButtonUI;
        var graphic = Transform.AddPart<EmptyGraphic>($"hit_area ({baseButtonUI.Name})");
        Rectangle = graphic.RectTransform;
        Rectangle.SiblingIndex = 1;
    }

    public void KillTween()
    {
        tween?.Kill();
        tween = null;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!e.IsPrimary || !attachedButton.Button.IsInteractable)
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

    public void OnPointerClick(PointerEvent e) => OnClicked?.Invoke();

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
        tween = Managers.TweenManager.ApplyTransition(attachedButton, transition);
    }
}
