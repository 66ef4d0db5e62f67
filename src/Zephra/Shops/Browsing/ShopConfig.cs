namespace Zephra.Shops;

/// <summary>What a shop offers and how its screen looks.</summary>
public sealed class ShopConfig;
