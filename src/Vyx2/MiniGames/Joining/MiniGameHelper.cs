namespace Vyx2.MiniGames;

public static class MiniGameHelper
{
    private static readonly Dictionary<string, MiniGameFactory> ByScene = MiniGameFactory.All.ToDictionary(game => game.SceneName);

    /// <summary>The game that the player is playing; null if he is not on a stage.</summary>
    public static MiniGameFactory? Current => FindByScene(Managers.SceneManager.Current.OrNull()?.SceneName);

    /// <inheritdoc cref="MiniGameController.IsAsking"/>
    public static bool IsAsking => Managers.SceneManager.Current is MiniGameSceneContext { Controller.IsAsking: true };

    public static bool IsMiniGameScene(string? sceneName) => FindByScene(sceneName) is not null;

    /// <summary>Finds the game for a room type of the match-maker. Returns null for chat rooms.</summary>
    public static MiniGameFactory? FindByRoom(string? roomType) =>
        MiniGameFactory.All.FirstOrDefault(game => game.Type.ToString().Equals(roomType, StringComparison.OrdinalIgnoreCase));

    public static bool IsPlayingAnyMiniGame() => Current is not null;

    public static bool IsPlayingMiniGame(MiniGameType type) => Current?.Type == type;

    private static MiniGameFactory? FindByScene(string? sceneName) => ByScene.GetValueOrDefault(sceneName ?? "");
}
