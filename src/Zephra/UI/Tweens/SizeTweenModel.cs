using System.Numerics;
using Engine.Tweens;

namespace Zephra.UI;

/// <summary>Animates the width and height of an element, to a given size or by a given amount.</summary>
internal sealed class SizeTweenModel : TweenModel
{
    private readonly TweenAxis x = new("size-x");
    private readonly TweenAxis y = new("size-y");

    internal override void Parse(Dictionary<string, object?> data)
    {
        base.Parse(data);
        x.Parse(data);
        y.Parse(data);
    }

    internal override Tween Start(TweenTarget target)
    {
        var size = target.Rect.SizeDelta;
        var from = new Vector2(x.From ?? size.X, y.From ?? size.Y);
        var to = new Vector2(x.EndAfter(from.X), y.EndAfter(from.Y));
        return target.Rect.TweenSizeDelta(to, Duration).From(from);
    }
}
