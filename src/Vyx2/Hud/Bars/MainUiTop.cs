/*
 * Keeps the top bar in step with the signed-in player. SetupComponents connects buttons and
 * listeners and ends with Reinitialize, which builds the plate when a player is first available,
 * moves to another player through Follow, and redraws all values. Later events update only the
 * part they concern. The fields plate and profile depend on each other: while profile is set,
 * Follow uses the plate, so the plate must be created first.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The bar across the top of the main screen. It shows who the player is, his progress and what he owns.</summary>
public sealed class MainUiTop : UILoadable, IReinitializableUI, IMembershipStatusRenderer
{
    private const string LoadableId = "357d9a87-828e-46e5-9fa4-3dab7e8f73c1";
    private const string FriendsBadge = "57be050c-0a47-430c-8358-cf82088bee9b";
    private const string ConversationsBadge = "7f32f921-cfcc-46a0-9959-56ad530e60a0";
    private const string FriendsButton = "58e12700-c5ef-47fd-897a-9d059419e8c2";
    private const string ConversationsButton = "fc3ee709-f527-4f62-bc46-0db7ccc5c8c3";
    private const string ResourcesContainer = "74359a82-736e-49b5-bc62-41531f901c25";

    private CoinsAndDiamondsResourceBar? resourceBar;
    private PlayerPlate? plate;
    /// <summary>
    /// The player whose name changes the bar follows; only Follow sets it. It can differ from
    /// Current.Profile until the next Reinitialize, which is why CountUnread compares the two.
    /// </summary>
    private Profile? profile;
    /// <summary>
    /// The number of the latest check for unread conversations. A check remembers its own number,
    /// and if the two differ after a wait, a newer check has taken over.
    /// </summary>
    private int unreadChecks;

    /// <summary>The open bar, or null.</summary>
    public static MainUiTop? Instance => Managers.UIManager.IsInMap(LoadableId) ? Managers.UIManager.GetFirstInstanceOf<MainUiTop>(LoadableId) : null;

    private static RelationshipManager Relationships => Managers.RelationshipManager;

    /// <summary>
    /// A count of 99 gives "99", while 100 and above give "99+", so the text of a badge stays
    /// short.
    /// </summary>
    public static string PrepareCounterForNotification(int count) => count < 100 ? count.ToString() : "99+";

    /// <summary>Whether the bar is playing the animation for a new level.</summary>
    public bool IsLevelingUp => plate?.Fame.IsLevelingUp == true;

    public float? GetFameImageFillAmount() => plate?.Fame.FillAmount;

    public string? GetProfileId() => profile?.Id;

    public void RenderVip(Membership membership) => plate?.ShowMembership(membership.IsMember());

    /// <summary>
    /// Can be called repeatedly: the plate is built once, and Follow runs only if the player has
    /// changed. Before the layout is loaded, or without a current profile, it does nothing, so a
    /// later call has to fill the bar.
    /// </summary>
    public void Reinitialize()
    {
        if (!IsLoaded() || Current.Profile is not { } player)
            return;

        plate ??= CreatePlate(player);
        // This also holds on the first call, when profile is still null, so the first player is
        // followed in the same way as a later one.
        if (player != profile)
        {
            plate.Fame.Forget();
            Follow(player);
        }

        plate.ShowName(player.Name);
        plate.ShowMembership(player.IsMember);
        plate.Snapshot.UpdateProfile(player);
        plate.Fame.UpdateLevel();
        plate.Fame.UpdateFame();
        resourceBar?.UpdateResources(DataModels.Get<Wallet>());
        // This has to come after Follow, because CountUnread returns at once unless profile is the
        // current player.
        CheckUnreadConversationNotifications(Lifetime);
        CheckFriendsRequestNotifications(Lifetime);
    }

    /// <summary>Shows how many friend requests wait for the player's answer.</summary>
    public void CheckFriendsRequestNotifications(CancellationToken token)
    {
        // With a count of zero SetBadge removes the badge and returns null, so no text is written.
        var count = Relationships.CountAnswerableRequests();
        SetBadge(FriendsBadge, count > 0)?.ShowText(PrepareCounterForNotification(count));
    }

    /// <summary>Shows how many conversations have messages that the player has not read.</summary>
    public void CheckUnreadConversationNotifications(CancellationToken token) =>
        CountUnread(token).Detach("The number of unread conversations is not known");

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_top";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick(FriendsButton, OpenFriends);
        this.OnClick(ConversationsButton, OpenConversations);
        if (GetComponentById<ContainerUI>(ResourcesContainer) is { } container)
        {
            resourceBar = UIUtility.LoadLoadableTypeIntoContainer<CoinsAndDiamondsResourceBar>(container, DontDestroy);
            resourceBar.Loaded += _ => SpecialEffectMovement.Instance.Init();
        }

        this.Listen<ExperienceEvent>(OnExperience);
        this.Listen<StandingEvent>(_ => CheckFriendsRequestNotifications(Lifetime));
        this.Listen<SkeletalAvatarPreviewEvent>(OnAvatarPreview);
        // All four events share one handler. OnDisposed must remove the same four, or the manager
        // would go on calling a disposed bar.
        Relationships.OnRelationshipAdded += OnRelationshipChanged;
        Relationships.OnRelationshipRemoved += OnRelationshipChanged;
        Relationships.OnSpecialRelationshipAdded += OnRelationshipChanged;
        Relationships.OnSpecialRelationshipRemoved += OnRelationshipChanged;
        // Comes last so that resourceBar is already set and receives its amounts in this first
        // update.
        Reinitialize();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CatchUp().Detach("The bar shows an old level");
    }

    protected override void OnDisabled()
    {
        plate?.Fame.Rest();
        SpecialEffectMovement.Instance.Clear();
        base.OnDisabled();
    }

    protected override void OnDisposed()
    {
        Relationships.OnRelationshipAdded -= OnRelationshipChanged;
        Relationships.OnRelationshipRemoved -= OnRelationshipChanged;
        Relationships.OnSpecialRelationshipAdded -= OnRelationshipChanged;
        Relationships.OnSpecialRelationshipRemoved -= OnRelationshipChanged;
        Follow(null);
        SpecialEffectMovement.Instance.Dispose();
        base.OnDisposed();
    }

    private static void OpenFriends() => EventBus.Instance.Publish(
        new FriendsBrowserOpenEvent(new FriendsBrowserOpenEventPayload("Friend Browser Config Base", "Approved", "FriendBrowserDataProviderMyFriends")));

    private static void OpenConversations()
    {
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER));
        ConversationUsage.Begin(QuillfenFeatureSenderConstants.ACTIVITY_BAR);
        Managers.GlobalValuesManager.Set<LastMessenger>(Messenger.Instance);
    }

    private static async Task OpenProfile()
    {
        EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, Current.Profile));
        // The two quest steps run one after the other. If the first throws, the second is not
        // tried, and the error goes to Detach in CreatePlate.
        await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_explore_4a_OpenProfile);
        await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_1_OpenProfile);
    }

    /// <summary>
    /// Asks for the number of unread conversations. All changes within a frame cause one request. Only the latest answer counts,
    /// because a message in the open chat counts as unread for a moment.
    /// </summary>
    private async Task CountUnread(CancellationToken token)
    {
        if (profile is null || profile != Current.Profile)
            return;

        // If three calls in one frame raise the counter from 0 to 3, they hold 1, 2 and 3. After
        // the next frame only the one with 3 still matches and sends a request.
        var check = ++unreadChecks;
        await App.Loop.NextFrame(token);
        if (check != unreadChecks || !Current.IsSignedIn)
            return;

        // A null answer leaves the badge as it was. The number is compared again afterwards,
        // because a newer check may have started or the bar may have gone during the request.
        var unread = await Services.MessengerService.GetUnreadConversationsCount(profile.Id).TrySend(token);
        if (unread is not null && check == unreadChecks && this.IsAlive())
            SetBadge(ConversationsBadge, unread.UnreadConversations > 0)?.ShowText(PrepareCounterForNotification(unread.UnreadConversations));
    }

    private PlayerPlate CreatePlate(Profile player)
    {
        var created = new PlayerPlate(this, player);
        created.Snapshot.Clicked += () => OpenProfile().Detach("The player's own profile could not be opened");
        return created;
    }

    private void Follow(Profile? player)
    {
        // The right side is evaluated only if profile is not null. Follow(null) therefore works
        // even on a bar that never had a plate, and the first call has nothing to detach.
        profile?.ProfileNameChanged -= plate!.ShowName;
        // On a change of player the bar leaves the controller while GetProfileId still returns the
        // old id, and registers again once it returns the new one.
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        profile = player;
        profile?.ProfileNameChanged += plate!.ShowName;
        ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }

    /// <summary>
    /// Returns the badge only if it is shown. A missing placeholder and a removed badge both give
    /// null, so callers write the text with a null-conditional call.
    /// </summary>
    private NotificationRenderer? SetBadge(string placeholderId, bool isShown)
    {
        if (TryGetComponentById<ContainerUI>(placeholderId) is not { RectTransform: var placeholder })
            return null;
        if (isShown)
            return UIFactory.CreateNotification(placeholder, DontDestroy);

        UIFactory.RemoveNotification(placeholder);
        return null;
    }

    /// <summary>Updates the numbers of friend requests and unread conversations. Blocking a player removes the messages from him.</summary>
    private void OnRelationshipChanged(string profileId)
    {
        CheckFriendsRequestNotifications(Lifetime);
        CheckUnreadConversationNotifications(Lifetime);
    }

    /// <summary>Waits for a frame, since a scene that shows the bar anew celebrates the level itself.</summary>
    private async Task CatchUp()
    {
        // The bar may be disabled again during this frame, so its state is checked only after the
        // wait.
        await App.Loop.NextFrame(Lifetime);
        if (IsActiveAndEnabled)
            plate?.Fame.CatchUp();
    }

    private void OnExperience(ExperienceEvent e)
    {
        if (e.Type == ExperienceEventType.LEVELED_UP)
            plate?.Fame.UpdateLevel();
        else if (e.Type == ExperienceEventType.UPDATED)
            plate?.Fame.UpdateFame();

        // Experience events also arrive while the bar is disabled. The new values are taken over
        // first, and then the fame bar is put to rest as in OnDisabled.
        if (!IsActiveAndEnabled)
            plate?.Fame.Rest();
    }

    private void OnAvatarPreview(SkeletalAvatarPreviewEvent e)
    {
        // The plate is null until Reinitialize has first found a player, so an avatar saved before
        // that is ignored here.
        if (e.Type == SkeletalAvatarPreviewEventType.Saved && plate is not null && Current.Profile is { } player)
            UIFactory.UpdateStandardProfileSnapshot(plate.Snapshot, player);
    }
}
