namespace LocalBackend.MiniGames;

/// <summary>What a player has reached in a game. It is kept while the player is away.</summary>
internal class GameStanding
{
    public int Score { get; protected set; }

    /// <summary>Whether the player has taken part in any round.</summary>
    public bool HasPlayed { get; set; }

    /// <summary>Whether the game has brought the player something, and so counts as one of those that are paid on a day.</summary>
    public bool IsCounted { get; set; }

    /// <summary>Whether the player has had the reward for the present round.</summary>
    public bool IsRoundPaid { get; set; }

    /// <summary>Whether the player has played the game to its end.</summary>
    public bool IsComplete { get; set; }
}
