/*
 * Labels a PurchaseSuccessEvent by the route of the purchase: a basket holding one item still
 * counts as MultipleItems.
 */
namespace Vyx2.Shops;

public enum PurchaseSuccessType
{
    SingleItem = 0,
    MultipleItems = 1,
}
