namespace Vyx2.MiniGames;

internal static class StageTime
{
    private const float Steps = 200f;

    /// <summary>Rounds a fraction of time to small steps. They are invisible, but the stage need not be redrawn in each frame.</summary>
    public static float InSteps(float share) => MathF.Round(Math.Clamp(share, 0f, 1f) * Steps) / Steps;
}
