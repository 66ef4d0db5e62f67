/*
 * Names the clicked tab; these are plain numbers, unlike the flags of ShopTopButtonOptions.
 */
namespace Vyx2.Shops;

public enum ShopTopCategorySelectedEventType
{
    Mine = 0,
    Friend = 1,
    Shop = 2,
}
