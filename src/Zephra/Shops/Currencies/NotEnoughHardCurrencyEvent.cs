/*
 * Published by Wallet.ExchangeCurrency when the backend refuses an exchange for lack of "hard".
 */
namespace Zephra.Shops;

public sealed class NotEnoughHardCurrencyEvent : EventBase;
