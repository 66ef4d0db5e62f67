/*
 * Turns an element from one rotation to another during a clip, using spherical interpolation.
 */
using System.Numerics;
using Engine.Tweens;

namespace Vyx2.Creations;

public sealed class RotationTrack(RotationTrackModel model) : TweenedTrack<RotationTrackModel, Quaternion>(model)
{
    /// <summary>Returns the angle between two rotations in degrees; 0 if it is too small to be visible.</summary>
    public static float AngleBetween(Quaternion a, Quaternion b) =>
        MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1f) is <= 0.999999f and var likeness ? 2f * MathF.Acos(likeness) * Maths.RadiansToDegrees : 0f;

    /// <summary>
    /// AngleBetween returns 0 above a likeness of 0.999999, so the smallest other angle is about
    /// 0.16 degrees. Any angle it does not report as 0 therefore passes this threshold.
    /// </summary>
    protected override bool Differ(Quaternion start, Quaternion end) => AngleBetween(start, end) > 0.0001f;

    protected override void Show(Quaternion value) => Element?.Transform.LocalRotation = value;

    protected override Tween Begin(Quaternion start, Quaternion end, float duration) =>
        new ValueTween<Quaternion>(() => start, Show, end, duration, Quaternion.Slerp).From(start);
}
