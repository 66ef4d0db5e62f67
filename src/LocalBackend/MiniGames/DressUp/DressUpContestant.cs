using LocalBackend.Shops;

namespace LocalBackend.MiniGames;

/// <summary>How a player stands in a contest. He finds it again when he comes back.</summary>
internal sealed class DressUpContestant
{
    private readonly HashSet<string> dealt = [];

    public string Gender { get; set; } = "girl";

    public int Score { get; private set; }

    public int RoundScore { get; private set; }

    /// <summary>Whether his game counts for rewards; unknown until he has dressed once.</summary>
    public bool? IsPaid { get; set; }

    /// <summary>Whether he was there while all dressed.</summary>
    public bool HasDressed { get; set; }

    /// <summary>Whether he came when it was too late to be rated.</summary>
    public bool IsLate { get; set; }

    public bool IsReady { get; set; }

    public bool HasRatingBonus { get; set; }

    /// <summary>Whether he wears something of this round, or has rated somebody.</summary>
    public bool HasTakenPart => Equipped.Count + Ratings.Count > 0;

    /// <summary>What he can choose from now.</summary>
    public IReadOnlyList<Item> Offered { get; private set; } = [];

    public IReadOnlyList<string> Equipped { get; private set; } = [];

    public IReadOnlyList<string> Unequipped { get; private set; } = [];

    /// <summary>The stars that he has given, by the profile ids of the others.</summary>
    public Dictionary<string, int> Ratings { get; } = [];

    /// <summary>Everything that he was dealt in this round.</summary>
    public IReadOnlySet<string> Dealt => dealt;

    public void BeginRound()
    {
        HasDressed = false;
        IsLate = false;
        IsReady = false;
        HasRatingBonus = false;
        RoundScore = 0;
        Offered = [];
        dealt.Clear();
        Ratings.Clear();
        Wear([], []);
    }

    /// <summary>What he was dealt before stays his for the round.</summary>
    public void Offer(IReadOnlyList<Item> items)
    {
        Offered = items;
        dealt.UnionWith(items.Select(item => item.Id));
    }

    /// <summary>Leaves out what he was not dealt.</summary>
    public void Wear(IEnumerable<string> equipped, IEnumerable<string> unequipped) =>
        (Equipped, Unequipped) = ([.. equipped.Where(dealt.Contains).Distinct()], [.. unequipped.Distinct()]);

    public void EndRound(int score)
    {
        RoundScore = score;
        Score += score;
    }
}
