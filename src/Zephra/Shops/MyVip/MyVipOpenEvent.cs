/*
 * Asks for the popup about the player's own membership.
 */
namespace Zephra.Shops;

public sealed class MyVipOpenEvent : EventBase;
