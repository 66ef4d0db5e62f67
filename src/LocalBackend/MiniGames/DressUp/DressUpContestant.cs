using LocalBackend.Shops;

namespace LocalBackend.MiniGames;

/// <summary>The state of a player in a dress-up contest. It is kept while the player is away.</summary>
internal sealed class DressUpContestant : GameStanding
{
    private readonly HashSet<string> dealt = [];

    public string Gender { get; set; } = "girl";

    public int RoundScore { get; private set; }

    /// <summary>Whether this game can bring the player something; null until the player has dressed for a round.</summary>
    public bool? IsPaid { get; set; }

    /// <summary>Whether the player was there in the phase in which all dress.</summary>
    public bool HasDressed { get; set; }

    /// <summary>Whether the player came too late to be rated in this round.</summary>
    public bool IsLate { get; set; }

    public bool IsReady { get; set; }

    public bool HasRatingBonus { get; set; }

    /// <summary>Whether the present round has been counted for the player's quests.</summary>
    public bool IsRoundCounted { get; set; }

    /// <summary>Whether the player has put on something in this round, or has rated somebody.</summary>
    public bool HasTakenPart => Equipped.Count + Ratings.Count > 0;

    /// <summary>The garments from which the player can choose at present.</summary>
    public IReadOnlyList<Item> Offered { get; private set; } = [];

    public IReadOnlyList<string> Equipped { get; private set; } = [];

    public IReadOnlyList<string> Unequipped { get; private set; } = [];

    /// <summary>The stars that this player has given, by the profile ids of the other players.</summary>
    public Dictionary<string, int> Ratings { get; } = [];

    /// <summary>Ids of all garments that the player was offered in this round.</summary>
    public IReadOnlySet<string> Dealt => dealt;

    public void BeginRound()
    {
        IsRoundPaid = false;
        IsRoundCounted = false;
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

    /// <summary>Offers other garments. Those that were offered before may still be worn in this round.</summary>
    public void Offer(IReadOnlyList<Item> items)
    {
        Offered = items;
        dealt.UnionWith(items.Select(item => item.Id));
    }

    /// <summary>Changes the player's clothes. Garments that the player was not offered are ignored.</summary>
    public void Wear(IEnumerable<string> equipped, IEnumerable<string> unequipped) =>
        (Equipped, Unequipped) = ([.. equipped.Where(dealt.Contains).Distinct()], [.. unequipped.Distinct()]);

    public void EndRound(int score)
    {
        RoundScore = score;
        Score += score;
    }
}
