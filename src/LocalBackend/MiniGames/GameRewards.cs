using LocalBackend.Quests;
using LocalBackend.Rewards;
using LocalBackend.Social;

namespace LocalBackend.MiniGames;

/// <summary>What games bring. All of them together are paid only so often in a day.</summary>
internal sealed class GameRewards(Grants grants, QuestBook quests)
{
    private const string Played = "MiniGame";
    private const string Won = "MiniGameWon";
    private const string WithFriend = "MiniGameWithFriend";

    /// <summary>Counts a game of today; false where the player has had all that are paid.</summary>
    public bool Begin(IChange change, string profileId) => grants.Count(change, profileId, Played);

    /// <summary>One of so many equal parts of what a game brings to each who plays it to the end.</summary>
    public Amounts Part(int index, int count) => Share(grants.AmountsOf(Played), index, count);

    public static Amounts Share(Amounts whole, int index, int count)
    {
        return new Amounts(Of(whole.Fame), Of(whole.Coins), Of(whole.Diamonds));

        long Of(long amount) => (amount * (index + 1) / count) - (amount * index / count);
    }

    /// <summary>Without a notice, for the stage shows it.</summary>
    public void Pay(IChange change, string profileId, IEnumerable<Amounts> parts) =>
        grants.Credit(change, profileId, parts.Aggregate(default(Amounts), (sum, part) => sum + part));

    /// <summary>For a player who took part in it, whether or not he stays for the rest of the game.</summary>
    public void CountRound(IChange change, string profileId) => quests.Count(change, profileId, "round");

    /// <summary>Counts the whole game, and adds what those get who have won, or played with a friend.</summary>
    /// <param name="change">The end of the game.</param>
    /// <param name="players">Those who have played it, and whether they are paid.</param>
    /// <param name="winners">The best of all, residents included.</param>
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
