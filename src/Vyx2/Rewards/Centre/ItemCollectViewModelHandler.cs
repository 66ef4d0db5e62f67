using Vyx2.Shops;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Lists the items that wait for the player. He claims each in a popup, where he can choose its colours.</summary>
internal sealed class ItemCollectViewModelHandler : IDisposable
{
    private const string Headline = "VYX2_REWARDS_YOURREWARD";

    private readonly ItemElementUI genericItemConfig = new() { TitleLocale = Headline, BodyLocale = "VYX2_CLAIMREWARD" };
    private readonly RewardCenterViewModel viewModel;
    private readonly ICollectsController controller;
    private readonly IEventBus eventBus;
    private readonly RewardCenterQuillfenTracker tracker;
    private readonly RelayCommand<RewardCenterRendererViewModel> claimCommand;
    private RewardCenterConfig? config;

    public ItemCollectViewModelHandler(RewardCenterViewModel viewModel, ICollectsController controller, IEventBus eventBus, RewardCenterQuillfenTracker tracker)
    {
        this.viewModel = viewModel;
        this.controller = controller;
        this.eventBus = eventBus;
        this.tracker = tracker;
        claimCommand = new(entry => OpenPopupFor(entry!), entry => entry?.ClaimState == CollectState.Claimable);
        eventBus.BindToEvent<ClaimedRewardEvent>(OnRewardClaimed);
        eventBus.BindToEvent<ItemCollectGoneEvent>(OnItemGone);
    }

    public async Task LoadRewards(RewardCenterConfig loadedConfig)
    {
        config = loadedConfig;
        SetupRenderers(await viewModel.Fetch<IItemCollect>(async token => await controller.GetItemCollects(forceFetch: true, token)) ?? []);
    }

    /// <summary>
    /// Adds the items that the service has already loaded for others. The popup of an item, for example, loads a page with every
    /// claim.
    /// </summary>
    public async Task ListKnownItems() =>
        SetupRenderers(await viewModel.Fetch<IItemCollect>(async token => await controller.GetItemCollects(forceFetch: false, token)) ?? []);

    /// <summary>Loads the next page. Gives false if there was none.</summary>
    public async Task<bool> GetMoreItemPage()
    {
        var page = await viewModel.Fetch<IItemCollect>(async token => await controller.GetMoreItemCollects(token)) ?? [];
        SetupRenderers(page);
        return page.Count > 0;
    }

    /// <summary>
    /// Switches the buttons of all items off until the result is called. While a popup is still to come, a quick click would
    /// open another one.
    /// </summary>
    public Action Hold()
    {
        var held = viewModel.RendererViewModels.FindAll(CanBeOffered);
        held.ForEach(static entry => entry.ClaimState = CollectState.Claiming);
        return () => held.ForEach(static entry => entry.ClaimState = CollectState.Claimable);
    }

    /// <summary>Opens the popups of all items one after another. Stops if the player closes a popup without claiming.</summary>
    public void OfferItems(int first = 0)
    {
        var next = viewModel.RendererViewModels.FindIndex(first, CanBeOffered);
        if (next < 0)
            return;

        OpenPopupFor(viewModel.RendererViewModels[next])?.Closed += popup =>
        {
            if (popup is VipItemCollectsPopup { WasClaimed: true } && !viewModel.Token.IsCancellationRequested)
                OfferItems(next + 1);
        };
    }

    public void Dispose()
    {
        eventBus.UnbindFromEvent<ClaimedRewardEvent>(OnRewardClaimed);
        eventBus.UnbindFromEvent<ItemCollectGoneEvent>(OnItemGone);
    }

    private static bool CanBeOffered(RewardCenterRendererViewModel entry) => entry is { ItemCollect: not null, ClaimState: CollectState.Claimable };

    /// <summary>Opens the popup of an item. When it closes, all items can be claimed again, except those that the service has confirmed as claimed.</summary>
    private UILoadable? OpenPopupFor(RewardCenterRendererViewModel entry)
    {
        var popup = ServiceLocator.GetInstance<IGenericRewardPopups>().Open(
            [entry.ItemCollect!], Headline, entry.CollectType, new GenericItemsCollectsHandler());
        if (popup is null)
            return null;

        var release = Hold();
        popup.Closed += _ => release();
        return popup;
    }

    private void SetupRenderers(List<IItemCollect> collects) => viewModel.Append(collects.ConvertAll(collect =>
        new RewardCenterRendererViewModel { ClaimRewardCommand = claimCommand }.WithContext(collect, config?.ElementOf(collect.CollectType) ?? genericItemConfig)));

    private void OnRewardClaimed(ClaimedRewardEvent e)
    {
        if (e.EventType != ClaimedEventType.ItemCollect || Find(e.CollectType, e.Guid) is not { } claimed)
            return;

        tracker.RewardClaimed(claimed.CollectType);
        MarkClaimed(claimed);
    }

    private void OnItemGone(ItemCollectGoneEvent e) => MarkClaimed(Find(e.CollectType, e.Guid));

    private RewardCenterRendererViewModel? Find(string collectType, string? guid) =>
        viewModel.RendererViewModels.Find(entry => entry.CollectType == collectType && entry.Guid == guid);

    private void MarkClaimed(RewardCenterRendererViewModel? entry)
    {
        entry?.ClaimState = CollectState.Claimed;
        viewModel.AnnounceEntries();
    }
}
