namespace Zephra.Shops;

/// <summary>The player cannot buy what he wants.</summary>
/// <param name="type">What he lacks.</param>
/// <param name="isSoftCurrency">Whether it costs coins, or diamonds.</param>
/// <param name="amount">How many; null where nobody knows.</param>
public sealed class BuyVipGatingEvent(BuyVipGatingEventType type, bool isSoftCurrency, decimal? amount) : EventBase
{
    public BuyVipGatingEventType Type { get; } = type;

    public bool IsSoftCurrency { get; } = isSoftCurrency;

    public decimal? Amount { get; } = amount;

    /// <summary>Anybody could buy the thing, in one of the ready colours.</summary>
    public bool IsForColor { get; init; }

    /// <summary>What only members can buy, as the player reads it; empty where he sees it.</summary>
    public string Wanted { get; init; } = "";

    public bool ForBecomeVip() => Type == BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP;
}
