namespace Zephra.Shops;

/// <summary>Marks what a <see cref="BasketEvent"/> can carry.</summary>
public interface IBasketPayload;
