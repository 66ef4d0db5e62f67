/*
 * Moves the target's anchored position by a parsed distance, each axis of which keeps its earlier
 * value if omitted.
 */
using System.Numerics;
using Engine.Tweens;

namespace Zephra.UI;

/// <summary>Moves an element by a distance.</summary>
internal sealed class TranslateTweenModel : TweenModel
{
    private Vector2 distance;

    internal override void Parse(Dictionary<string, object?> data)
    {
        base.Parse(data);
        distance = new Vector2(Read(data, "to-position-x") ?? distance.X, Read(data, "to-position-y") ?? distance.Y);
    }

    internal override Tween Start(TweenTarget target)
    {
        // The end is relative, so replays add up: with distance 5, x goes from 10 to 15, then to
        // 20.
        var from = target.Rect.AnchoredPosition;
        return target.Rect.TweenAnchoredPosition(from + distance, Duration).From(from);
    }
}
