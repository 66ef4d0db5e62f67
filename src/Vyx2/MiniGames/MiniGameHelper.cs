/*
 * Holds the player's current game as static state, null while there is none, and answers questions
 * about it. The scene test does not use that state; it compares names alone.
 */
namespace Vyx2.MiniGames;

public static class MiniGameHelper
{
    private static readonly StaticState<MiniGameType?> Current = new(() => null);

    /// <summary>The game that the player is in, or null.</summary>
    public static MiniGameType? CurrentGame
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    public static bool IsPlayingMiniGame(MiniGameType type) => CurrentGame == type;

    /// <summary>
    /// A null name gives false. A new game's scene must be added here by hand.
    /// </summary>
    public static bool IsMiniGameScene(string? sceneName) => sceneName is "MG_Quiz" or "MG_DressUp";

    public static bool IsPlayingAnyMiniGame() => CurrentGame is not null;
}
