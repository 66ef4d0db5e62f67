using LocalBackend.Quests;
using LocalBackend.Rewards;
using LocalBackend.Social;

namespace LocalBackend.MiniGames;

/// <summary>Pays players for mini-games. Only a limited number of games is paid on each day, counting all kinds of games together.</summary>
internal sealed class GameRewards(Grants grants, QuestBook quests)
{
    private const string Played = "MiniGame";
    private const string Won = "MiniGameWon";
    private const string WithFriend = "MiniGameWithFriend";

    /// <summary>Whether a game can bring a player something. It cannot if other games have been paid as often as a day allows.</summary>
    public bool MayPay(IChange change, string profileId, GameStanding standing) => standing.IsCounted || grants.MayCount(change, profileId, Played);

    /// <summary>One part of the reward for a complete game, if the reward is divided into this number of equal parts.</summary>
    public Amounts Part(int index, int count) => Share(grants.AmountsOf(Played), index, count);

    public static Amounts Share(Amounts whole, int index, int count)
    {
        return new Amounts(Of(whole.Fame), Of(whole.Coins), Of(whole.Diamonds));

        long Of(long amount) => (amount * (index + 1) / count) - (amount * index / count);
    }

    /// <summary>
    /// Pays parts of a reward without sending a notice, because the game itself shows them. Returns false if the player is not paid for this game.
    /// </summary>
    public bool Pay(IChange change, string profileId, GameStanding standing, params IEnumerable<Amounts> parts)
    {
        var sum = parts.Aggregate(default(Amounts), (sum, part) => sum + part);
        if (sum == default)
            return MayPay(change, profileId, standing);
        if (!TryCount(change, profileId, standing))
            return false;

        grants.Credit(change, profileId, sum);
        return true;
    }

    /// <summary>Counts a round for a player's quests, even if the player leaves before the end of the game.</summary>
    public void CountRound(IChange change, string profileId) => quests.Count(change, profileId, "round");

    /// <summary>Counts a complete game for a player's quests, but only once.</summary>
    public void CountGame(IChange change, string profileId, GameStanding standing)
    {
        if (!standing.IsComplete)
            quests.Count(change, profileId, "game");
        standing.IsComplete = true;
    }

    /// <summary>Counts a complete game, and pays extra rewards for winning and for playing with a friend.</summary>
    /// <param name="change">The transaction for the rewards.</param>
    /// <param name="players">The players who have taken part.</param>
    /// <param name="winners">Those with the best score, including residents.</param>
    public void End(IChange change, IReadOnlyDictionary<string, GameStanding> players, IReadOnlyCollection<string> winners)
    {
        foreach (var (player, standing) in players)
        {
            CountGame(change, player, standing);
            if (winners.Contains(player) && TryCount(change, player, standing))
                grants.Earn(change, player, Won);
            if (players.Any(other => other.Key != player && Friendships.AreFriends(change.Db, player, other.Key) && MayPay(change, other.Key, other.Value))
                && TryCount(change, player, standing))
                grants.Earn(change, player, WithFriend);
        }
    }

    /// <summary>Counts a game for today when it pays for the first time. Returns false if the player has been paid for as many as a day allows.</summary>
    private bool TryCount(IChange change, string profileId, GameStanding standing) =>
        standing.IsCounted = standing.IsCounted || grants.Count(change, profileId, Played);
}
