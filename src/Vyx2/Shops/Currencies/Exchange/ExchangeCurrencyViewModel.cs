/*
 * Quotes and carries out the exchange of one currency for the seasonal one. The constructor starts
 * loading the seasonal definition, while WithContext supplies the currencies and the wanted
 * amount. Both paths end in CalculateAmountToPay, which fills in the amounts and unlocks the
 * command once it has the two halves and the currencies match. Exchange then compares the wallet
 * with the price, and either publishes a shortage event or makes the exchange and closes. Loading
 * and exchanging share one cancellation source.
 */
using Vyx2.Quests;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Sells a seasonal currency for another currency. The amount paid is a multiple of a minimum.</summary>
public sealed class ExchangeCurrencyViewModel : ViewModel
{
    private readonly CancellationTokenSource work = new();
    private readonly IEventBus eventBus;
    private readonly RelayCommand exchangeCommand;
    private string? activeCurrency;
    private int wantedAmount;
    private bool isVerified;
    private bool isExchanging;

    public ExchangeCurrencyViewModel(IEventBus eventBus)
    {
        this.eventBus = eventBus;
        exchangeCommand = new RelayCommand(() => Exchange().Detach("An exchange failed"), CanExecute);
        LoadCurrencyConfig(work.Token).Detach("The currency of the season is not known");
    }

    public ICommand ExchangeCommand => exchangeCommand;

    public string? FromCurrency { get; private set => SetField(ref field, value); }

    public string? ToCurrency { get; private set => SetField(ref field, value); }

    public int AmountToPay { get; private set => SetField(ref field, value); }

    public int AmountToReceive { get; private set => SetField(ref field, value); }

    public CurrencyDefinition? SeasonalCurrencyDefinition { get; private set => SetField(ref field, value); }

    /// <summary>Calculates the price of the wanted amount. It is rounded up to a multiple of the minimum, which may buy more.</summary>
    public static (int Pay, int Receive) Quote(CurrencyDefinition currency, int wanted)
    {
        var fee = (decimal)currency.ExchangeFee;
        // The fee is the amount received per unit paid, so dividing by it turns the wanted amount
        // into a price. With a minimum of 10, a fee of 0.5 and 12 wanted, 24 is needed, which is
        // 2.4 minimums, so 3 are paid: 30 buys 15. A wanted amount of zero or less still costs one
        // minimum.
        var pay = currency.MinAmount * Math.Max(1, (int)Math.Ceiling(wanted / fee / currency.MinAmount));
        return (pay, (int)(fee * pay));
    }

    public ExchangeCurrencyViewModel WithContext(string fromCurrency, string toCurrency, int wanted)
    {
        if (string.IsNullOrEmpty(fromCurrency))
            throw new ArgumentException("'fromCurrency' cannot be null or empty.", nameof(fromCurrency));
        if (string.IsNullOrEmpty(toCurrency))
            throw new ArgumentException("'toCurrency' cannot be null or empty.", nameof(toCurrency));

        FromCurrency = fromCurrency;
        ToCurrency = toCurrency;
        wantedAmount = wanted;
        CalculateAmountToPay();
        return this;
    }

    /// <summary>
    /// The definition cannot be null here, because isVerified is set after it has been found. With
    /// a positive fee, a quote that rounds down to nothing received keeps the command disabled.
    /// </summary>
    public bool CanExecute() => isVerified && !isExchanging && SeasonalCurrencyDefinition!.ExchangeFee <= AmountToReceive;

    public override void Dispose()
    {
        work.Cancel();
        base.Dispose();
    }

    private async Task LoadCurrencyConfig(CancellationToken token)
    {
        // The name must be stored before the definition, because CalculateAmountToPay takes a
        // known definition as the sign that the name can be compared.
        activeCurrency = await SeasonalCurrencyHelper.GetActiveCurrencyName(token);
        SeasonalCurrencyDefinition = await SeasonalCurrencyHelper.GetActiveCurrencyDefinition(token);
        if (SeasonalCurrencyDefinition is null)
            Log.Info("Special currency definition is null");
        CalculateAmountToPay();
    }

    /// <summary>Does nothing until both the context and the currency's definition are known, in whichever order they arrive.</summary>
    private void CalculateAmountToPay()
    {
        if (ToCurrency is null || SeasonalCurrencyDefinition is not { } definition)
            return;

        if (activeCurrency != ToCurrency)
        {
            Report.Error($"The expected currency '{ToCurrency}' is different than the enabled currency '{activeCurrency}'");
            return;
        }

        (AmountToPay, AmountToReceive) = Quote(definition, wantedAmount);
        isVerified = true;
        exchangeCommand.RaiseCanExecuteChanged();
    }

    private async Task Exchange()
    {
        if (!CanExecute())
            return;

        var wallet = DataModels.Get<Wallet>();
        // A player with too little can still press the button. He is then led to an offer, and the
        // view stays open.
        if (wallet.GetAmount(FromCurrency!) < AmountToPay)
        {
            eventBus.Publish(new BuyVipGatingEvent(BuyVipGatingEventType.NOT_ENOUGH_CURRENCY, FromCurrency == Currencies.Soft, AmountToPay));
            return;
        }

        SetExchanging(true);
        try
        {
            if (await wallet.ExchangeCurrency(FromCurrency!, ToCurrency!, AmountToReceive, work.Token))
                Close();
        }
        finally
        {
            // After a successful exchange has closed the view, the command stays blocked. After a
            // refusal or an exception it can be used again.
            SetExchanging(IsClosed);
        }
    }

    private void SetExchanging(bool value)
    {
        isExchanging = value;
        exchangeCommand.RaiseCanExecuteChanged();
    }
}
