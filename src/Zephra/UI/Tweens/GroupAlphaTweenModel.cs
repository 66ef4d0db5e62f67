/*
 * Tweens the alpha of the target's CanvasGroup, from a parsed start or the present alpha, to a
 * parsed end.
 */
using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Fades an element together with all its children.</summary>
internal sealed class GroupAlphaTweenModel : TweenModel
{
    private float? from;
    private float to;

    internal override void Parse(Dictionary<string, object?> data)
    {
        base.Parse(data);
        // A later object without this key clears the start, whereas the end keeps its earlier
        // value.
        from = Read(data, "from-alpha");
        to = Read(data, "to-alpha") ?? to;
    }

    internal override Tween Start(TweenTarget target)
    {
        var group = target.SceneObject.GetOrAdd<CanvasGroup>();
        return group.TweenAlpha(to, Duration).From(from ?? group.Alpha);
    }
}
