/*
 * Passes reward popups to INotices and keeps one reward from being announced twice at the same
 * time. A single reward opens a GenericRewardPopup, while a collects key has its items fetched and
 * opens a VipItemCollectsPopup. The two collections hold what waits or is open, and entries leave
 * them when the notice ends, even by an exception. A ClaimedRewardEvent removes matching rewards
 * early, which stops waiting popups and closes open ones. Unseen achievements go through the same
 * announcement as other rewards.
 */
using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <inheritdoc cref="IGenericRewardPopups"/>
public sealed class GenericRewardPopupHandler : IGenericRewardPopups
{
    private const string PlayedBetaAchievementKey = "PlayedBeta";

    private readonly INotices notices;

    /// <summary>The rewards whose popups are open or wait for their turn.</summary>
    private readonly List<PopupReward> rewards = [];

    /// <summary>
    /// The collects keys whose notice has not ended yet. Null is a valid entry, because callers may
    /// announce without a key.
    /// </summary>
    private readonly HashSet<string?> announcedKeys = [];

    public GenericRewardPopupHandler(INotices notices, IEventBus eventBus)
    {
        this.notices = notices;
        eventBus.BindToEvent<ClaimedRewardEvent>(OnClaimed);
    }

    /// <summary>
    /// The check against the enum names comes first because Enum.Parse throws for an unknown name.
    /// It also drops achievements without an id. The query is lazy and runs when the result is
    /// enumerated.
    /// </summary>
    public static IEnumerable<PopupReward> FindUnseen(IEnumerable<Achievement> achievements) => achievements
        .Where(static achievement => !achievement.Seen && achievement.AchievementId != PlayedBetaAchievementKey && Enum.GetNames<AchievementKey>().Contains(achievement.AchievementId))
        .Select(static achievement => new PopupReward(null, GenericRewardPopupType.achievement, Enum.Parse<AchievementKey>(achievement.AchievementId!), Claimable: true));

    public static async Task ClaimAchievementRequest(string achievementId)
    {
        // Without a profile nothing is sent. The request uses no token of the session or the
        // popup, so closing the popup does not cancel it.
        if (Current.Profile?.Id is { } profileId && !await new ModifyAchievementRequest(profileId, achievementId).TrySend(CancellationToken.None))
            Report.Error($"The achievement {achievementId} is still unseen for the backend");
    }

    public async Task Announce(PopupReward reward, NoticeKind kind = NoticeKind.Reward)
    {
        // A second announcement ends at once and does not wait for the popup of the first.
        if (rewards.Exists(reward.IsSameAs))
            return;

        rewards.Add(reward);
        // Loading starts before the popup is due, and the loader is kept until the notice has
        // ended, so the sprite is held while the popup is open.
        using var badge = BadgeOf(reward) is { } key ? Managers.AssetManager.LoadAssetAsync<Sprite>(key) : null;
        try
        {
            await notices.Show(kind, IsWanted, token => GenericRewardPopup.Open(reward).UntilClosed(token), (int)reward.Type);
        }
        finally
        {
            // Runs after a cancellation or an error too; otherwise the same reward could not be
            // announced again. If OnClaimed has already removed it, this does nothing.
            rewards.Remove(reward);
        }

        async Task<bool> IsWanted(CancellationToken token)
        {
            // Otherwise the popup would open without its badge.
            if (badge is not null)
                await badge.WaitAsync(token);
            // OnClaimed may have removed the reward during the wait. The answer is then false, and
            // the popup is not wanted any more.
            return rewards.Contains(reward);
        }
    }

