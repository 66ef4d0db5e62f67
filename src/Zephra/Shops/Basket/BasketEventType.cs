/*
 * Tells basket events apart; the explicit numbers stay the same if members are reordered.
 */
namespace Zephra.Shops;

public enum BasketEventType
{
    BUY_ITEM = 0,
    CLEAR_ALL_BASKETS = 1,
    BUY_SINGLE_SUCCEEDED = 2,
    BUY_SINGLE_FAILED = 3,
    BUY_ALL_SUCCEEDED = 4,
    BUY_ALL_FAILED = 5,
    ITEM_BOUGHT = 6,
}
