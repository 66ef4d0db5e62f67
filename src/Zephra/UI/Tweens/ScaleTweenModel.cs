using Engine.Tweens;

namespace Zephra.UI;

/// <summary>
/// Animates the scale of an element. If the file gives a start value, both ends are multiples of the element's present scale;
/// otherwise the end is the scale itself.
/// </summary>
internal sealed class ScaleTweenModel : TweenModel
{
    private readonly TweenAxis x = new("scale-x");
    private readonly TweenAxis y = new("scale-y");

    /// <summary>How far the element's edges may move out beyond its full size, so that a wide row isn't cut off by the edge of its list.</summary>
    private float reach = float.PositiveInfinity;

    internal override void Parse(Dictionary<string, object?> data)
    {
        base.Parse(data);
        x.Parse(data);
        y.Parse(data);
        reach = Read(data, "max-reach") ?? reach;
    }

    internal override Tween Start(TweenTarget target)
    {
        var scale = target.Scaling.LocalScale;
        var (fromX, toX) = Ends(x, scale.X);
        var (fromY, toY) = Ends(y, scale.Y);
        var largest = 1f + 2f * reach / MathF.Max(target.Scaling.Width, target.Scaling.Height);
        (toX, toY) = (Math.Clamp(toX, -largest, largest), Math.Clamp(toY, -largest, largest));
        return target.Scaling.TweenScale(scale with { X = toX, Y = toY }, Duration).From(scale with { X = fromX, Y = fromY });
    }

    /// <summary>The first and last scale along one axis. A mirrored element, which has a negative scale, stays mirrored.</summary>
    private static (float From, float To) Ends(TweenAxis axis, float present)
    {
        var (side, size) = (MathF.CopySign(1f, present), MathF.Abs(present));
        var unit = axis.From is null ? 1f : size;
        var from = size * (axis.From ?? 1f);
        return (side * from, side * axis.EndAfter(from) * unit);
    }
}
