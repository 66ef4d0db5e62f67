namespace Zephra.Social;

/// <summary>The number of gifts that a player may give per day; it depends on his level.</summary>
public sealed class GiftLimit
{
    public bool Allowed { get; set; }

    public int CurrentCount { get; set; }

    public int CurrentLevel { get; set; }

    /// <summary>The number of gifts per day at the player's level; 0 if he may not give gifts yet.</summary>
    public int CurrentLimit { get; set; }

    /// <summary>The next level with a higher limit.</summary>
    public int NextLevel { get; set; }

    public int NextLimit { get; set; }

    /// <summary>Seconds until an item that the player has just received may be given away. Set only if a gift was refused for this reason.</summary>
    public int WaitTime { get; set; }
}
