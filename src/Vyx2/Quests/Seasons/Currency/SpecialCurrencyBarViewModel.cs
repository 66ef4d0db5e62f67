/*
 * Mirrors the wallet's balance of one seasonal currency, and tells whether a goal of the season's
 * reward track waits to be claimed. WithContext has to be called once: it sets the currency,
 * subscribes to the wallet and starts to load the goals. After that, wallet events lead to
 * ReadAmount and changes of goals lead to LookForGift, whose results reach the view through the
 * properties. Dispose ends the subscriptions.
 */
using System.ComponentModel;
using Engine.Drawing;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Provides the player's balance of the seasonal currency.</summary>
public sealed class SpecialCurrencyBarViewModel(IViewManager viewManager, IQuestController questController) : ViewModel
{
    private readonly Wallet wallet = DataModels.Get<Wallet>();
    private readonly CancellationTokenSource lifetime = new();
    /// <summary>
    /// Empty until FollowGoals has loaded the track. Dispose needs the same objects to unsubscribe
    /// from them.
    /// </summary>
    private IReadOnlyList<IQuest> goals = [];
    private string currencyName = "";

    public int SpecialCurrencyAmount { get; private set => SetField(ref field, value); }

    public Sprite? SpecialCurrencyIcon { get; private set => SetField(ref field, value); }

    /// <summary>Whether a reward on the season's reward track can be claimed.</summary>
    public bool HasGift { get; private set => SetField(ref field, value); }

    /// <summary>Opens the season's reward track.</summary>
    public ICommand BuyCurrency { get; } = new OpenSeasonalProgressViewCommand(viewManager);

    /// <summary>
    /// The name is set before the first ReadAmount, which depends on it. A second call would
    /// subscribe the handlers twice.
    /// </summary>
    public SpecialCurrencyBarViewModel WithContext(string seasonalCurrencyName, Sprite? icon)
    {
        (currencyName, SpecialCurrencyIcon) = (seasonalCurrencyName, icon);
        wallet.OnCurrencyValueChange += OnBalancesChanged;
        wallet.OnWalletSet += ReadAmount;
        ReadAmount();
        FollowGoals(lifetime.Token).Detach("It is not known whether a gift of the season waits");
        return this;
    }

    public void TryBuyCurrency() => ExchangeCurrencyView.Open(currencyName, 0, CancellationToken.None).Detach("No exchange was offered");

    public override void Dispose()
    {
        // Cancelled before it is disposed, so that a pending request for the track gets the
        // signal.
        lifetime.Cancel();
        lifetime.Dispose();
        foreach (var goal in goals)
            goal.PropertyChanged -= OnGoalChanged;
        wallet.OnCurrencyValueChange -= OnBalancesChanged;
        wallet.OnWalletSet -= ReadAmount;
        base.Dispose();
    }

    private async Task FollowGoals(CancellationToken token)
    {
        using var loader = Managers.AssetManager.LoadAssetAsync<SeasonalCurrencyEventConfig>(SeasonalCurrencyEventConfig.Address);
        // Without a config or a track there are no goals to follow, and HasGift stays false.
        if (await loader is not { } config || await questController.GetQuest(config.GiftQuestParentId, token) is not { } track)
            return;

        // Copied into a list of its own, so that later changes of Children do not alter what
        // Dispose unsubscribes from.
        goals = [.. track.Children.Values];
        foreach (var goal in goals)
            goal.PropertyChanged += OnGoalChanged;
        // A goal may be fully progressed already, in which case no change would announce it.
        LookForGift();
    }

    private void OnGoalChanged(object? sender, PropertyChangedEventArgs e) => LookForGift();

    /// <summary>
    /// One goal in this phase is enough. When the last such goal moves to another phase, the result
    /// becomes false again.
    /// </summary>
    private void LookForGift() => HasGift = goals.Any(goal => goal.Phase == QuestPhase.FullyProgressed);

    private void OnBalancesChanged(IReadOnlyDictionary<string, int> balances) => ReadAmount();

    private void ReadAmount()
    {
        // For a currency that the player has not had, the amount keeps its previous value, which
        // is 0 at first.
        if (wallet.HasHadCurrency(currencyName))
            SpecialCurrencyAmount = wallet.GetAmount(currencyName);
    }
}
