/*
 * Chooses between one reason's rewards and bought or redeemed items.
 */
namespace Vyx2.Rewards;

public enum CollectsEventType
{
    SHOW_COLLECTS = 0,
    SHOW_ITEM_BUNDLE = 1,
}
