/*
 * Moves, turns, scales and resizes objects through ValueTween, whose getter supplies the start
 * value when the delay is over. Plain moves go through App.Tweens.To, which sets the exact goal at
 * the end. Rotations bring their own blend from Turn, and punches and shakes go through Swing,
 * which adds an offset to the start value instead of heading for a goal. The transform is the
 * target throughout, so TweenPlayer.Kill with it stops moves, turns and shakes alike.
 */
using System.Numerics;

namespace Engine.Tweens;

/// <summary>Tweens for the position, rotation, scale and size of objects.</summary>
public static class TransformTweens
{
    /// <summary>
    /// Each step reads the position again and replaces only X, so other code can change Y and Z
    /// while this runs.
    /// </summary>
    public static ValueTween<float> TweenLocalX(this Transform transform, float to, float seconds) =>
        App.Tweens.To(() => transform.LocalPosition.X, value => transform.LocalPosition = transform.LocalPosition with { X = value }, to, seconds).SetTarget(transform);

    /// <summary>
    /// Writes all three axes in each step, so changes that other code makes to the position
    /// meanwhile are overwritten.
    /// </summary>
    public static ValueTween<Vector3> TweenLocalPosition(this Transform transform, Vector3 to, float seconds) =>
        App.Tweens.To(() => transform.LocalPosition, value => transform.LocalPosition = value, to, seconds).SetTarget(transform);

    /// <summary>
    /// Rotates to the given angles in the shortest way. If <paramref name="shortest"/> is false,
    /// the numbers count as written, including full turns.
    /// </summary>
    public static ValueTween<Vector3> TweenEuler(this Transform transform, Vector3 to, float seconds, bool shortest = true) =>
        new ValueTween<Vector3>(() => transform.Euler, value => transform.Euler = value, to, seconds, Turn(shortest)).SetTarget(transform);

    /// <inheritdoc cref="TweenEuler"/>
    public static ValueTween<Vector3> TweenLocalEuler(this Transform transform, Vector3 to, float seconds, bool shortest = true) =>
        new ValueTween<Vector3>(() => transform.LocalEuler, value => transform.LocalEuler = value, to, seconds, Turn(shortest)).SetTarget(transform);

    public static ValueTween<Vector3> TweenScale(this Transform transform, Vector3 to, float seconds) =>
        App.Tweens.To(() => transform.LocalScale, value => transform.LocalScale = value, to, seconds).SetTarget(transform);

    /// <summary>
    /// Uses the same factor on each axis: 2 becomes (2, 2, 2).
    /// </summary>
    public static ValueTween<Vector3> TweenScale(this Transform transform, float to, float seconds) =>
        transform.TweenScale(new Vector3(to), seconds);

    public static ValueTween<Vector2> TweenAnchoredPosition(this RectTransform rect, Vector2 to, float seconds) =>
        App.Tweens.To(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, seconds).SetTarget(rect);

    /// <summary>
    /// Keeps the present Y in each step, so it can run beside TweenAnchoredY with another length or
    /// ease.
    /// </summary>
    public static ValueTween<float> TweenAnchoredX(this RectTransform rect, float to, float seconds) =>
        App.Tweens.To(() => rect.AnchoredPosition.X, value => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }, to, seconds).SetTarget(rect);

    public static ValueTween<float> TweenAnchoredY(this RectTransform rect, float to, float seconds) =>
        App.Tweens.To(() => rect.AnchoredPosition.Y, value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }, to, seconds).SetTarget(rect);

    public static ValueTween<Vector2> TweenSizeDelta(this RectTransform rect, Vector2 to, float seconds) =>
        App.Tweens.To(() => rect.SizeDelta, value => rect.SizeDelta = value, to, seconds).SetTarget(rect);

    /// <summary>Changes the scale suddenly by a vector and lets it swing back.</summary>
    public static ValueTween<Vector3> PunchScale(this Transform transform, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1f) =>
        Swing(transform, () => transform.LocalScale, value => transform.LocalScale = value, seconds, Wobble.Punch(strength, seconds, vibrato, elasticity));

    /// <summary>
    /// The base is the position at the moment the shake begins. A shake that begins during another
    /// one takes the shifted position as its base.
    /// </summary>
    public static ValueTween<Vector3> ShakePosition(
        this Transform transform, float seconds, float strength = 1f, int vibrato = 10, float randomness = 90f, bool fadesOut = true) =>
        Swing(
            transform, () => transform.LocalPosition, value => transform.LocalPosition = value, seconds,
            Wobble.Shake(new Vector3(strength), seconds, vibrato, randomness, fadesOut));

    public static ValueTween<Vector3> ShakeScale(
        this Transform transform, float seconds, float strength = 1f, int vibrato = 10, float randomness = 90f, bool fadesOut = true) =>
        Swing(
            transform, () => transform.LocalScale, value => transform.LocalScale = value, seconds,
            Wobble.Shake(new Vector3(strength), seconds, vibrato, randomness, fadesOut));

    /// <summary>
    /// The goal is only a default, because this blend never reads it. Linear passes the fraction of
    /// time unchanged to the wobble; the default OutQuad would already give 0.75 at half time.
    /// </summary>
    private static ValueTween<Vector3> Swing(Transform transform, Func<Vector3> get, Action<Vector3> set, float seconds, Wobble wobble) =>
        new ValueTween<Vector3>(get, set, default, seconds, (from, _, part) => from + wobble.At(part)).SetTarget(transform).SetEase(Ease.Linear);

    /// <summary>
    /// Adds the signed difference of each axis to the start: from 350 to 10, the shortest way adds
    /// 20 and ends at 370, the same angle as 10. The other blend takes the numbers as they are and
    /// turns back by 340, and from 0 to 720 it makes two full turns.
    /// </summary>
    private static Blend<Vector3> Turn(bool shortest) => shortest
        ? static (from, to, part) => from + part * new Vector3(Maths.DeltaAngle(from.X, to.X), Maths.DeltaAngle(from.Y, to.Y), Maths.DeltaAngle(from.Z, to.Z))
        : static (from, to, part) => from + (to - from) * part;
}
