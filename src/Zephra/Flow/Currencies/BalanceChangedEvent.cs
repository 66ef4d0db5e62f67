/*
 * Signals a changed balance without carrying the new amount.
 */
namespace Zephra.Flow;

public sealed class BalanceChangedEvent : EventBase;
