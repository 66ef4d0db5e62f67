namespace Vyx2.MiniGames;

internal static class StageTime
{
    private const float Steps = 200f;

    /// <summary>Steps that nobody sees, but which spare the stage from being painted in each frame.</summary>
    public static float InSteps(float share) => MathF.Round(Math.Clamp(share, 0f, 1f) * Steps) / Steps;
}
