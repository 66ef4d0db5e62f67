namespace Zephra.Creations;

/// <summary>How many creations of a type a player may publish today.</summary>
public sealed class UGCDailyLimitsData
{
    public string? Type { get; set; }

    public int Limit { get; set; }

    public int Used { get; set; }

    public bool Unlimited => Limit == -1;

    public bool IsReached => !Unlimited && Used >= Limit;

    public int Remaining => Unlimited ? int.MaxValue : Limit - Used;
}
