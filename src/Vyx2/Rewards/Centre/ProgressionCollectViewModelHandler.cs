using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Lists the fame and currency that wait for the player, and claims a single grant, all grants of a type, or everything.</summary>
internal sealed class ProgressionCollectViewModelHandler : IDisposable
{
    private readonly RewardCenterViewModel viewModel;
    private readonly ICollectsController controller;
    private readonly IEventBus eventBus;
    private readonly RewardCenterQuillfenTracker tracker;
    private readonly RelayCommand<RewardCenterRendererViewModel> claimTypeCommand;
    private readonly RelayCommand<RewardCenterRendererViewModel> claimChildCommand;
    private List<IProgressionCollect> collects = [];
    private RewardCenterConfig? config;
    private int claimsUnderWay;

    public ProgressionCollectViewModelHandler(
        RewardCenterViewModel viewModel, ICollectsController controller, IEventBus eventBus, RewardCenterQuillfenTracker tracker)
    {
        this.viewModel = viewModel;
        this.controller = controller;
        this.eventBus = eventBus;
        this.tracker = tracker;
        claimTypeCommand = Claiming(entry => ClaimProgression([entry]));
        claimChildCommand = Claiming(ClaimSingleProgressionFromGroupReward);
        ClaimAllCommand = new RelayCommand(() => ClaimAll().Detach("The rewards were not claimed"));
        eventBus.BindToEvent<ClaimedRewardEvent>(OnRewardClaimed);
    }

    public ICommand ClaimAllCommand { get; }

    public async Task LoadRewards(RewardCenterConfig loadedConfig)
    {
        config = loadedConfig;
        if (await viewModel.Fetch<IProgressionCollect>(async token => await controller.GetProgressionCollects(forceFetch: true, token)) is not { } loaded)
            return;

        collects = loaded;
        viewModel.Append([.. collects.SelectMany(EntriesOf)]);
        tracker.OnRewardCenterOpened(collects);
    }

    /// <summary>
    /// Adds the grants that the service has already loaded. Its first page is loaded again after each notice of a reward, and may
    /// then contain grants of later pages, because claimed ones are gone.
    /// </summary>
    public async Task ListKnownChildren()
    {
        collects = await viewModel.Fetch<IProgressionCollect>(async token => await controller.GetProgressionCollects(forceFetch: false, token)) ?? [];
        viewModel.Append([.. collects.Where(IsExpanded).SelectMany(EntriesOf)]);
    }

    /// <summary>Loads the next page. Gives false if there was none.</summary>
    public async Task<bool> GetMoreProgressionChildren()
    {
        List<string> groups = [.. collects.Where(IsExpanded).Select(collect => collect.ChildGroupId).OfType<string>().Where(id => id.Length > 0)];
        if (await viewModel.Fetch<IProgressionChildren>(async token => await controller.GetMoreChildrenProgressionCollects(groups, token)) is not ([var first, ..] and var page))
            return false;

        viewModel.Append(GetChildren(page, config?.ElementOf(first.CollectType)));
        return true;
    }

    public void Dispose() => eventBus.UnbindFromEvent<ClaimedRewardEvent>(OnRewardClaimed);

    private static RelayCommand<RewardCenterRendererViewModel> Claiming(Func<RewardCenterRendererViewModel, Task> claim) => new(
        entry => claim(entry!).Detach("A reward was not claimed"), entry => entry?.ClaimState == CollectState.Claimable);

    private bool IsExpanded(IProgressionCollect collect) => config?.ElementOf(collect.CollectType)?.ExpandChildren == true;

    private List<RewardCenterRendererViewModel> EntriesOf(IProgressionCollect collect)
    {
        switch (config?.ElementOf(collect.CollectType))
        {
            case null:
                Report.Error($"Unknown collect type: '{collect.CollectType}'");
                return [];
            case { ExpandChildren: true } group:
                return GetChildren(collect.Children ?? [], group);
            case var look:
                return [new RewardCenterRendererViewModel { ClaimRewardCommand = claimTypeCommand }.WithContext(collect, look)];
        }
    }

