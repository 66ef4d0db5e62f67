namespace Vyx2.MiniGames;

public static class MiniGameHelper
{
    private static readonly Dictionary<MiniGameType, string> Scenes =
        Enum.GetValues<MiniGameType>().ToDictionary(type => type, type => MiniGameFactory.For(type).SceneName);

    private static string? CurrentScene => Managers.SceneManager.Current.OrNull()?.SceneName;

    public static bool IsMiniGameScene(string? sceneName) => sceneName is not null && Scenes.ContainsValue(sceneName);

    /// <summary>The game that a room of the match-maker is for; none for a chat room.</summary>
    public static MiniGameType? TypeOfRoom(string? roomType) =>
        Scenes.Keys.Where(type => type.ToString().Equals(roomType, StringComparison.OrdinalIgnoreCase)).Select(type => (MiniGameType?)type).FirstOrDefault();

    public static bool IsPlayingAnyMiniGame() => IsMiniGameScene(CurrentScene);

    public static bool IsPlayingMiniGame(MiniGameType type) => CurrentScene == Scenes[type];
}
