/*
 * Adds to the tag settings the key by which ShopDataProvider looks up its shop.
 */
namespace Zephra.Shops;

public sealed class ShopProviderSettings : TagProviderSettings
{
    public string ShopLookUp { get; init; } = "";
}