    /// <summary>Makes a row for each grant. If the grant's sub-type has no look of its own, the row gets the look of the group.</summary>
    private List<RewardCenterRendererViewModel> GetChildren(IEnumerable<IProgressionChildren> children, ItemElementUI? group) =>
    [
        .. children.Select(child => new RewardCenterRendererViewModel { ClaimRewardCommand = claimChildCommand }
            .WithContext(child, group?.Children.Find(look => look.Type == child.SubType) ?? group)),
    ];

    private async Task ClaimAll()
    {
        var entries = viewModel.GetAllProgressionModels();
        var releaseItems = viewModel.HoldItems();
        try
        {
            await ClaimProgression(entries);
        }
        finally
        {
            releaseItems();
        }

        if (entries.Exists(entry => entry.ClaimState == CollectState.Claimed))
            viewModel.OfferItems();
    }

    private async Task ClaimProgression(List<RewardCenterRendererViewModel> entries)
    {
        if (entries.Count == 0)
            return;

        viewModel.IsClaimingAll = ++claimsUnderWay > 0;
        try
        {
            await Claim(entries, async () =>
            {
                var paid = await controller.Claim([.. entries.Select(entry => entry.CollectType).OfType<string>().Distinct()], CancellationToken.None);
                return entries.FindAll(entry => paid?.Exists(collect => collect.CollectType == entry.CollectType) == true);
            });
        }
        finally
        {
            viewModel.IsClaimingAll = --claimsUnderWay > 0;
        }
    }

    private async Task ClaimSingleProgressionFromGroupReward(RewardCenterRendererViewModel entry)
    {
        var paid = await Claim([entry], async () => await controller.ClaimSingleCollectFromGroup(entry.ChildGroupId!, entry.Guid!, CancellationToken.None) ? [entry] : []);
        if (paid.Count > 0)
            eventBus.Publish(new CollectRewardClaimedEvent(entry.ContentId));
    }

    /// <summary>
    /// Claims rows, also if the player closes the window meanwhile. Even after an error each of them is then either claimed or claimable; other
    /// rows stay as they are.
    /// </summary>
    /// <param name="entries">The rows to claim.</param>
    /// <param name="request">Sends the claim and gives the rows that the service has paid.</param>
    private async Task<List<RewardCenterRendererViewModel>> Claim(
        List<RewardCenterRendererViewModel> entries, Func<Task<List<RewardCenterRendererViewModel>>> request)
    {
        List<RewardCenterRendererViewModel> paid = [];
        entries.ForEach(entry => entry.ClaimState = CollectState.Claiming);
        try
        {
            paid = await request();
            viewModel.Token.ThrowIfCancellationRequested();
            paid.ForEach(MarkClaimed);
        }
        catch (NotFoundException)
        {
            GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "VYX2_REWARDCENTER_ALREADY_CLAIMED", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
            entries.ForEach(entry => entry.ClaimState = CollectState.Claimed);
        }
        catch (ServiceException)
        {
            RewardCenterViewModel.ShowLoadError();
        }
        finally
        {
            entries.ForEach(entry => entry.ClaimState = CollectState.Claimable);
            viewModel.AnnounceEntries();
        }

        viewModel.ClaimedReward = ClaimedReward.Sum(paid);
        return paid;
    }

    private void MarkClaimed(RewardCenterRendererViewModel entry)
    {
        entry.ClaimState = CollectState.Claimed;
        tracker.RewardClaimed(entry.CollectType);
    }

    private void OnRewardClaimed(ClaimedRewardEvent e)
    {
        var claimed = viewModel.RendererViewModels.Find(entry => entry.Guid == e.Guid && e.EventType switch
        {
            ClaimedEventType.SingleProgression => entry.ChildGroupId == e.CollectType,
            ClaimedEventType.Progressions => entry.CollectType == e.CollectType,
            _ => false,
        });
        if (claimed is null)
            return;

        // A claim from this window announces all its rows together at the end. Otherwise the window could close half-way.
        var isOwnClaim = claimed.ClaimState == CollectState.Claiming;
        MarkClaimed(claimed);
        if (!isOwnClaim)
            viewModel.AnnounceEntries();
    }
}
