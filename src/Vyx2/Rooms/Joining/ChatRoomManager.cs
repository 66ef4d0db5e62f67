using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// Takes the player into rooms: reserves a place, loads the room while connecting to its server, and reports failures. All ways into a room use it.
/// </summary>
public sealed class ChatRoomManager
{
    public const int MaxRetries = 3;

    private const double SecondsBetweenAttempts = 1;

    private static readonly StaticState<ChatRoomManager> Current = new(() => new ChatRoomManager());

    /// <summary>Cancels the attempt to return to a room after a lost connection. Joining another room cancels it.</summary>
    private CancellationTokenSource? returning;

    /// <summary>Number of running requests that the player has made himself. Attempts to return after a lost connection do not count.</summary>
    private int wishes;

    private ChatRoomManager()
    {
    }

    public static ChatRoomManager Instance => Current.Value;

    /// <summary>Seconds to wait for a place, for each try to load the room and connect to it, and for the avatar to appear, before each of these steps fails.</summary>
    public double Patience { get; set; } = 30;

    public bool IsJoining => Joining is not null;

    /// <summary>Number of requests so far. See <see cref="BeginRequest"/>.</summary>
    public int Requests { get; private set; }

    public string? CurrentRoomId { get; private set; }

    public string? CurrentRoomType { get; private set; }

    /// <summary>The room that the player came from. He appears at the door that leads there.</summary>
    public string? PreviousRoomType { get; private set; }

    public JoinChatRoomResponse? LastFailedResponse { get; private set; }

    public JoinChatRoomResponse? LastSucceededResponse { get; private set; }

    /// <summary>The running join. Until it ends, the player sees nobody, although the room's server may have let him in already.</summary>
    private CancellationTokenSource? Joining
    {
        get;
        set
        {
            field = value;
            EventBus.Instance.Publish(new GameStateEvent(GameStateEventType.FRIEND_INVITE_ENABLED, new FriendInviteEnabledPayload(value is null)));
        }
    }

    private static UserSession Session => DataModels.Get<UserSession>();

    /// <summary>Cancels a running join and forgets all previous rooms.</summary>
    public static void ResetInstance()
    {
        var manager = Instance;
        manager.Joining?.Cancel();
        manager.CurrentRoomId = null;
        manager.CurrentRoomType = null;
        manager.PreviousRoomType = null;
        manager.LastFailedResponse = null;
        manager.LastSucceededResponse = null;
        JoinFailedPopup.Close();
    }

    /// <summary>
    /// Counts the request of a player whose room has to be looked up first, and his way into an editor, a game or his first home. If <see
    /// cref="Requests"/> is not the returned number after a wait, he has gone elsewhere meanwhile.
    /// </summary>
    public int BeginRequest() => ++Requests;

    public Task<RoomEntry> JoinDefaultRoom(CancellationToken ct) => RequestRoom(DataModels.Get<RemoteConfigData>().DefaultRoom, ct, forceConnect: true);

    /// <inheritdoc cref="RequestRoom(JoinChatRoomRequest, CancellationToken, bool)"/>
    public Task<RoomEntry> RequestRoom(string roomType, CancellationToken token, bool forceConnect = false) =>
        RequestRoom(new JoinChatRoomRequest { ResourceName = roomType }, token, forceConnect);

    /// <summary>
    /// Takes the player into a room. Nothing happens if he is already there or on his way, unless <paramref name="forceConnect"/> is set or a season
    /// begins with the next room, or if he goes elsewhere from his room before the match-maker has answered.
    /// </summary>
    public async Task<RoomEntry> RequestRoom(JoinChatRoomRequest? request, CancellationToken token, bool forceConnect = false)
    {
        if (request is null)
            return await JoinDefaultRoom(token);
        var isThere = CurrentMultiplayerChatRoom.Value is not null && !RunningSeason.BeginsInNextRoom;
        if (!forceConnect && (IsJoining || isThere) && LastChatRoomRequest.Value?.ResourceName == request.ResourceName)
        {
            CountVisit(request.UgcInfo, request.IsVisit);
            return new RoomEntry();
        }

        EventBus.Instance.Publish(new SetLoadingScreenDebugText());
        JoinChatRoomResponse response;
        var (isInRoom, number) = (CurrentMultiplayerChatRoom.Value is not null, BeginRequest());
        wishes++;
        try
        {
            response = await SendRequestUntilAnswered(request, token);
            if (isInRoom && Requests != number)
                return new RoomEntry();
            if (!response.Suceeded)
                return new RoomEntry(Refusal: response, IsUnanswered: !response.IsAnswered);
        }
        finally
        {
            wishes--;
        }

        return await JoinRoom(response, token);
    }

