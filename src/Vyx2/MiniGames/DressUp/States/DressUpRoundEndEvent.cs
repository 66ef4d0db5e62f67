namespace Vyx2.MiniGames;

public sealed class DressUpRoundEndEvent(Reward roundReward, int currentRound, int roundsPerGame) : EventBase
{
    /// <summary>What the player has earned.</summary>
    public Reward RoundReward { get; } = roundReward;

    public int CurrentRound { get; } = currentRound;

    public int RoundsPerGame { get; } = roundsPerGame;
}
