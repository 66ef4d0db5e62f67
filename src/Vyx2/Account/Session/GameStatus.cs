namespace Vyx2.Account;

public static class GameStatus
{
    private static readonly StaticState<bool> Ready = new(() => false);

    /// <summary>Whether the player has been in a room since the program started.</summary>
    public static bool GameIsReady
    {
        get => Ready.Value;
        set => Ready.Value = value;
    }

    public static bool IsGameReady() => GameIsReady;
}