    /// <summary>
    /// Joins a room and shows an error if no place is available. Failures after that, and rooms for members only, show their own messages.
    /// </summary>
    public async Task<RoomEntry> Visit(string roomType, bool forceConnect = false)
    {
        if (!await UnsavedWork.MayLeave())
            return new RoomEntry();

        try
        {
            var entry = await RequestRoom(roomType, CancellationToken.None, forceConnect);
            if (entry.Refusal is { ProfileNotAllowed: false })
                EventBus.Instance.Publish(new GenericErrorPopupEvent());
            return entry;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            throw;
        }
    }

    /// <summary>Only reserves a place. Repeats the request while the match-maker is busy.</summary>
    /// <param name="request">The room.</param>
    /// <param name="token">Ends the wait.</param>
    /// <param name="offersVip">Whether a room for members only offers the membership at once.</param>
    public async Task<JoinChatRoomResponse> SendRequest(JoinChatRoomRequest request, CancellationToken token, bool offersVip = true)
    {
        var deadline = App.Clock.RealTime + Patience;
        var session = Session.CancellationToken;

        // Only with a token that can be cancelled does a newer request end this one without an error.
        var wanted = token.CanBeCanceled ? token : session;
        while (true)
        {
            var response = await request.Send(wanted);
            session.ThrowIfCancellationRequested();
            if (response is { Suceeded: true, ConnectionInfo: not null })
                return LastSucceededResponse = response;

            LastFailedResponse = response;
            if (response.ProfileNotAllowed && offersVip)
                EventBus.Instance.Publish(new VIPGatingEvent(VIPGatingEventType.BECOME_VIP_TO_ENTER_CHATROOM));
            if (!response.ShouldRetry || App.Clock.RealTime >= deadline)
                return response;

            await App.Loop.Seconds(SecondsBetweenAttempts, token);
        }
    }

    /// <summary>
    /// Joins the room for which a place was reserved. A join that is already running is cancelled. If it fails, the player has already been told.
    /// </summary>
    public async Task<RoomEntry> JoinRoom(JoinChatRoomResponse response, CancellationToken ct)
    {
        Joining?.Cancel();
        using var wanted = Joining = CancellationTokenSource.CreateLinkedTokenSource(Session.CancellationToken);
        returning?.Cancel();
        CurrentRoomId = response.ConnectionInfo?.RoomId;
        (PreviousRoomType, CurrentRoomType) = (CurrentRoomType, response.ResourceName);
        LastChatRoomRequest.Value = response.ToRequest();
        if (response.UgcInfo is { } home)
            CurrentMyHomeProfile.Value = ProfileManager.Instance.GetOrCreateProfile(home.Owner);
        CountVisit(response.UgcInfo, response.IsVisit);
        var moment = "Join Room: " + response.ResourceName;
        VYX2Analytics.StartMoment(moment);
        JoinFailedPopup.Close();
        Show(VYX2ScreenEventType.SHOW_SPLASH_SCREEN);
        EventBus.Instance.Publish(new SetLoadingScreenDebugText());
        try
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(wanted.Token, ct);
            var entry = await new RoomJoin(response, PreviousRoomType).Run(either.Token);
            wanted.Token.ThrowIfCancellationRequested();
            if (!entry)
            {
                await JoinFailedPopup.Open(() => new RoomJoiner().TryAgain(response.ToRequest()), wanted.Token);
                return entry;
            }
        }
        finally
        {
            if (Joining == wanted)
                Joining = null;
        }

