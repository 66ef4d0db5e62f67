namespace Vyx2.MiniGames;

public static class MiniGameHelper
{
    private static readonly Dictionary<string, MiniGameFactory> ByScene = MiniGameFactory.All.ToDictionary(game => game.SceneName);

    /// <summary>The game on whose stage the player is.</summary>
    public static MiniGameFactory? Current => FindByScene(Managers.SceneManager.Current.OrNull()?.SceneName);

    public static bool IsMiniGameScene(string? sceneName) => FindByScene(sceneName) is not null;

    /// <summary>The game that a room of the match-maker is for; none for a chat room.</summary>
    public static MiniGameFactory? FindByRoom(string? roomType) =>
        MiniGameFactory.All.FirstOrDefault(game => game.Type.ToString().Equals(roomType, StringComparison.OrdinalIgnoreCase));

    public static bool IsPlayingAnyMiniGame() => Current is not null;

    public static bool IsPlayingMiniGame(MiniGameType type) => Current?.Type == type;

    private static MiniGameFactory? FindByScene(string? sceneName) => ByScene.GetValueOrDefault(sceneName ?? "");
}
