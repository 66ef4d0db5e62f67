using Vyx2.Hud;
using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>Lets the flow go on when the player stands in a room, has nothing before his eyes and writes nothing.</summary>
public sealed class WaitForRoom : WaitingUnit
{
    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        // A new level that he has just reached says so a moment later.
        for (var quiet = 0; quiet < 3; quiet = IsQuiet() ? quiet + 1 : 0)
            await App.Loop.Seconds(0.5, end);
        return Exit;
    }

    private static bool IsQuiet() => PlimDorroSpeechBubbleBehaviour.IsChatRoomActive && !Writing.IsGoingOn && MainUiTop.Instance is not { IsLevelingUp: true } && StepSign.IsRoomInSight();
}
