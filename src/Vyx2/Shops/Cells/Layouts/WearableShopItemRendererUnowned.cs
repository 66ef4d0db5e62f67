namespace Vyx2.Shops;

/// <summary>The cell of something to wear that is for sale.</summary>
public class WearableShopItemRendererUnowned : VYX2ShopInstanceItemRenderer;
