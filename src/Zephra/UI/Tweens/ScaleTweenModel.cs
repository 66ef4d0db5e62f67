using Engine.Tweens;

namespace Zephra.UI;

/// <summary>Lets an element grow or shrink. With a "from", both ends are multiples of the scale that it has.</summary>
internal sealed class ScaleTweenModel : TweenModel
{
    private readonly TweenAxis x = new("scale-x");
    private readonly TweenAxis y = new("scale-y");

    internal override void Parse(Dictionary<string, object?> data)
    {
        base.Parse(data);
        x.Parse(data);
        y.Parse(data);
    }

    internal override Tween Start(TweenTarget target)
    {
        var scale = target.Scaling.LocalScale;
        var (fromX, toX) = Ends(x, scale.X);
        var (fromY, toY) = Ends(y, scale.Y);
        return target.Scaling.TweenScale(scale with { X = toX, Y = toY }, Duration).From(scale with { X = fromX, Y = fromY });
    }

    /// <summary>What is mirrored stays so.</summary>
    private static (float From, float To) Ends(TweenAxis axis, float present)
    {
        var (side, size) = (MathF.CopySign(1f, present), MathF.Abs(present));
        var unit = axis.From is null ? 1f : size;
        var from = size * (axis.From ?? 1f);
        return (side * from, side * axis.EndAfter(from) * unit);
    }
}
