using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>The area of a button that reacts to the pointer; it can be larger than the visible button. It also plays the press animations.</summary>
public sealed class ButtonHitArea : PressMovement, IClickHandler
{
    private ButtonUI attachedButton = null!;

    public Action? OnClicked { get; set; }

    public RectTransform Rectangle { get; private set; } = null!;

    protected override Button? PressedButton => attachedButton.Button;

    public void Generate(ButtonUI baseButtonUI)
    {
        attachedButton = baseButtonUI;
        var graphic = Transform.AddPart<EmptyGraphic>($"hit_area ({baseButtonUI.Name})");
        Rectangle = graphic.RectTransform;
        Rectangle.SiblingIndex = 1;
    }

    public void OnPointerClick(PointerEvent e) => OnClicked?.Invoke();

    protected override Tween? Apply(string transition) => Managers.TweenManager.ApplyTransition(attachedButton, transition);
}
