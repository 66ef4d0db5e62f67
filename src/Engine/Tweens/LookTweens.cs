/*
 * Fades or changes the look of an object by handing a getter, a setter and a goal to
 * App.Tweens.To. The getter runs when the tween begins, after its delay, so the start value is the
 * one present then, unless From has set another. SetTarget lets TweenPlayer.Kill find the tween by
 * its object. TweenText builds its ValueTween directly, because its steps come from a TypedText
 * instead of a blend of two values.
 */
using Engine.Audio;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Engine.Tweens;

/// <summary>Tweens for colours, opacity, fill, volume and text.</summary>
public static class LookTweens
{
    public static ValueTween<Color> TweenColor(this Graphic graphic, Color to, float seconds) =>
        App.Tweens.To(() => graphic.Color, value => graphic.Color = value, to, seconds).SetTarget(graphic);

    public static ValueTween<float> TweenAlpha(this CanvasGroup group, float to, float seconds) =>
        App.Tweens.To(() => group.Alpha, value => group.Alpha = value, to, seconds).SetTarget(group);

    public static ValueTween<Color> TweenColor(this SpriteRenderer renderer, Color to, float seconds) =>
        App.Tweens.To(() => renderer.Color, value => renderer.Color = value, to, seconds).SetTarget(renderer);

    public static ValueTween<Color> TweenColor(this Material material, string property, Color to, float seconds) =>
        App.Tweens.To(() => material.GetColor(property), value => material.SetColor(property, value), to, seconds).SetTarget(material);

    public static ValueTween<float> TweenFloat(this Material material, string property, float to, float seconds) =>
        App.Tweens.To(() => material.GetFloat(property), value => material.SetFloat(property, value), to, seconds).SetTarget(material);

    public static ValueTween<float> TweenFill(this Image image, float to, float seconds) =>
        App.Tweens.To(() => image.FillAmount, value => image.FillAmount = value, to, seconds).SetTarget(image);

    public static ValueTween<float> TweenVolume(this AudioSource source, float to, float seconds) =>
        App.Tweens.To(() => source.Volume, value => source.Volume = value, to, seconds).SetTarget(source);

    /// <summary>Replaces the present text with a new one that appears letter by letter.</summary>
    public static ValueTween<string> TweenText(this TextGraphic graphic, string to, float seconds)
    {
        // The text is split once, with the value IsRich has at this call. The blend ignores both
        // ends: with "Hello", part 0.5 gives (int)2.5001 = 2 letters, "He". Linear keeps the pace
        // even.
        var typed = new TypedText(to, graphic.IsRich);
        return new ValueTween<string>(() => "", value => graphic.Text = value, to, seconds, (_, _, part) => typed.At(part))
            .SetTarget(graphic).SetEase(Ease.Linear);
    }
}
