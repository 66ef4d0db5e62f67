/*
 * Fades the colors of an element during a clip, pairing start and end colors by their index.
 */
using Engine.Tweens;

namespace Vyx2.Creations;

public sealed class ColorTrack(ColorTrackModel model) : TweenedTrack<ColorTrackModel, Color[]>(model)
{
    /// <summary>
    /// The channel differences of a pair are added up: 0.0004 in each of the three gives 0.0012,
    /// which counts as a change.
    /// </summary>
    protected override bool Differ(Color[] start, Color[] end) =>
        start.Zip(end).Any(pair => MathF.Abs(pair.First.R - pair.Second.R) + MathF.Abs(pair.First.G - pair.Second.G) + MathF.Abs(pair.First.B - pair.Second.B) > 0.001f);

    protected override void Show(Color[] value)
    {
        if (Element is not ColorableUGCElement colorable)
            return;

        colorable.SetColors(value);
        colorable.SaveColors(value);
    }

    /// <summary>
    /// The tween only runs a number from 0 to 1, from which Mix computes all colors.
    /// </summary>
    protected override Tween Begin(Color[] start, Color[] end, float duration) =>
        App.Tweens.To(static () => 0f, progress => (Element as ColorableUGCElement)?.SetColors(Mix(start, end, progress)), 1f, duration).From(0f);

    private static Color[] Mix(Color[] start, Color[] end, float progress)
    {
        var mixed = new Color[start.Length];
        // A color without an end counterpart keeps its start value.
        for (var i = 0; i < mixed.Length; i++)
            mixed[i] = i < end.Length ? Color.LerpUnclamped(start[i], end[i], progress) : start[i];
        return mixed;
    }
}
