using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Takes the player to the island that he has clicked.</summary>
public sealed class TheStarGulfViewModel : ViewModel
{
    public void OnIslandButtonClicked(string sceneName) => _ = GoTo(sceneName);

    private async Task GoTo(string sceneName)
    {
        try
        {
            // No token of this map is passed, because the map is destroyed when the player leaves the room.
            await ChatRoomManager.Instance.Visit(sceneName, forceConnect: true);
        }
        catch (OperationCanceledException)
        {
            // The player has chosen another room.
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }
    }
}
