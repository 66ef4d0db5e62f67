/*
 * SetupComponents finds the text and icon of each currency, subscribes to the wallet and shows the
 * balances at once. Later value changes reach UpdateResources, which runs one counting routine per
 * currency, while a newly set wallet is shown without counting. The wallet is shared through
 * DataModels, so OnDisposed has to unsubscribe.
 */
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Shows the player's coins and diamonds, and counts up or down when they change.</summary>
public class CoinsAndDiamondsResourceBar : UILoadable
{
    private const string CoinsAmount = "431d42ba-c9f2-48f7-9557-a171ff49c842";
    private const string Coin = "be9d7161-e9cd-4769-87dd-2a8eff285204";
    private const string DiamondsAmount = "78b2b81f-94e9-4557-9740-5966fb57fa7a";
    private const string Diamond = "615568ce-f63d-42f9-a7fa-77f387180a8a";

    private readonly List<(string Currency, CurrencyCounter Counter)> counters = [];
    /// <summary>
    /// The latest counting routine of each currency, kept so that a newer change can stop it.
    /// </summary>
    private readonly Dictionary<string, Routine> running = [];
    private Wallet? wallet;

    /// <summary>Counts from the shown balances to the new ones.</summary>
    public void UpdateResources(Wallet newWallet)
    {
        // A hidden bar skips the change; OnEnabled compares with the wallet again later.
        if (!IsActiveAndEnabled)
            return;

        foreach (var (currency, counter) in counters)
        {
            if (!newWallet.HasHadCurrency(currency) || !counter.ShouldRun(newWallet.GetAmount(currency)))
                continue;

            // Two routines on the same counter would overwrite each other's numbers.
            running.GetValueOrDefault(currency)?.Stop();
            running[currency] = StartRoutine(counter.Run(newWallet.GetAmount(currency)));
        }
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "coins_and_diamonds_resource_bar";
    }

    /// <summary>Counts changes from the time when the bar was hidden only now, so that the player sees them.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The wallet is still null when the bar is enabled before its setup.
        if (wallet is not null)
            UpdateResources(wallet);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Counters must exist before SetResources runs, or the first balances would not be shown.
        AddCounter("soft", CoinsAmount, Coin);
        AddCounter("hard", DiamondsAmount, Diamond);
        Listen("Open HowToEarnGlintCoins Button", OpenFeatureEventType.HowToEarnGlintCoins);
        Listen("Open HowToEarnDiamonds Button", OpenFeatureEventType.HowToEarnDiamonds);
        wallet = DataModels.Get<Wallet>();
        wallet.OnWalletSet += SetResources;
        wallet.OnWalletValueChange += UpdateResources;
        // The events report just later changes, so the present balances are fetched here.
        SetResources();
    }

    protected override void OnDisposed()
    {
        // The wallet is null if the bar closes before this setup, as the derived bar does when it
        // has no payment screen or profile.
        if (wallet is not null)
        {
            wallet.OnWalletSet -= SetResources;
            wallet.OnWalletValueChange -= UpdateResources;
        }

        foreach (var (_, counter) in counters)
            counter.Kill();
        base.OnDisposed();
    }

    private void AddCounter(string currency, string textId, string iconId)
    {
        // A currency is left out unless both its text and its icon are in the layout.
        if ((GetComponentById<TextUI>(textId), GetComponentById<ImageUI>(iconId)) is ({ } text, { } icon))
            counters.Add((currency, new CurrencyCounter(text, icon)));
    }

    /// <summary>
    /// A layout without this button is accepted, and nothing is subscribed then.
    /// </summary>
    private void Listen(string buttonName, OpenFeatureEventType feature) =>
        GetComponentByName<ButtonUI>(buttonName)?.Clicked += () => EventBus.Instance.Publish(new OpenFeatureEvent(feature));

    private void SetResources()
    {
        // The wallet is assigned before this method is subscribed or called, so it is not null
        // here.
        foreach (var (currency, counter) in counters)
            counter.Set(wallet!.GetAmount(currency));
    }
}
