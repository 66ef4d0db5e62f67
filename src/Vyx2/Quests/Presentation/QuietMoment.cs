using Vyx2.Hud;
using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>When the player stands in a room, has nothing before his eyes and writes nothing.</summary>
public static class QuietMoment
{
    private const double Look = 0.5;

    /// <param name="seconds">How long it has to last; one popup may follow the other, and a new level says so only after its star has shaken.</param>
    /// <returns>Whether it began at once.</returns>
    public static async Task<bool> Come(CancellationToken token, double seconds = 1.5)
    {
        var (quiet, beganAtOnce) = (0d, true);
        while (quiet < seconds)
        {
            await App.Loop.Seconds(Look, token);
            (quiet, beganAtOnce) = IsQuiet() ? (quiet + Look, beganAtOnce) : (0, false);
        }

        return beganAtOnce;
    }

    private static bool IsQuiet() =>
        PlimDorroSpeechBubbleBehaviour.IsChatRoomActive && !Writing.IsGoingOn && MainUiTop.Instance is not { IsLevelingUp: true } && StepSign.IsRoomInSight();
}
