using Vyx2.Account;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>The queue of reward popups. It carries them from scene to scene until they are closed or the player leaves.</summary>
public sealed class GenericRewardPopupHandler : IGenericRewardPopups, IDisposable
{
    private const string PlayedBetaAchievementKey = "PlayedBeta";

    private readonly List<GenericRewardPopup> genericPopups = [];
    private readonly List<(UILoadable Popup, Items Data)> itemPopups = [];
    private readonly List<PopupReward> unclaimedRewards = [];
    private readonly List<Items> unclaimedItems = [];
    private CancellationTokenSource session = new();
    private bool popupIsOpen;

    public GenericRewardPopupHandler()
    {
        EventBus.Instance.BindToEvent<LogoutEvent>(OnProfileLoggedOut);
        EventBus.Instance.BindToEvent<ClaimedRewardEvent>(OnClaimedElsewhere);
        App.Scenes.Unloaded += OnSceneUnloaded;
        InitialPopupsProcess.InitialPopupDoneEvent += OnInitialPopupsDone;
    }

    private static ILogIt LogIt => ServiceLocator.GetInstance<ILogIt>();

    private static bool HasArrived =>
        !Managers.SceneManager.IsChanging && RoomViewer.Instance.OrNull() is not { RoomLoaded: false, IsActiveAndEnabled: true };

    private GenericRewardPopup? NextGeneric => genericPopups.MinBy(popup => popup.AllData.Type);

    private UILoadable? NextItems => itemPopups.FirstOrDefault().Popup;

    public static async Task ClaimAchievementRequest(string achievementId)
    {
        if (Current.Profile?.Id is { } profileId && !await new ModifyAchievementRequest(profileId, achievementId).Send(CancellationToken.None))
            LogIt.LogError($"modifyAchievementRequestData::Failed - {achievementId} with {profileId} ");
    }

    public void Dispose()
    {
        EventBus.Instance.UnbindFromEvent<LogoutEvent>(OnProfileLoggedOut);
        EventBus.Instance.UnbindFromEvent<ClaimedRewardEvent>(OnClaimedElsewhere);
        App.Scenes.Unloaded -= OnSceneUnloaded;
        InitialPopupsProcess.InitialPopupDoneEvent -= OnInitialPopupsDone;
        Forget();
    }

    public GenericRewardPopup? Open(
        ICollectsHandler? collectsHandler, GenericRewardPopupType popupType, object? optionalContent, bool claimable, bool waitForInitialPopups)
    {
        var reward = new PopupReward(collectsHandler, popupType, optionalContent, claimable);
        if (genericPopups.Exists(queued => queued.AllData.IsSameAs(reward)))
            return null;

        var mayShow = !waitForInitialPopups || InitialPopupsProcess.LeavesRoom;
        var popup = GenericRewardPopup.Open(collectsHandler, popupType, optionalContent, mayShow && !popupIsOpen, claimable);
        popupIsOpen |= mayShow;
        genericPopups.Add(popup);
        popup.Closed += OnPopupClosed;
        return popup;
    }

    public UILoadable? Open(
        IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, ICollectsHandler handler, bool waitForInitialPopups)
    {
        if (HasPopupFor(collectsKey))
        {
            LogIt.LogError("Cannot open generic reward popup, has this collect on popup is true..");
            return null;
        }

        var popup = Managers.UIManager.Open<VipItemCollectsPopup>(
            nameof(UIConfig.FixedLayers.Front), dontDestroy: true, VipItemCollectsPopup.CreateParametersObject(items, headerLocale, collectsKey, handler));
        popupIsOpen |= !waitForInitialPopups || InitialPopupsProcess.LeavesRoom;
        itemPopups.Add((popup, new Items(items, headerLocale, collectsKey, handler)));
        popup.Closed += OnPopupClosed;
        return popup;
    }

    public void ShowUnseenAchievements() => QueueUnseenAchievements(session.Token).Detach("The player does not hear of his achievements");

    private static bool IsStillOpen(UILoadable popup) => popup.AssetState is not (LoadableState.Destroying or LoadableState.Destroyed);

    /// <summary>No notice has done so for the things of a purchase or of the calendar.</summary>
    private static async Task LightBadge(CancellationToken token)
    {
        // A logout and the end of the game close popups too.
        await App.Loop.NextFrame(token);
        if (DataModels.Get<UserSession>().IsLoggedIn() && !FeatureManager.Instance.TryGetFirstInstanceOf<RewardCenterFeature>(out _))
            ServiceLocator.GetInstance<IRewardCenterNotifications>().ShowNotifications(true);
    }

    private static async Task<bool> IsRegistered()
    {
        try
        {
            return await DataModels.Get<UserStateModel>().IsUserRegistered(CancellationToken.None);
        }
        catch (Exception e) when (e is ServiceException or OperationCanceledException)
        {
            return false;
        }
    }

