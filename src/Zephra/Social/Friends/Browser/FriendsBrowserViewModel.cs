/*
 * Keeps the lists of the friends browser up to date by remembering which of them are outdated.
 * Profile events and label changes add provider names to one shared set, and HandleCache reloads
 * the list on screen only if its provider is in that set. The other names stay there until a click
 * on a category or subcategory runs the same check again. The constructor subscribes to the
 * relationship manager and enters the usage count; Dispose undoes both.
 */
using System.ComponentModel;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Updates the lists of the friends browser when friendships, requests or online states change.</summary>
public sealed class FriendsBrowserViewModel : BrowserViewModelBase
{
    private const string FeatureName = "friends_browser";
    private const string Outbound = nameof(FriendBrowserDataProviderWaitingForOther);
    private const string Inbound = nameof(FriendBrowserDataProviderWaitingForOwn);

    /// <summary>
    /// These names are compared with ActiveSubcategoryType, so each has to equal the identifier of
    /// the provider that it stands for.
    /// </summary>
    private static readonly string[] Friends = [nameof(FriendBrowserDataProviderMyFriends), nameof(FriendBrowserDataProviderMyOnlineFriends)];
    private static readonly string[] Blocked = [nameof(FriendBrowserDataProviderBlockedBySelf), nameof(FriendBrowserDataProviderBlockedByOther)];
    private static readonly string[] LabelRequests = [nameof(FriendBrowserDataProviderBffWaitingForOthers), nameof(FriendBrowserDataProviderBffWaitingForOwn)];

    private readonly IEventBus eventBus;
    private readonly ListsOfVisit lists;

    /// <summary>The data providers whose lists are outdated; each list is reloaded when it is shown next.</summary>
    private readonly HashSet<string> stale = [];

    private bool isDisposed;

    public FriendsBrowserViewModel(IBrowserController controller, IEventBus eventBus)
        : this(new ListsOfVisit(controller), eventBus)
    {
    }

    /// <summary>
    /// Takes the lists as a parameter so that the base class and the field share one instance,
    /// which Dispose later tells to forget.
    /// </summary>
    private FriendsBrowserViewModel(ListsOfVisit lists, IEventBus eventBus)
        : base(lists, eventBus)
    {
        (this.lists, this.eventBus) = (lists, eventBus);
        // The relationship manager holds this view model through these handlers until Dispose
        // removes them.
        Managers.RelationshipManager.OnSpecialRelationshipAdded += OnSpecialRelationshipChanged;
        Managers.RelationshipManager.OnSpecialRelationshipRemoved += OnSpecialRelationshipChanged;
        Listen<ProfileEvent>(eventBus, OnProfileEvent);
        PropertyChanged += OnOwnChange;
        if (FriendsBrowserUsage.Enter())
            StartFeatureUsage(FeatureName, "activity_bar");
    }

    public override void Dispose()
    {
        // A second call would run FriendsBrowserUsage.Leave again and no longer match the single
        // Enter of the constructor.
        if (isDisposed)
            return;

        isDisposed = true;
        Managers.RelationshipManager.OnSpecialRelationshipAdded -= OnSpecialRelationshipChanged;
        Managers.RelationshipManager.OnSpecialRelationshipRemoved -= OnSpecialRelationshipChanged;
        if (FriendsBrowserUsage.Leave())
            StopFeatureUsageTrack(FeatureName);
        lists.Forget();
        base.Dispose();
    }

    protected override void CategoryClicked(string id)
    {
        // The base call comes first, because HandleCache has to look at the subcategory that is
        // active after the click.
        base.CategoryClicked(id);
        HandleCache();
    }

    protected override void SubcategoryClicked(string id)
    {
        base.SubcategoryClicked(id);
        HandleCache();
    }

    /// <summary>
    /// An entry is a profile or a label request, so ProfileOf is needed to get the player from
    /// either.
    /// </summary>
    protected override void OpenItemAt(int index) =>
        eventBus.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, FriendsBrowserDataProviderBase.ProfileOf(Data![index]!)));

    private void OnProfileEvent(ProfileEvent e)
    {
        // A changed relationship can move a player from one list to another, as from the inbound
        // requests to the friends, so all of these lists become outdated. An online status affects
        // only the two friend lists.
        if (e.Type == ProfileEventType.RELATIONSHIP_STATE_CHANGED)
            Refresh([Outbound, Inbound, .. Friends, .. Blocked]);
        else if (e.Type == ProfileEventType.ONLINE_STATUS_CHANGED)
            Refresh(Friends);
    }

    private void OnSpecialRelationshipChanged(string profileId) => Refresh([.. Friends, .. LabelRequests]);

    private void OnOwnChange(object? sender, PropertyChangedEventArgs e)
    {
        // A null Data does not match the pattern, so the event goes out only for a list that
        // exists and has no entries.
        if (e.PropertyName == nameof(Data) && Data is { Count: 0 })
            eventBus.Publish(new BrowserSelectionEmptyEvent(ActiveCategoryType, ActiveSubcategoryType));
    }

    private void Refresh(string[] providers)
    {
        stale.UnionWith(providers);
        HandleCache();
    }

    private void HandleCache()
    {
        // Remove returns true only if the name was marked, so one mark causes one reload. If a
        // friend comes online while all friends are shown, both friend lists are marked, the shown
        // one reloads now, and the online list waits until it is opened.
        if (stale.Remove(ActiveSubcategoryType))
            Reload();
    }
}
