/*
 * Create makes a scene object with this component, and Init starts a routine that applies a
 * blended colour once per frame and finally destroys the object.
 */
using System.Collections;
using Engine.Text;

namespace Vyx2.Hud;

/// <summary>Fades the colour of a text. It lives on a scene object of its own, which is destroyed at the end.</summary>
public sealed class TextColorTween : ZephraBehaviour
{
    private TextGraphic? target;
    private Color startColor;
    private Color targetColor;

    public static TextColorTween Create(TextGraphic target, Color targetColor, float duration)
    {
        var tween = new SceneObject(nameof(TextColorTween)).AddComponent<TextColorTween>();
        tween.Init(target, targetColor, duration);
        return tween;
    }

    public void Init(TextGraphic text, Color color, float duration)
    {
        target = text;
        // The fade starts from the colour that the text has at this moment.
        startColor = text.Color;
        targetColor = color;
        StartRoutine(TweenColor(duration));
    }

    /// <summary>
    /// If the text is gone, nothing is coloured, but the routine still runs to its end and cleans
    /// up.
    /// </summary>
    public void ApplyColor(float t) => target.OrNull()?.Color = Color.Lerp(startColor, targetColor, t);

    private IEnumerator TweenColor(float duration)
    {
        for (var t = 0f; t < 1f;)
        {
            ApplyColor(t);
            // With a duration of 2 seconds and frames of 0.5 seconds, t takes the values 0, 0.25,
            // 0.5 and 0.75.
            t += App.Clock.DeltaTime / duration;
            yield return null;
        }

        // The loop ends before it applies 1, so the exact target colour is set here.
        ApplyColor(1f);
        SceneObject.Destroy();
    }
}
