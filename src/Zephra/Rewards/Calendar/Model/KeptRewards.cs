namespace Zephra.Rewards;

/// <summary>What past calendars have brought to a player who may not claim it yet.</summary>
public sealed class KeptRewards
{
    public DateTimeOffset FirstMonth { get; set; }

    public DateTimeOffset LastMonth { get; set; }

    public int Coins { get; set; }

    public bool HasItems { get; set; }
}
