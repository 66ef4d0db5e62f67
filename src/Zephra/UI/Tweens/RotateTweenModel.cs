using System.Numerics;
using Engine.Tweens;

namespace Zephra.UI;

/// <summary>Turns an element by an angle, which may be more than a full turn.</summary>
internal sealed class RotateTweenModel : TweenModel
{
    private float degrees;

    internal override void Parse(Dictionary<string, object?> data)
    {
        base.Parse(data);
        degrees = Read(data, "rotate-by") ?? degrees;
    }

    internal override Tween Start(TweenTarget target)
    {
        var from = target.Rect.Euler;
        return target.Rect.TweenEuler(from + new Vector3(0f, 0f, degrees), Duration, shortest: false).From(from);
    }
}
