using Engine.Drawing;

namespace Vyx2.MiniGames;

/// <summary>Fits a camera to the window, so that it always shows a minimum part of a stage. Remaining space shows more of the sky.</summary>
public sealed class StageFraming : ZephraBehaviour
{
    /// <summary>Smaller movements of the camera are skipped, because each one causes the whole stage to be redrawn.</summary>
    private const float Exact = 0.001f;

    [Authored]
    private VirtualCamera Camera { get; set; } = null!;

    /// <summary>The minimum width to show, in units of the stage. The same applies to the next property, the minimum height.</summary>
    [Authored]
    private float LeastWidth { get; set; }

    [Authored]
    private float LeastHeight { get; set; }

    /// <summary>The height at which the visible area begins.</summary>
    [Authored]
    private float LowerEdge { get; set; }

    /// <summary>The widest window in which to use this camera, as width divided by height. Wider windows use another camera.</summary>
    [Authored]
    private float GreatestAspect { get; set; } = float.PositiveInfinity;

    protected override void OnAwake() => Fit();

    protected override void OnUpdate() => Fit();

    private void Fit()
    {
        Camera.Enabled = App.Screen.Width <= GreatestAspect * App.Screen.Height;
        var half = MathF.Max(LeastHeight, LeastWidth * App.Screen.Height / App.Screen.Width) / 2f;
        if (half == Camera.OrthographicSize && MathF.Abs(Transform.Position.Y - LowerEdge - half) < Exact)
            return;

        Camera.OrthographicSize = half;
        Transform.Position = Transform.Position with { Y = LowerEdge + half };
    }
}
