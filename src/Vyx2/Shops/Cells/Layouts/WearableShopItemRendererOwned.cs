namespace Vyx2.Shops;

/// <summary>The cell of something to wear that the player owns.</summary>
public class WearableShopItemRendererOwned : VYX2ShopInstanceItemOwnedRenderer;
