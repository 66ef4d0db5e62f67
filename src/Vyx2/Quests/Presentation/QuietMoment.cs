using Vyx2.Hud;
using Vyx2.Rooms;
using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>When the player stands in a room, has nothing before his eyes and writes nothing.</summary>
public static class QuietMoment
{
    private const double Look = 0.5;

    /// <param name="seconds">How long it has to last; one popup may follow the other, and a new level says so only after its star has shaken.</param>
    public static async Task Come(CancellationToken token, double seconds = 1.5)
    {
        for (var quiet = 0d; quiet < seconds; quiet = IsQuiet() ? quiet + Look : 0)
            await App.Loop.Seconds(Look, token);
    }

    private static bool IsQuiet() =>
        PlimDorroSpeechBubbleBehaviour.IsChatRoomActive && !Writing.IsGoingOn && MainUiTop.Instance is not { IsLevelingUp: true } && StepSign.IsRoomInSight();
}
