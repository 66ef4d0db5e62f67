/*
 * Holds the scales, curves and durations for selected and deselected cells and builds the matching
 * tween from them.
 */
using Engine.Tweens;

namespace Vyx2.Shops;

/// <summary>How a cell grows when its item is selected, and shrinks again.</summary>
[Authored]
public sealed class DressingRoomTweensConfig
{
    public float ScaleWhenSelected { get; init; }

    public Ease SelectedTweenCurve { get; init; }

    public float SelectedTweenDuration { get; init; }

    public Ease DeselectedTweenCurve { get; init; }

    public float DeselectedTweenDuration { get; init; }

    public float OvershootOrAmplitude { get; init; } = 1.7f;

    public float ScaleOf(bool isSelected) => isSelected ? ScaleWhenSelected : 1f;

    /// <summary>
    /// The target is absolute: with ScaleWhenSelected at 1.2, selecting ends at 1.2 and deselecting
    /// at 1, whatever scale the tween starts from.
    /// </summary>
    public Tween Play(Transform content, bool isSelected) => content
        .TweenScale(ScaleOf(isSelected), isSelected ? SelectedTweenDuration : DeselectedTweenDuration)
        .SetEase(isSelected ? SelectedTweenCurve : DeselectedTweenCurve, OvershootOrAmplitude);
}
