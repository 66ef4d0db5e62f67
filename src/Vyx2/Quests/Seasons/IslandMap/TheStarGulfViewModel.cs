using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Takes the player to the island that he has chosen.</summary>
public sealed class TheStarGulfViewModel : ViewModel
{
    public void OnIslandButtonClicked(string sceneName) => _ = GoTo(sceneName);

    private async Task GoTo(string sceneName)
    {
        try
        {
            // The map goes with the room that he leaves, and must not stop him then.
            await ChatRoomManager.Instance.Visit(sceneName, forceConnect: true);
        }
        catch (OperationCanceledException)
        {
            // He has chosen otherwise.
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }
    }
}