    private async Task QueueUnseenAchievements(CancellationToken token)
    {
        if (Current.Profile is not { Id: { } profileId } player || player.IsGuest())
            return;

        var achievements = await new GetAchievementsListRequest(profileId).Send(token);
        foreach (var unseen in achievements?.Where(achievement => !achievement.Seen && achievement.AchievementId != PlayedBetaAchievementKey) ?? [])
        {
            if (Enum.TryParse<AchievementKey>(unseen.AchievementId, out var key) && Enum.GetName(key) == unseen.AchievementId)
                Open(null, GenericRewardPopupType.achievement, key, claimable: true, waitForInitialPopups: true);
        }
    }

    private bool HasPopupFor(string? collectsKey) => itemPopups.Exists(open => open.Data.CollectsKey == collectsKey && IsStillOpen(open.Popup));

    private void OpenPopup(UILoadable? popup)
    {
        popupIsOpen = popup is not null;
        popup?.Loaded += loaded =>
        {
            if (!loaded.Visible)
                loaded.Show(withTransition: true);
        };
    }

    /// <summary>Each kind of popup is followed by its own kind first.</summary>
    private void OnPopupClosed(UILoadable popup)
    {
        if (genericPopups.RemoveAll(queued => queued == popup) > 0)
            OpenPopup(genericPopups.Find(queued => queued.Visible && queued.IsLoaded()) ?? NextGeneric ?? NextItems);
        else if (itemPopups.RemoveAll(open => open.Popup == popup) > 0)
            OnItemsClosed((VipItemCollectsPopup)popup);
    }

    private void OnItemsClosed(VipItemCollectsPopup popup)
    {
        OpenPopup(NextItems ?? genericPopups.Find(queued => queued.Visible && queued.IsLoaded()) ?? NextGeneric);
        if (!popup.WasClaimed)
            LightBadge(session.Token).Detach("The player does not see that things still wait");
    }

    /// <summary>What the player has claimed in the reward centre is not offered to him again.</summary>
    private void OnClaimedElsewhere(ClaimedRewardEvent e)
    {
        unclaimedRewards.RemoveAll(IsIt);
        genericPopups.FindAll(popup => IsIt(popup.AllData)).ForEach(popup => popup.Close());

        bool IsIt(PopupReward reward) => reward.Claimable && reward.Handler is CollectsHandler handler && handler.GetCollectsKey() == e.CollectType
            && (e.EventType == ClaimedEventType.Progressions ? reward.Content is not IItemCollect : reward.Content is IItemCollect item && item.Guid == e.Guid);
    }

    private void OnInitialPopupsDone(object? sender, EventArgs? e) => ShowWhatHasWaited().Detach("The player does not see his rewards");

    private async Task ShowWhatHasWaited()
    {
        if (genericPopups.Count + itemPopups.Count > 0 && await IsRegistered() && !popupIsOpen)
            OpenPopup(NextGeneric ?? NextItems);
    }

    private void OnSceneUnloaded(Scene scene)
    {
        if (genericPopups.Count + itemPopups.Count == 0)
            return;

        unclaimedRewards.AddRange(genericPopups.Where(IsStillOpen).Select(popup => popup.AllData).OrderBy(reward => reward.Type));
        unclaimedItems.AddRange(itemPopups.Where(open => IsStillOpen(open.Popup)).Select(open => open.Data));
        CloseAll();
        ReloadOnArrival(session.Token).Detach("The player's rewards did not come back");
    }

    private async Task ReloadOnArrival(CancellationToken token)
    {
        await App.Loop.NextFrame(token);
        await App.Loop.Until(() => HasArrived, token);
        var (rewards, items) = (unclaimedRewards.ToList(), unclaimedItems.ToList());
        unclaimedRewards.Clear();
        unclaimedItems.Clear();
        foreach (var reward in rewards)
            Open(reward.Handler, reward.Type, reward.Content, reward.Claimable, waitForInitialPopups: true);
        foreach (var waiting in items.Where(waiting => !HasPopupFor(waiting.CollectsKey)))
            Open(waiting.Collects, waiting.HeaderLocale, waiting.CollectsKey, waiting.Handler, waitForInitialPopups: true);
    }

    private void OnProfileLoggedOut(LogoutEvent e)
    {
        if (e.Type is LogoutEventType.LOGOUT or LogoutEventType.LOGOUT_KEEP_CREDENTIALS)
            Forget();
    }

    private void Forget()
    {
        session.Cancel();
        session.Dispose();
        session = new CancellationTokenSource();
        unclaimedRewards.Clear();
        unclaimedItems.Clear();
        CloseAll();
    }

    private void CloseAll()
    {
        List<UILoadable> popups = [.. genericPopups, .. itemPopups.Select(open => open.Popup)];
        genericPopups.Clear();
        itemPopups.Clear();
        popupIsOpen = false;
        popups.ForEach(popup => popup.Close());
    }

    private sealed record Items(IReadOnlyList<IItemCollect> Collects, string HeaderLocale, string? CollectsKey, ICollectsHandler Handler);
}
