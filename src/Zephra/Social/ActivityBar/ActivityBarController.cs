using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Keeps the list of players on the activity bar, the latest first, and the latest activity of each.</summary>
public sealed class ActivityBarController(Func<string, CancellationToken, Task<Profile?>> getProfile) : BaseController
{
    private const string Failure = "A player could not be shown on the activity bar";
    private const double SecondsOfInvitation = 600;

    /// <summary>Friends who only cross paths have not met yet, and one of them may be on the way to where the other was.</summary>
    private const int SecondsOfMeeting = 10;

    private readonly Dictionary<string, ActivityBarItemModel> models = [];

    /// <summary>For each player on the bar, cancels the work that is still preparing to show him when he is removed.</summary>
    private readonly Dictionary<string, CancellationTokenSource> stays = [];

    /// <summary>
    /// The open invitations by the profile ids of those who have sent them. A friend whose line is down for a moment leaves the bar, but has not taken hers back.
    /// </summary>
    private readonly Dictionary<string, ActivityBarRoomInviteReceivedPayload> invitations = [];

    /// <summary>Keeps activities in the order in which they arrived, even if a profile or a renderer takes long to load.</summary>
    private readonly SimpleLock getModelLock = new();

    private bool viewIsReady;

    public ActivityBarController()
        : this(GetProfileFromCacheOrService)
    {
    }

    /// <summary>The players on the bar by their profile ids.</summary>
    public IReadOnlyDictionary<string, ActivityBarItemModel> ActivityBarItemModels => models;

    public IActivityBarView? View { get; private set; }

    public override void Initialize()
    {
        base.Initialize();

        // When the program quits, the view is destroyed before the last answers arrive.
        App.Lifecycle.Quitting += () => stays.Values.ToList().ForEach(stay => stay.Cancel());
    }

    public void LoadActivityBar() => SetView(ActivityBarView.Open(DataModels.Get<UserSession>().Profile));

    /// <summary>Also shows the waiting players: if the layout was in memory already, the view reported that it is ready before this call.</summary>
    public void SetView(IActivityBarView? view)
    {
        View = view;
        ShowWaitingPlayers();
    }

    public void ViewReady()
    {
        viewIsReady = true;
        ShowWaitingPlayers();
    }

    /// <summary>Shows the bar without the strangers whose activities were dropped while it was hidden.</summary>
    public void ShowView()
    {
        View?.Show(withTransition: true);
        View?.ProcessViewportSize();
        foreach (var profileId in models.Keys.ToArray())
            LetStrangerGo(profileId);
    }

    public void HideView()
    {
        View?.Hide(withTransition: true);
        ActivityBarView.ReleaseViewport();
        foreach (var model in models.Values)
            model.ClearActivity();
    }

    public void CloseActivityBar()
    {
        View?.Close();
        (View, viewIsReady) = (null, false);
        foreach (var profileId in stays.Keys.ToArray())
            RemoveFriend(profileId);
        invitations.Clear();
    }

    /// <summary>Shows a friend on the bar, and removes his friend request if it is still there.</summary>
    public void ShowFriend(string profileId) =>
        Show(profileId, _ => ClearActivityByProfileIdAndType(profileId, ActivityType.FRIEND_REQUEST_RECEIVED)).Detach(Failure);

    /// <summary>
    /// Shows a player with his activity. While the bar is hidden, only the player is added and the activity is dropped, unless it is an invitation.
    /// </summary>
    public void ShowActivity(IActivityPayload payload)
    {
        if (payload.GetProfileId() is not { } profileId)
            return;

        if (payload is ActivityBarRoomInviteReceivedPayload invitation)
            KeepOpen(profileId, invitation).Detach("An invitation stays although it is too old");
        Show(profileId, Attach).Detach(Failure);

        void Attach(ActivityBarItemModel model)
        {
            if (View is { Visible: true })
                model.Payload = payload;
            model.Invitation = invitations.GetValueOrDefault(profileId);
        }
    }

    /// <summary>Leads an open invitation to where the friend has gone on to.</summary>
    public void MoveInvitation(ActivityBarRoomInviteReceivedPayload place) =>
        invitations.GetValueOrDefault(place.GetProfileId() ?? "")?.MoveTo(place);

    public void RemoveFriend(string profileId)
    {
        if (models.Remove(profileId, out var model))
        {
            if (viewIsReady && View?.HasItem(model) == true && !View.RemoveItem(model))
                Report.Error("[ActivityBarController] Error: Couldn't remove renderer. This will result in an un-responsive renderer.");
            model.Dispose();
        }

        if (stays.Remove(profileId, out var stay))
            stay.Cancel();
        if (Managers.RelationshipManager.GetRelationshipState(profileId) != RelationshipState.Approved)
            invitations.Remove(profileId);
    }

