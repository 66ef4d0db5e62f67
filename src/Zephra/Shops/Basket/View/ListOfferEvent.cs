namespace Zephra.Shops;

/// <summary>Says whether a list on the screen offers something to buy, when it opens and when that may have changed.</summary>
public sealed class ListOfferEvent(bool hasSomethingToBuy) : EventBase
{
    public bool HasSomethingToBuy { get; } = hasSomethingToBuy;
}
