using Zephra.UI;

namespace Vyx2.MiniGames;

internal static class MiniGamePopups
{
    private const double LongestSceneChange = 10;

    /// <summary>Waits for the end of a change of scene, which would take the popup away again.</summary>
    public static void OpenOnStage(SinglePopup place, IOpenable popup, string layer)
    {
        Open().Detach("A popup about a game did not open");

        async Task Open()
        {
            var deadline = App.Clock.RealTime + LongestSceneChange;
            await App.Loop.Until(() => !Managers.SceneManager.IsChanging || App.Clock.RealTime > deadline);
            place.Open(popup, layer);
        }
    }
}
