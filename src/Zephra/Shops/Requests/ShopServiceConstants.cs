/*
 * Gives the paging defaults: page 1 with 100 entries.
 */
namespace Zephra.Shops;

public static class ShopServiceConstants
{
    public const int PAGE_DEFAULT = 1;
    public const int PAGE_SIZE_DEFAULT = 100;
}
