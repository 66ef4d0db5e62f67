/*
 * Published by Wallet.ExchangeCurrency when the backend refuses an exchange for lack of "soft".
 */
namespace Zephra.Shops;

public sealed class NotEnoughSoftCurrencyEvent : EventBase;
