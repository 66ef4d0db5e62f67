/*
 * Distinguishes the kinds of store products; SetupPackages registers packages as Subscription or
 * Consumable.
 */
namespace Zephra.Shops;

public enum ProductType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}