    public async Task Announce(string? collectsKey, string headerLocale)
    {
        if (!announcedKeys.Add(collectsKey))
            return;

        // Shared by the two local functions: Fetch fills the list and Show passes it on, so Fetch
        // has to run first.
        List<IItemCollect> items = [];
        try
        {
            await notices.Show(NoticeKind.Reward, Fetch, Show, (int)GenericRewardPopupType.itemCollectsPopup);
        }
        finally
        {
            announcedKeys.Remove(collectsKey);
        }

        async Task<bool> Fetch(CancellationToken token)
        {
            items = await ServiceLocator.GetInstance<ICollectsController>().GetItemCollectsByType(collectsKey, forceUpdate: true, token);
            // An empty list means that there is nothing to show.
            return items.Count > 0;
        }

        // Open gives null if a popup for this key is already there. The completed task then lets
        // the notice end at once.
        Task Show(CancellationToken token) => Open(items, headerLocale, collectsKey, new GenericItemsCollectsHandler())?.UntilClosed(token) ?? Task.CompletedTask;
    }

    private static string? BadgeOf(PopupReward reward) =>
        reward.Content is AchievementKey key ? AchievementModelsProvider.Instance.AchievementModels.GetValueOrDefault(key)?.AssetKey : null;

    public UILoadable? Open(IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, ICollectsHandler handler)
    {
        // announcedKeys guards only Announce. This check also covers callers that use Open
        // directly.
        if (App.Scenes.FindAll<VipItemCollectsPopup>().Exists(open => open.AllData?.CollectsKey == collectsKey))
        {
            Report.Error("Cannot open generic reward popup, has this collect on popup is true..");
            return null;
        }

        var popup = Managers.UIManager.Open<VipItemCollectsPopup>(
            nameof(UIConfig.FixedLayers.Front), parameters: VipItemCollectsPopup.CreateParametersObject(items, headerLocale, collectsKey, handler));
        popup.Closed += OnItemsClosed;
        return popup;
    }

    public void ShowUnseenAchievements() =>
        AnnounceUnseenAchievements(DataModels.Get<UserSession>().CancellationToken).Detach("The player does not hear of his achievements");

    private static void OnItemsClosed(UILoadable popup)
    {
        // After a claim nothing is left to point to, so only a popup closed without one lights the
        // badge.
        if (!((VipItemCollectsPopup)popup).WasClaimed)
            LightBadge(DataModels.Get<UserSession>().CancellationToken).Detach("The player does not see that things still wait");
    }

    /// <summary>
    /// Shows the badge of the reward centre for items that are left. For those of a purchase or the calendar, no notice from the
    /// backend does this.
    /// </summary>
    private static async Task LightBadge(CancellationToken token)
    {
        // Popups also close because the player logs out or ends the game. That is known only a frame later.
        await App.Loop.NextFrame(token);
        // Checked after the wait, so that a logout that closed the popup is already visible in
        // IsSignedIn.
        if (Current.IsSignedIn && !FeatureManager.Instance.TryGetFirstInstanceOf<RewardCenterFeature>(out _))
            ServiceLocator.GetInstance<IRewardCenterNotifications>().ShowNotifications(true);
    }

    private async Task AnnounceUnseenAchievements(CancellationToken token)
    {
        if (Current.Profile is not { Id: { } profileId } player || player.IsGuest())
            return;

        var achievements = await new GetAchievementsListRequest(profileId).TrySend(token);
        // A null result counts as an empty list. All announcements start together, and the task
        // ends only when each notice has ended.
        await Task.WhenAll(FindUnseen(achievements ?? []).Select(reward => Announce(reward)));
    }

    /// <summary>Closes or cancels the popup of a reward that the player has claimed elsewhere, such as in the reward centre.</summary>
    private void OnClaimed(ClaimedRewardEvent e)
    {
        // Taking the reward off the list makes IsWanted refuse a popup that still waits. The next
        // line closes those already open.
        rewards.RemoveAll(IsIt);
        App.Scenes.FindAll<GenericRewardPopup>().FindAll(popup => IsIt(popup.AllData)).ForEach(popup => popup.Close());

        // The collects key has to match in both cases. A progressions event then fits all content
        // that is not an item, while an item must also have the Guid of the event, so other items
        // under the same key stay.
        bool IsIt(PopupReward reward) => reward.Claimable && reward.Handler is CollectsHandler handler && handler.GetCollectsKey() == e.CollectType
            && (e.EventType == ClaimedEventType.Progressions ? reward.Content is not IItemCollect : reward.Content is IItemCollect item && item.Guid == e.Guid);
    }
}