        Show(VYX2ScreenEventType.HIDE_SPLASH_SCREEN_AND_NEWS);
        Show(VYX2ScreenEventType.HIDE_FIRST_TIME_LOADING_SCREEN);
        OfferWelcomeAfterInitialPopups();
        VYX2Analytics.EndMoment(moment);
        Log.Info($"Entered {CurrentMultiplayerChatRoom.Value?.CurrentRoomType}");
        App.Lifecycle.MarkReady();
        return new RoomEntry(HasEntered: true);
    }

    /// <summary>
    /// Returns to the room that is still displayed. If that room refuses the player, he joins the default room; if nobody answers, nothing changes.
    /// </summary>
    public async Task ReRequestRoom(JoinChatRoomRequest? request, CancellationToken token)
    {
        // He is on his way into another room or a game, and a second place there would end the connection of the first.
        if (IsJoining || Managers.SceneManager.IsChanging)
            return;

        JoinChatRoomResponse? answer = null;
        if (request is not null && (answer = await TryToReturn(request, token)) is null)
            return;

        // The caller's token may be cancelled when the present room is left, but the default room must still load.
        if (await JoinDefaultRoom(CancellationToken.None) && answer is { IsFinal: true, ProfileNotAllowed: false })
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Title = "VYX2_HOME_VISIT_OVER_TITLE", Body = "VYX2_HOME_VISIT_OVER" });
    }

    /// <summary>Counts a visit to a home for the player's goals. Being led back to somebody else's home is none.</summary>
    private static void CountVisit(PGCDownloadingInfoBase? home, bool isVisit)
    {
        if (home is not null && (isVisit || home.Owner == Session.Profile?.Id))
            EventBus.Instance.Publish(DailyQuestClientProgressEvent.VisitTo(home));
    }

    private static void OfferWelcomeAfterInitialPopups()
    {
        InitialPopupsProcess.InitialPopupDoneEvent -= OnInitialPopupsDone;
        if (InitialPopupsProcess.IsDone)
            Show(VYX2ScreenEventType.TRY_SHOW_WELCOME_OFFER_BUTTON);
        else
            InitialPopupsProcess.InitialPopupDoneEvent += OnInitialPopupsDone;
    }

    private static void OnInitialPopupsDone(object? sender, EventArgs e)
    {
        InitialPopupsProcess.InitialPopupDoneEvent -= OnInitialPopupsDone;
        if (!InitialPopupsProcess.ShowWelcomeOffer)
            Show(VYX2ScreenEventType.TRY_SHOW_WELCOME_OFFER_BUTTON);
    }

    private static void Show(VYX2ScreenEventType type) => EventBus.Instance.Publish(new VYX2ScreenEvent(type));

    /// <summary>Sends a request. If the connection was just lost together with the room, repeats it until the match-maker answers.</summary>
    private async Task<JoinChatRoomResponse> SendRequestUntilAnswered(JoinChatRoomRequest request, CancellationToken token)
    {
        var session = Session.CancellationToken;
        while (true)
        {
            var isReturning = returning is not null;
            var response = await SendRequest(request, token);
            if (response.IsAnswered || !isReturning)
                return response;

            await App.Loop.Seconds(SecondsBetweenAttempts, token);
            session.ThrowIfCancellationRequested();
        }
    }

    /// <summary>
    /// Tries to return to the room. Gives the last answer if that does not succeed, and null if the player has returned or nobody has answered.
    /// </summary>
    private async Task<JoinChatRoomResponse?> TryToReturn(JoinChatRoomRequest request, CancellationToken token)
    {
        using var wanted = returning = CancellationTokenSource.CreateLinkedTokenSource(token);
        JoinChatRoomResponse? answer = null;
        try
        {
            for (var attempt = 0; attempt <= MaxRetries; attempt++)
            {
                try
                {
                    var newest = await MyHomeViewer.FindNewest(request, wanted.Token);

                    // The match-maker drops the older of two requests, which could be the one that the player has made himself.
                    await App.Loop.Until(() => wishes == 0, wanted.Token);
                    var response = await SendRequest(newest, wanted.Token);
                    wanted.Token.ThrowIfCancellationRequested();
                    if (response.IsFinal)
                        return response;
                    if (response.IsAnswered)
                        answer = response;

                    // If the line is only just back, nobody knows yet whether the player is in the game on another machine.
                    if (response.Suceeded && !PresenceConnection.Instance.Connected)
                        ChoiceOfMachine.Instance.Connect();
                    await ChoiceOfMachine.Instance.UntilMade(wanted.Token);

                    if (response is { Suceeded: true, IsSeasonOver: true })
                    {
                        // The displayed room still belongs to the old season, so it has to be loaded again.
                        await JoinRoom(response, CancellationToken.None);
                        return null;
                    }

                    if (response.Suceeded && newest.ResourceName != request.ResourceName)
                    {
                        await MyHomeViewer.ComeInAnew(() => JoinRoom(response, CancellationToken.None));
                        return null;
                    }

                    LastChatRoomRequest.Value = request;
                    if (await TryEnterAgain(response, wanted.Token))
                        return null;
                }
                catch (OperationCanceledException) when (wishes > 0 && !wanted.IsCancellationRequested)
                {
                    // If the player's own request fails, he still returns to the lost room.
                }

                await App.Loop.Seconds(SecondsBetweenAttempts, wanted.Token);
            }
        }
        finally
        {
            if (returning == wanted)
                returning = null;
        }

        return answer;
    }

    private async Task<bool> TryEnterAgain(JoinChatRoomResponse response, CancellationToken token)
    {
        var server = new ConnectToGameServerSequence(response.ConnectionInfo);
        if (response.ConnectionInfo is null || CurrentMultiplayerChatRoom.Value is not { } room || !await server.Execute(token))
            return false;

        try
        {
            await room.EnterChatroom(server.Service!, PreviousRoomType, token);
            return true;
        }
        catch (RoomEntryException e)
        {
            Log.Warning(e.Message);
            return false;
        }
    }
}
