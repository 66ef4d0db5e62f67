namespace Zephra.Social;

/// <summary>How many gifts a player may give in a day; more with each level.</summary>
public sealed class GiftLimit
{
    public bool Allowed { get; set; }

    public int CurrentCount { get; set; }

    public int CurrentLevel { get; set; }

    /// <summary>0 while giving is still locked.</summary>
    public int CurrentLimit { get; set; }

    /// <summary>The level at which the limit next rises.</summary>
    public int NextLevel { get; set; }

    public int NextLimit { get; set; }

    /// <summary>Seconds until an item that was just received may be passed on; only a refusal of that item has any.</summary>
    public int WaitTime { get; set; }
}
