namespace Zephra.Shops;

/// <summary>The player cannot buy an item, because he has too little money or no VIP membership.</summary>
/// <param name="type">The reason why he cannot buy it.</param>
/// <param name="isSoftCurrency">True if the item costs coins, false if it costs diamonds.</param>
/// <param name="amount">The item's price; null if it is unknown.</param>
public sealed class BuyVipGatingEvent(BuyVipGatingEventType type, bool isSoftCurrency, decimal? amount) : EventBase
{
    public BuyVipGatingEventType Type { get; } = type;

    public bool IsSoftCurrency { get; } = isSoftCurrency;

    public decimal? Amount { get; } = amount;

    /// <summary>True if only the chosen colour needs a VIP membership; everybody can buy the item in one of its preset colours.</summary>
    public bool IsForColor { get; init; }

    /// <summary>The VIP item that the player wanted, for an offer that names it. Empty if it need not, because he sees it on the screen.</summary>
    public string Wanted { get; init; } = "";

    public bool ForBecomeVip() => Type == BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP;
}
