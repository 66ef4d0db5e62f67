/*
 * An event without data; its type alone signals that the shop closes.
 */
namespace Zephra.Shops;

public sealed class VipShopCloseEvent : EventBase;
