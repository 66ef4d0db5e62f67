namespace Zephra.Social;

/// <summary>How many gifts a player may give in a day; more with each level.</summary>
public sealed class GiftLimit
{
    public bool Allowed { get; set; }

    public int CurrentCount { get; set; }

    public int CurrentLevel { get; set; }

    public int CurrentLimit { get; set; }
}