    public void ClearActivity(string profileId)
    {
        models.GetValueOrDefault(profileId)?.ClearActivity();
        LetStrangerGo(profileId);
    }

    /// <summary>Clears an activity that the player has seen. If there is a newer one from the same player, that stays.</summary>
    public void ClearActivity(IActivityPayload seen)
    {
        models.GetValueOrDefault(seen.GetProfileId() ?? "")?.ClearActivity(seen);
        LetStrangerGo(seen.GetProfileId() ?? "");
    }

    /// <summary>Removes a player from the bar if he is not a friend and has no activity left.</summary>
    public void LetStrangerGo(string profileId)
    {
        if (models.GetValueOrDefault(profileId) is { HasActivity: false, Profile.RelationshipState: not RelationshipState.Approved })
            RemoveFriend(profileId);
    }

    public void ClearActivityByProfileIdAndType(string profileId, string activityType)
    {
        if (activityType == ActivityType.ROOM_INVITE_RECEIVED)
            invitations.Remove(profileId);
        if (models.GetValueOrDefault(profileId) is not { HasActivity: true } model)
            return;

        model.ClearActivity(activityType);
        LetStrangerGo(profileId);
    }

    public void OpenSubMenu(string profileId, bool inviteEnabled)
    {
        if (models.TryGetValue(profileId, out var model))
            View?.OpenSubMenu(model, inviteEnabled);
        else
            Log.Info("Trying to expand a null model in the Activity bar. Friend must have gone offline");
    }

    /// <summary>Whether the player sees somebody in his room or game. While a room still loads, he sees nobody.</summary>
    private static bool IsWith(string profileId) =>
        MultiplayerConnections.Instance.GetFirstActive()?.ContainsUser(profileId) == true && Managers.GameStateManager.InviteEnabled;

    private static bool IsBlocked(string profileId) => Managers.RelationshipManager.IsBlockedBySelf(profileId);

    /// <summary>Cancels the look-up if the player has signed out, because his notifications must not reach the next player.</summary>
    private static async Task<Profile?> GetProfileFromCacheOrService(string profileId, CancellationToken ct)
    {
        var session = DataModels.Get<UserSession>();
        if (!session.IsLoggedIn())
            throw new OperationCanceledException();

        using var both = CancellationTokenSource.CreateLinkedTokenSource(ct, session.CancellationToken);
        return await ProfileManager.Instance.GetProfileLevelFromCacheOrService(profileId, both.Token);
    }

    /// <summary>Begins before the friend's profile has loaded, because he may leave the bar and come back meanwhile.</summary>
    private async Task KeepOpen(string profileId, ActivityBarRoomInviteReceivedPayload invitation)
    {
        invitations[profileId] = invitation;
        var end = App.Clock.RealTime + SecondsOfInvitation;
        for (var together = 0; together < SecondsOfMeeting && App.Clock.RealTime < end; together = IsWith(profileId) ? together + 1 : 0)
            await App.Loop.RealSeconds(1);
        if (invitations.GetValueOrDefault(profileId) == invitation)
            ClearActivityByProfileIdAndType(profileId, ActivityType.ROOM_INVITE_RECEIVED);
    }

    private void ShowWaitingPlayers()
    {
        if (View is null || !viewIsReady)
            return;

        foreach (var profileId in models.Keys.ToArray())
            Show(profileId, null).Detach("A player could not be shown in the activity bar");
    }

    /// <summary>Adds a player to the bar if necessary, and moves him to its start.</summary>
    private async Task Show(string profileId, Action<ActivityBarItemModel>? then)
    {
        if (App.Lifecycle.IsQuitting || IsBlocked(profileId))
            return;
        if (!stays.TryGetValue(profileId, out var stay))
            stays[profileId] = stay = new CancellationTokenSource();

        using var held = await getModelLock.Hold(stay.Token);
        if (!models.TryGetValue(profileId, out var model))
        {
            var profile = await getProfile(profileId, stay.Token) ?? throw new ServiceException($"There is no profile {profileId}.");
            if (stay.IsCancellationRequested || IsBlocked(profileId))
                return;
            models[profileId] = model = new ActivityBarItemModel(profile) { Invitation = invitations.GetValueOrDefault(profileId) };
        }

        await ShowAndMoveActivityBarItemToStart(model, stay.Token);
        then?.Invoke(model);
    }

    private async Task ShowAndMoveActivityBarItemToStart(ActivityBarItemModel model, CancellationToken token)
    {
        // When the program quits, the view can already be destroyed although nobody has closed it.
        if (View is not { } view || !viewIsReady || view is EngineObject { IsDestroyed: true })
        {
            Log.Info("Tried to show a profile on the activity bar, but activity bar is not yet created.");
            return;
        }

        if (!view.HasItem(model))
            await view.AddItem(model, token);
        token.ThrowIfCancellationRequested();
        view.MoveRendererToFront(model);
    }
}
