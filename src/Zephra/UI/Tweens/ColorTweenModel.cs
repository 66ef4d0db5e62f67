/*
 * Tweens the colour of the target's Graphic towards a parsed end colour; without a Graphic, Start
 * returns null.
 */
using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Animates the colour of the element's own picture or text.</summary>
internal sealed class ColorTweenModel : TweenModel
{
    private Color? from;
    private Color to;

    internal override void Parse(Dictionary<string, object?> data)
    {
        base.Parse(data);
        // Reset when an object omits it, unlike the end colour; Start then begins at the present
        // colour.
        from = data.TryGetColor("from-color", out var color) ? color : null;
        data.TryGetColor("to-color", out to, to);
    }

    internal override Tween? Start(TweenTarget target) =>
        target.SceneObject.Get<Graphic>() is { } graphic ? graphic.TweenColor(to, Duration).From(from ?? graphic.Color) : null;
}
