namespace Vyx2.MiniGames;

public sealed class DressUpRoundEndEvent(Reward roundReward, int currentRound, int roundsPerGame) : EventBase
{
    /// <summary>The fame and the coins that the player has earned in this round.</summary>
    public Reward RoundReward { get; } = roundReward;

    public int CurrentRound { get; } = currentRound;

    public int RoundsPerGame { get; } = roundsPerGame;
}
