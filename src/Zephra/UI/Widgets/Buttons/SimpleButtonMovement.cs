using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// Moves a button of a template like those of layouts. Only its children move: an edge that the press pulls away from
/// under the pointer would cost the click.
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
