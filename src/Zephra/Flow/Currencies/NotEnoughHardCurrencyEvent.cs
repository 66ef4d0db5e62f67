/*
 * Signals a lack of hard currency without carrying the missing amount.
 */
namespace Zephra.Flow;

public sealed class NotEnoughHardCurrencyEvent : EventBase;
