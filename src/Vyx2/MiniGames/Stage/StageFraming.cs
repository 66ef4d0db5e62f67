using Engine.Drawing;

namespace Vyx2.MiniGames;

/// <summary>Lets a camera show at least a part of a stage, whatever the shape of the window. What is left over shows more of the sky.</summary>
public sealed class StageFraming : ZephraBehaviour
{
    /// <summary>A smaller move would only have the whole stage painted again.</summary>
    private const float Exact = 0.001f;

    [Authored]
    private VirtualCamera Camera { get; set; } = null!;

    /// <summary>In units of the stage.</summary>
    [Authored]
    private float LeastWidth { get; set; }

    [Authored]
    private float LeastHeight { get; set; }

    /// <summary>The height at which the view begins.</summary>
    [Authored]
    private float LowerEdge { get; set; }

    /// <summary>Leaves windows that are wider than high to another camera.</summary>
    [Authored]
    private bool OnlyUpright { get; set; }

    protected override void OnAwake() => Fit();

    protected override void OnUpdate() => Fit();

    private void Fit()
    {
        if (OnlyUpright)
            Camera.Enabled = App.Screen.Height > App.Screen.Width;
        var half = MathF.Max(LeastHeight, LeastWidth * App.Screen.Height / App.Screen.Width) / 2f;
        if (half == Camera.OrthographicSize && MathF.Abs(Transform.Position.Y - LowerEdge - half) < Exact)
            return;

        Camera.OrthographicSize = half;
        Transform.Position = Transform.Position with { Y = LowerEdge + half };
    }
}
