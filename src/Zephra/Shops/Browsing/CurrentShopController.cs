namespace Zephra.Shops;

/// <summary>The key of the open <see cref="ShopController"/> in the global values.</summary>
public sealed class CurrentShopController;
