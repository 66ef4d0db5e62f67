/*
 * Decides when the bar of the seasonal currency can exist, and creates it from a template.
 * ShowActiveSpecialResourceBar closes the old bar, looks up the currency and calls
 * SpawnIfNecessary, which either spawns the bar or subscribes to the event that may bring what is
 * missing: a first balance of the currency, or the top right corner of the main screen. SpawnBar
 * also accepts other parents and templates, such as those of shops.
 */
using System.Diagnostics.CodeAnalysis;
using Vyx2.Hud;
using Zephra.Account;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Adds the bar with the seasonal currency to the corner of the main screen, as soon as the player has had any of that currency.</summary>
public sealed class SpecialCurrencyBarController(IViewManager viewManager, IEventBus eventBus) : ISpecialCurrencyBarController
{
    public const string HudTemplate = "special_currency_bar";
    public const string ShopTemplate = "special_currency_bar_shop";

    private readonly Wallet wallet = DataModels.Get<Wallet>();
    private string? currencyName;
    private CurrencyDefinition? currencyDefinition;
    private SpecialCurrencyBarView? hudBar;
    /// <summary>
    /// True while the main screen's bar is being created. During that time hudBar is still null and
    /// could not prevent a second one.
    /// </summary>
    private bool isSpawning;

    /// <summary>Creates the bar anew, because it watches the goals of one player in one season.</summary>
    public void ShowActiveSpecialResourceBar()
    {
        hudBar.OrNull()?.Close();
        hudBar = null;
        Show().Detach("The season's currency has no bar");
    }

    public bool TryGetBarLocation(string enabledSeasonalCurrencyName, [NotNullWhen(true)] out Transform? location)
    {
        // Gives a place only for the currency that was last looked up, and only while the main
        // screen's bar exists.
        location = enabledSeasonalCurrencyName == currencyName ? hudBar.OrNull()?.GetIconTransform() : null;
        return location is not null;
    }

    public void SpawnBar(Transform parent, string templateAddress) => Spawn(parent, templateAddress).Detach("The season's currency has no bar");

    private async Task<bool> FindCurrency()
    {
        var name = await SeasonalCurrencyHelper.GetActiveCurrencyName(CancellationToken.None);
        // Both results are awaited before the fields are written together, so that no other method
        // meets a new name beside an old definition.
        var definition = await SeasonalCurrencyHelper.GetActiveCurrencyDefinition(CancellationToken.None);
        (currencyName, currencyDefinition) = (name, definition);
        return definition is not null;
    }

    private async Task Show()
    {
        if (await FindCurrency())
            SpawnIfNecessary();
        else
            Log.Info("No special currency active");
    }

    private void SpawnIfNecessary()
    {
        // Both subscriptions are dropped first and renewed only where still needed, so repeated
        // calls do not stack handlers.
        wallet.OnCurrencyValueChange -= OnBalancesChanged;
        eventBus.UnbindFromEvent<LoadingPersistentUIEvent>(OnOverlayLoaded);
        if (!wallet.HasHadCurrency(currencyName!))
            wallet.OnCurrencyValueChange += OnBalancesChanged;
        else if (hudBar.IsAlive() || isSpawning)
            return;
        else if (PersistentUIManager.Instance.PersistentUiIsReady(PersistentUIType.MainUITopRight, out var corner))
            SpawnBar(corner!, HudTemplate);
        else
            eventBus.BindToEvent<LoadingPersistentUIEvent>(OnOverlayLoaded);
    }

    /// <summary>
    /// Reacts to a change of any currency; SpawnIfNecessary checks whether the seasonal one is now
    /// among those the player has had.
    /// </summary>
    private void OnBalancesChanged(IReadOnlyDictionary<string, int> balances) => SpawnIfNecessary();

    private void OnOverlayLoaded(LoadingPersistentUIEvent e)
    {
        if (e.Type == PersistentUIType.MainUITopRight)
            SpawnIfNecessary();
    }

    /// <summary>Creates a bar. Only the one in the main screen is remembered; a bar in a shop is destroyed with its page.</summary>
    private async Task Spawn(Transform parent, string templateAddress)
    {
        var isOfHud = templateAddress == HudTemplate;
        // Only the main screen's bar changes the flag. For a shop's bar, isOfHud is false, so a
        // flag that is true stays true both here and in the finally block.
        isSpawning |= isOfHud;
        try
        {
            // Looked up again, because SpawnBar can be called without Show having run before.
            if (!await FindCurrency())
                return;

            var bar = await viewManager.OpenPersistentTemplateAsync<SpecialCurrencyBarView>(
                templateAddress, nameof(UIConfig.FixedLayers.Back), DataModels.Get<UserSession>().CancellationToken);
            // The parent can be destroyed during the awaits above. The new bar then has no place
            // and is closed.
            if (!parent.IsAlive())
            {
                bar?.Close();
                return;
            }

            if (isOfHud)
                hudBar = bar;
            bar?.SetParent(parent);
            bar?.ViewModel = ViewModelFactory.Create<SpecialCurrencyBarViewModel>().WithContext(currencyName!, currencyDefinition!.ResourceBarIcon);
        }
        finally
        {
            isSpawning &= !isOfHud;
        }
    }
}
