namespace Zephra.Shops;

/// <summary>Names the basket that the player fills among the shared values.</summary>
public sealed class CurrentBasket;
