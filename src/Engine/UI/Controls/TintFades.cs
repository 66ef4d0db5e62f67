/*
 * Keeps the running fades in a list, at most one per graphic. Start adds or replaces an entry, and
 * each call of Update advances the tints and drops entries that are done.
 */
namespace Engine.UI;

/// <summary>Fades the tints of graphics to new colours, in real time.</summary>
internal sealed class TintFades
{
    private readonly List<Fade> fades = [];

    public void Start(Graphic graphic, Color to, float seconds)
    {
        // Otherwise two fades would write the same tint in turn.
        fades.RemoveAll(fade => fade.Graphic == graphic);
        if (seconds > 0f && graphic.IsActiveAndEnabled && graphic.Tint != to)
            fades.Add(new Fade(graphic, graphic.Tint, to, App.Clock.RealTime, seconds));
        else
            graphic.Tint = to;
    }

    public void Update()
    {
        // Backwards, so that RemoveAt skips no entry.
        for (var i = fades.Count - 1; i >= 0; i--)
        {
            var fade = fades[i];
            var part = (float)((App.Clock.RealTime - fade.Start) / fade.Seconds);
            if (fade.Graphic.IsAlive())
                fade.Graphic.Tint = Color.Lerp(fade.From, fade.To, part);
            if (part >= 1f || !fade.Graphic.IsAlive())
                fades.RemoveAt(i);
        }
    }

    private readonly record struct Fade(Graphic Graphic, Color From, Color To, double Start, float Seconds);
}
