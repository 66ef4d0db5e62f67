/*
 * Turns a shortage into an exchange offer if the currency has a seasonal definition, and otherwise
 * just logs it. The view is opened for the difference between price and balance: a price of 50
 * with 30 owned asks for 20.
 */
using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Offers to buy the missing amount of a seasonal currency.</summary>
public sealed class NotEnoughUnknownCurrencyEventHandlerOverride : NotEnoughUnknownCurrencyEventHandler
{
    public override void Execute(NotEnoughUnknownCurrencyEvent e) => Offer(e.CurrencyName, (int)e.Price).Detach("No exchange was offered");

    private static async Task Offer(string currency, int price)
    {
        if (await SeasonalCurrencyHelper.GetDefinitionByName(currency, CancellationToken.None) is null)
            Log.Info("CurrencyDefinition not found " + currency);
        else
            await ExchangeCurrencyView.Open(currency, price - DataModels.Get<Wallet>().GetAmount(currency), CancellationToken.None);
    }
}
