using Vyx2.Core;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>The model of the reward centre. One handler for items and one for fame and currency fill the list and claim its rows.</summary>
public sealed class RewardCenterViewModel : ViewModel
{
    public const string ConfigAddress = "RewardCenterConfig";

    private readonly CancellationTokenSource lifetime = new();
    private readonly RewardCenterQuillfenTracker tracker = new();
    private readonly SimpleLock paging = new();
    private readonly IEventBus eventBus;
    private readonly ItemCollectViewModelHandler items;
    private readonly ProgressionCollectViewModelHandler progressions;
    private readonly IAssetLoader<RewardCenterConfig> configLoader;
    private bool hasReachedGoal;
    private bool hasEnded;

    public RewardCenterViewModel(ICollectsController collectsController, IEventBus eventBus)
    {
        this.eventBus = eventBus;
        items = new ItemCollectViewModelHandler(this, collectsController, eventBus, tracker);
        progressions = new ProgressionCollectViewModelHandler(this, collectsController, eventBus, tracker);
        OpenLoginCalendarCommand = new RelayCommand(OpenLoginCalendar);
        GetMoreItemsCommand = new RelayCommand(() => GetMoreCollects().Detach("The reward centre shows no further rewards"));
        RewardCenterNotificationController.Instance.ShowNotifications(false);
        Closed += OnClosed;
        Listen<StandingEvent>(eventBus, _ => AnnounceEntries());
        Listen<NewDayEvent>(eventBus, _ =>
        {
            // It says that more comes tomorrow, and tomorrow has come.
            if (!IsLoading && RendererViewModels.Count == 0)
                Close();
        });
        configLoader = Managers.AssetManager.LoadAssetAsync<RewardCenterConfig>(ConfigAddress);
        Initialize().Detach("The reward centre stays empty");
    }

    /// <summary>All rows. Claimed rows stay in the list.</summary>
    public List<RewardCenterRendererViewModel> RendererViewModels { get; } = [];

    /// <summary>The sum of the latest claim. Each assignment raises a change, even if the sum is the same as before.</summary>
    public ClaimedReward ClaimedReward { get; set => SetField(ref field, value, forcePropertyChange: true); }

    public bool IsClaimingAll { get; set => SetField(ref field, value); }

    public bool IsLoading { get; private set => SetField(ref field, value); } = true;

    /// <summary>Whether the login calendar also has a reward that the player may claim. It is known before <see cref="IsLoading"/> becomes false.</summary>
    public bool HasCalendarReward => hasReachedGoal && AccountGate.IsOpen(Wish.ClaimFromCalendar);

    public bool IsAllClaimed => !IsLoading && RendererViewModels.Count > 0 && RendererViewModels.TrueForAll(entry => entry.ClaimState == CollectState.Claimed);

    public ICommand GetMoreItemsCommand { get; }

    public ICommand OpenLoginCalendarCommand { get; }

    public ICommand ClaimAllProgressionCollectsCommand => progressions.ClaimAllCommand;

    /// <summary>Cancelled when the window is closed.</summary>
    internal CancellationToken Token => lifetime.Token;

    public List<RewardCenterRendererViewModel> GetAllProgressionModels() => RendererViewModels.FindAll(FindClaimAllItems);

    public bool HasClaimAllItemsLeft() => RendererViewModels.Exists(FindClaimAllItems);

    /// <summary>
    /// Closes the window if no further page has rewards. That is not known yet if the player has claimed row by row without
    /// scrolling.
    /// </summary>
    public async Task CloseUnlessMoreWaits()
    {
        await GetMoreCollects();
        if (IsAllClaimed && !hasEnded)
            Close();
    }

    public override void Dispose()
    {
        OnClosed();
        lifetime.Cancel();
        configLoader.Dispose();
        items.Dispose();
        progressions.Dispose();
        RendererViewModels.ForEach(entry => entry.Dispose());
        base.Dispose();
    }

    internal static void ShowLoadError() =>
        GenericPopupHelper.ShowPopup("VYXMOBILE_ERROR", "SORRY_SOMETHING_WENT_WRONG", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);

    /// <summary>Offers the items too after the player has claimed everything else. Each has a popup, in which he can choose its colours.</summary>
    internal void OfferItems() => items.OfferItems();

    /// <inheritdoc cref="ItemCollectViewModelHandler.Hold"/>
    internal Action HoldItems() => items.Hold();

    internal void AnnounceEntries() => OnPropertyChanged(nameof(RendererViewModels));

    /// <summary>Adds rows but skips those that are already listed, since a page may be loaded again.</summary>
    internal void Append(List<RewardCenterRendererViewModel> entries)
    {
        entries.RemoveAll(entry => entry.Guid is not null && RendererViewModels.Exists(listed => listed.Guid == entry.Guid));
        RendererViewModels.AddRange(entries);
        if (entries.Count > 0)
            AnnounceEntries();
    }

    /// <summary>Loads a list. If the service fails, closes the window and gives null.</summary>
    internal async Task<List<T>?> Fetch<T>(Func<CancellationToken, Task<List<T>?>> load)
    {
        try
        {
            var loaded = await load(Token);
            Token.ThrowIfCancellationRequested();
            return loaded;
        }
        catch (ServiceException)
        {
            // Both kinds of rewards are loaded at the same time, but one error message is enough.
            if (!hasEnded)
                ShowLoadError();
            Close();
            return null;
        }
    }

    private static bool FindClaimAllItems(RewardCenterRendererViewModel entry) =>
        entry is { CollectCategory: CollectCategory.Progressions, ClaimState: CollectState.Claimable, Look.ExcludeFromClaimAll: false };

    private async Task Initialize()
    {
        var config = await configLoader.WaitAsync(Token) ?? new RewardCenterConfig();
        await Task.WhenAll(items.LoadRewards(config), progressions.LoadRewards(config), LookIntoCalendar());
        IsLoading = false;
    }

    private async Task LookIntoCalendar()
    {
        try
        {
            if (ServiceLocator.Find<ILoginCalendarService>() is { } calendars)
                hasReachedGoal = (await calendars.GetLoginCalendar(Token)).Goals.Exists(static goal => goal.Status == LoginCalendarGoalState.Completed);
        }
        catch (ServiceException)
        {
            // The player can still open the calendar with its button.
        }
    }

    /// <summary>Loads further pages until one contains a row that is not listed yet. Pages of items come first.</summary>
    private async Task GetMoreCollects()
    {
        using var held = await paging.Hold(Token);
        var listed = RendererViewModels.Count;
        await items.ListKnownItems();
        if (!hasEnded)
            await progressions.ListKnownChildren();

        for (var hasTurned = true; hasTurned && !hasEnded && RendererViewModels.Count == listed;)
            hasTurned = await items.GetMoreItemPage() || (!hasEnded && await progressions.GetMoreProgressionChildren());
    }

    private void OpenLoginCalendar()
    {
        eventBus.Publish(new LoginCalendarOpenEvent());
        Close();
    }

    /// <summary>Runs only once. It is also called if a change of scene removes the window.</summary>
    private void OnClosed()
    {
        if (hasEnded)
            return;

        hasEnded = true;
        tracker.OnRewardCenterClosed();
        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.RewardCenter);
        RewardCenterNotificationController.Instance.CheckUnlessOpen();
    }
}
