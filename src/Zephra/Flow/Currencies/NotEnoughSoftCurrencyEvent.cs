/*
 * Signals a lack of soft currency without carrying the missing amount.
 */
namespace Zephra.Flow;

public sealed class NotEnoughSoftCurrencyEvent : EventBase;
