/*
 * Finds the active seasonal currency, then sets the icon and the click of the button and keeps the
 * balance text in step with the wallet. SetUp does this asynchronously from OnCreated. Without an
 * active currency it ends early, and wallet stays null.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>A button in shops that shows the player's balance of the seasonal currency. A click offers to exchange other currency for it.</summary>
public sealed class BuyCurrencyButtonComponent : Component
{
    private string? currencyName;
    private Wallet? wallet;

    [Authored]
    private Button BuyButton { get; set; } = null!;

    [Authored]
    private TextGraphic UserCurrencyAmount { get; set; } = null!;

    [Authored]
    private ZephraImage CurrencyImage { get; set; } = null!;

    protected override void OnCreated() => SetUp(Lifetime).Detach("A shop does not show the balance of the season's currency");

    protected override void OnRemoved()
    {
        // OnRemoved can run before SetUp has reached the wallet, hence the null checks, and after
        // the button itself was destroyed, hence OrNull.
        BuyButton.OrNull()?.Clicked.RemoveAll();
        wallet?.OnWalletSet -= ShowBalance;
        wallet?.OnWalletValueChange -= ShowBalance;
    }

    private async Task SetUp(CancellationToken token)
    {
        currencyName = await SeasonalCurrencyHelper.GetActiveCurrencyName(token);
        if (await SeasonalCurrencyHelper.GetActiveCurrencyDefinition(token) is not { } definition)
        {
            Log.Info("Special currency definition is null");
            return;
        }

        CurrencyImage.Sprite = definition.ResourceBarIcon;
        BuyButton.Clicked.Add(() => ExchangeCurrencyView.Open(currencyName!, 0, CancellationToken.None).Detach("No exchange was offered"));
        wallet = DataModels.Get<Wallet>();
        wallet.OnWalletSet += ShowBalance;
        wallet.OnWalletValueChange += ShowBalance;
        // Shows the present balance, since the handlers above wait for the next event.
        ShowBalance();
    }

    /// <summary>
    /// OnWalletSet passes no argument, so this overload reads the wallet kept in the field. It is
    /// subscribed only after wallet and currencyName are set.
    /// </summary>
    private void ShowBalance() => ShowBalance(wallet!);

    private void ShowBalance(Wallet newWallet) => UserCurrencyAmount.Text = newWallet.GetAmount(currencyName!).ToString(CultureInfo.InvariantCulture);
}
