using System.Globalization;
using System.Numerics;
using Engine.Text;
using Engine.Tweens;

namespace Vyx2.MiniGames;

/// <summary>Shows the remaining seconds. The last few seconds are emphasised with an animation.</summary>
public sealed class DressUpCountdown : ZephraBehaviour
{
    private const int RestlessSeconds = 5;

    private double? end;
    private int shown = -1;

    [Authored]
    private TextGraphic Seconds { get; set; } = null!;

    /// <param name="time">The end of the countdown by <see cref="App.Clock"/>; null hides the countdown.</param>
    public void Show(double? time)
    {
        (end, shown) = (time, -1);
        SceneObject.SetActive(time is not null);
    }

    protected override void OnUpdate()
    {
        if (end is not { } time)
            return;

        var left = (int)Math.Ceiling(Math.Max(0, time - App.Clock.Time));
        if (left == shown)
            return;

        shown = left;
        Seconds.Text = left.ToString(CultureInfo.InvariantCulture);
        if (left is 0 or > RestlessSeconds)
            return;

        App.Tweens.Kill(Transform, complete: true);
        Transform.PunchScale(new Vector3(0.25f), 0.5f, vibrato: 3);
    }
}
