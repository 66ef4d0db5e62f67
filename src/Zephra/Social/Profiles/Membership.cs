namespace Zephra.Social;

/// <summary>A player's VIP membership and its end.</summary>
public sealed class Membership
{
    public string? ProfileId { get; set; }

    /// <summary>The end of the membership; the default value if the player never was a member.</summary>
    public DateTimeOffset LastTierExpiry { get; set; }

    /// <summary>Whether to offer diamonds instead of VIP time: true for a member whose membership runs too long to be extended yet.</summary>
    public bool ShowTopUpScreen => IsMember() && !CanPurchaseVip();

    private static DateTimeOffset Now => new(DateTime.SpecifyKind(CurrentServerTime.UtcNow, DateTimeKind.Utc));

    public bool IsMember() => LastTierExpiry > Now;

    public bool CanPurchaseVip() => LastTierExpiry <= Now.AddDays(GameConfig.Instance.ShowTopUpScreenAboveRemainingVipDays);

    /// <summary>The remaining whole days; negative if the membership has ended.</summary>
    public int GetDaysLeft() => (LastTierExpiry - Now).Days;
}
