namespace Zephra.Shops;

/// <summary>The key of the player's current basket in the global values.</summary>
public sealed class CurrentBasket;
