namespace Zephra.Shops;

/// <summary>Names the open <see cref="ShopController"/> among the shared values.</summary>
public sealed class CurrentShopController;
