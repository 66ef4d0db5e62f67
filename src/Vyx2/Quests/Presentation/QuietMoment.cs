using Vyx2.Hud;
using Vyx2.Rooms;
using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>When the player stands in a room, has nothing before his eyes and writes nothing.</summary>
public static class QuietMoment
{
    public static async Task Come(CancellationToken token)
    {
        // One popup may follow the other, and a new level says so only after its star has shaken.
        for (var quiet = 0; quiet < 3; quiet = IsQuiet() ? quiet + 1 : 0)
            await App.Loop.Seconds(0.5, token);
    }

    private static bool IsQuiet() =>
        PlimDorroSpeechBubbleBehaviour.IsChatRoomActive && !Writing.IsGoingOn && MainUiTop.Instance is not { IsLevelingUp: true } && StepSign.IsRoomInSight();
}
