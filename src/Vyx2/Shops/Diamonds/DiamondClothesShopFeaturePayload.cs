namespace Vyx2.Shops;

/// <param name="Gender">Whose things are sold: "Girl" or "Boy".</param>
/// <param name="StartShopLabel1">With the other label it chooses the shop that is shown first.</param>
/// <param name="StartShopLabel2">See the first.</param>
public sealed record DiamondClothesShopFeaturePayload(string Gender, string StartShopLabel1, string StartShopLabel2);
