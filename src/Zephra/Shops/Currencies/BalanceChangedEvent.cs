/*
 * Published by Wallet.SetAmount after each balance it stores; handlers read the amounts from the
 * Wallet.
 */
namespace Zephra.Shops;

public sealed class BalanceChangedEvent : EventBase;
