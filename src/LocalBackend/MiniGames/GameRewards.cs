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

    /// <summary>Counts a game for today. Returns false if the player has already been paid for as many games as a day allows.</summary>
    public bool Begin(IChange change, string profileId) => grants.Count(change, profileId, Played);

    /// <summary>One part of the reward for a complete game, if the reward is divided into this number of equal parts.</summary>
    public Amounts Part(int index, int count) => Share(grants.AmountsOf(Played), index, count);

    public static Amounts Share(Amounts whole, int index, int count)
    {
        return new Amounts(Of(whole.Fame), Of(whole.Coins), Of(whole.Diamonds));

        long Of(long amount) => (amount * (index + 1) / count) - (amount * index / count);
    }

    /// <summary>Pays parts of a reward without sending a notice, because the game itself shows them.</summary>
    public void Pay(IChange change, string profileId, IEnumerable<Amounts> parts) =>
        grants.Credit(change, profileId, parts.Aggregate(default(Amounts), (sum, part) => sum + part));

    /// <summary>Counts a round for a player's quests, even if the player leaves before the end of the game.</summary>
    public void CountRound(IChange change, string profileId) => quests.Count(change, profileId, "round");

    /// <summary>Counts a complete game, and pays extra rewards for winning and for playing with a friend.</summary>
    /// <param name="change">The transaction for the rewards.</param>
    /// <param name="players">The players who have taken part, and whether each is paid for this game.</param>
    /// <param name="winners">Those with the best score, including residents.</param>
    public void End(IChange change, IReadOnlyDictionary<string, bool> players, IReadOnlyCollection<string> winners)
    {
        foreach (var (player, isPaid) in players)
        {
            quests.Count(change, player, "game");
            if (isPaid && winners.Contains(player))
                grants.Earn(change, player, Won);
            if (isPaid && players.Any(other => other.Value && other.Key != player && Friendships.AreFriends(change.Db, player, other.Key)))
                grants.Earn(change, player, WithFriend);
        }
    }
}
