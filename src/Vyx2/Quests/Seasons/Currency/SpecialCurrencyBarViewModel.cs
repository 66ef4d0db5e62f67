using Engine.Drawing;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>The player's balance of the season's currency.</summary>
public sealed class SpecialCurrencyBarViewModel(IViewManager viewManager) : ViewModel
{
    private readonly Wallet wallet = DataModels.Get<Wallet>();
    private string currencyName = "";

    public int SpecialCurrencyAmount { get; private set => SetField(ref field, value); }

    public Sprite? SpecialCurrencyIcon { get; private set => SetField(ref field, value); }

    /// <summary>Shows what the currency brings.</summary>
    public ICommand BuyCurrency { get; } = new OpenSeasonalProgressViewCommand(viewManager);

    public SpecialCurrencyBarViewModel WithContext(string seasonalCurrencyName, Sprite? icon)
    {
        (currencyName, SpecialCurrencyIcon) = (seasonalCurrencyName, icon);
        wallet.OnCurrencyValueChange += OnBalancesChanged;
        wallet.OnWalletSet += ReadAmount;
        ReadAmount();
        return this;
    }

    public void TryBuyCurrency() => ExchangeCurrencyView.Open(currencyName, 0, CancellationToken.None).Detach("No exchange was offered");

    public override void Dispose()
    {
        wallet.OnCurrencyValueChange -= OnBalancesChanged;
        wallet.OnWalletSet -= ReadAmount;
        base.Dispose();
    }

    private void OnBalancesChanged(IReadOnlyDictionary<string, int> balances) => ReadAmount();

    private void ReadAmount()
    {
        if (wallet.HasHadCurrency(currencyName))
            SpecialCurrencyAmount = wallet.GetAmount(currencyName);
    }
}
