using Engine.Drawing;

namespace Vyx2.Rooms;

/// <summary>Makes all sprites of a prop transparent together.</summary>
public sealed class PropPicture : Component
{
    private const float SeenThrough = 0.35f;
    private const float FadeTime = 0.25f;

    private float opacity = 1f;

    /// <summary>Whether the prop is drawn transparent, so that the player sees what is behind it.</summary>
    [NotAuthored]
    public bool IsSeenThrough { get; set; }

    protected override void OnFrame()
    {
        var wanted = IsSeenThrough ? SeenThrough : 1f;
        if (opacity == wanted)
            return;

        var step = App.Clock.DeltaTime / FadeTime;
        opacity = Math.Clamp(wanted, opacity - step, opacity + step);
        foreach (var part in this.GetAllInChildren<SpriteRenderer>(includeInactive: true))
            part.Opacity = opacity;
    }
}
