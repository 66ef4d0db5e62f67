namespace Zephra.Social;

/// <summary>Until when a profile is a VIP member.</summary>
public sealed class Membership
{
    public string? ProfileId { get; set; }

    /// <summary>The earliest date for a player who never was a member.</summary>
    public DateTimeOffset LastTierExpiry { get; set; }

    /// <summary>A running membership is offered more time only when little of it is left.</summary>
    public bool ShowTopUpScreen => IsMember() && !CanPurchaseVip();

    private static DateTimeOffset Now => new(DateTime.SpecifyKind(CurrentServerTime.UtcNow, DateTimeKind.Utc));

    public bool IsMember() => LastTierExpiry > Now;

    public bool CanPurchaseVip() => LastTierExpiry <= Now.AddDays(GameConfig.Instance.ShowTopUpScreenAboveRemainingVipDays);

    /// <summary>Whole days; negative when it is over.</summary>
    public int GetDaysLeft() => (LastTierExpiry - Now).Days;
}
