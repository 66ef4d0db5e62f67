using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// Animates a button of a template like those of layout files. Only its children move: if the button itself shrank, its edge
/// could slip away from under the pointer, and the click would be lost.
/// </summary>
public sealed class SimpleButtonMovement : PressMovement
{
    private const string ElementType = "simple-button";

    protected override Button? PressedButton => this.Get<Button>();

    protected override Tween? Apply(string transition)
    {
        var all = new Sequence().SetTarget(RectTransform);
        foreach (var part in Transform.Children)
        {
            if (Managers.TweenManager.ApplyTransition(part.SceneObject, ElementType, transition) is { } tween)
                all.Insert(0f, tween);
        }

        return all;
    }
}
