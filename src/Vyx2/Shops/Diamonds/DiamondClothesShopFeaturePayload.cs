namespace Vyx2.Shops;

/// <param name="Gender">The gender whose items are sold: "Girl" or "Boy".</param>
/// <param name="StartShopLabel1">One of two labels that together choose the shop to open first.</param>
/// <param name="StartShopLabel2">The other label.</param>
public sealed record DiamondClothesShopFeaturePayload(string Gender, string StartShopLabel1, string StartShopLabel2);
