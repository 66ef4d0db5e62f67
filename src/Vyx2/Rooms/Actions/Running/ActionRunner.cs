using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>
/// Runs the actions of a prop's interaction option for an avatar, one after another. Each client does this for all avatars in the room.
/// </summary>
public sealed class ActionRunner : ZephraBehaviour
{
    private readonly Dictionary<int, CancellationTokenSource> avatarCTS = [];

    /// <summary>Running interactions whose avatars count as users of their prop.</summary>
    private readonly List<Use> uses = [];

    private RoomViewer roomViewer = null!;
    private int interactionBlocks;
    private double loadTime;

    /// <summary>Raised with the ids of avatar and prop when the avatar has finished using the prop.</summary>
    public event Action<int, int>? InteractionFinished;

    public int ControlledAvatarId { get; private set; }

    public double SecondsInRoom => App.Clock.Time - loadTime;

    /// <summary>Id of the prop, such as a seat or bed, that the player's avatar is using, or null.</summary>
    public int? PropInUse => uses.FindLast(use => use.AvatarId == ControlledAvatarId)?.PropId;

    /// <summary>Id of the seat or bed in which the player's avatar has settled, or null. Doors and things that are free after their use never count.</summary>
    public int? SeatInUse => uses.Find(use => use.AvatarId == ControlledAvatarId && use.HasSettled)?.PropId;

    public void SetControlledAvatarId(int id) => ControlledAvatarId = id;

    public void ExecuteInteractionOption(int interactiveObjectId, int interactionOptionIndex) =>
        InteractionRequested(ControlledAvatarId, interactiveObjectId, interactionOptionIndex);

    public void InteractionRequested(int avatarId, int interactiveObjectId, int interactionOptionIndex)
    {
        if (roomViewer.GetInteractionOptionFromObject(interactiveObjectId, interactionOptionIndex) is not { } option)
        {
            var room = LastChatRoomRequest.Value;
            Report.Error(
                $"[ActionRunner]: Did not find interaction (load mode: '{room?.LoadMode})'", $"[ActionRunner] objId: {interactiveObjectId} in room {room?.ResourceName}");
            return;
        }

        // If the avatar is missing or the room has not loaded, nobody can walk to the door. Its last step still has to run.
        var actions = option.Actions ?? [];
        if ((roomViewer.GetAvatar(avatarId) is null || !roomViewer.RoomLoaded) && Array.FindLast(actions, action => action?.Type == ActionType.GoToRoom) is { } door)
            actions = [door];
        if (option.InterruptOther)
            CancelActions(avatarId);
        RunActions(new Use(avatarId, interactiveObjectId), option, actions).Detach($"The actions of prop {interactiveObjectId} have failed");
    }

    /// <summary>
    /// Cancels the avatar's actions; they stop in the next frame. Handlers that have already let the next action start keep running.
    /// </summary>
    public void CancelActions(int avatarId)
    {
        if (!avatarCTS.Remove(avatarId, out var source))
            return;

        source.Cancel();
        source.Dispose();
    }

    public void CancelAllActions() => avatarCTS.Keys.ToList().ForEach(CancelActions);

    /// <summary>Frees a prop before all actions of its interaction have ended.</summary>
    public void FinishInteraction(int avatarId, int propId)
    {
        InteractionFinished?.Invoke(avatarId, propId);
        if (uses.FindLast(use => use.AvatarId == avatarId && use.PropId == propId) is { } running)
            Release(running);
    }

    /// <summary>
    /// Cancels the way out after a door could not be opened. The other players are told as well, or they would see this avatar leave.
    /// </summary>
    public void StayInRoom(int doorId)
    {
        CancelActions(ControlledAvatarId);
        this.Get<ChatRoomController>()?.CancelInteraction(ControlledAvatarId, doorId);
        roomViewer.AvatarStopped?.Invoke(ControlledAvatarId);
    }

    /// <summary>A token that is cancelled together with the avatar's running actions.</summary>
    public CancellationToken GetTokenForAvatar(int avatarId)
    {
        if (!avatarCTS.TryGetValue(avatarId, out var source))
            avatarCTS[avatarId] = source = new CancellationTokenSource();
        return source.Token;
    }

    protected override void OnAwake() => (roomViewer, loadTime) = (this.Get<RoomViewer>()!, App.Clock.Time);

    private static void StopAll(IEnumerable<ActionHandler> handlers)
    {
        foreach (var handler in handlers.Where(handler => !handler.Stopped))
            handler.Stop();
    }

    private async Task RunActions(Use use, InteractionOption option, RoomAction[] actions)
    {
        var (token, lifetime) = (GetTokenForAvatar(use.AvatarId), Lifetime);
        var isMine = use.AvatarId == ControlledAvatarId;
        var waiting = new Queue<(RoomAction Action, ActionHandler Handler)>();
        uses.Add(use);
        roomViewer.IncreaseObjectUsers(use.PropId);
        try
        {
            foreach (var action in actions.Where(action => action is not null && (isMine || !action.Local)))
                waiting.Enqueue((action, GetHandler(action, use)));

            while (!token.IsCancellationRequested && waiting.TryPeek(out var next))
            {
                // While the avatar is still walking to the prop, the player can click elsewhere to change his mind.
                await Run(next.Handler, option.BlockInteraction && isMine && next.Action.Type != ActionType.WalkToCoordinates, token, lifetime);
                waiting.Dequeue();
            }

            StopAll(waiting.Select(step => step.Handler));
            if (option.FreePropWhenDone)
            {
                InteractionFinished?.Invoke(use.AvatarId, use.PropId);
                return;
            }

            use.HasSettled = !token.IsCancellationRequested;
            await App.Loop.Until(() => token.IsCancellationRequested, lifetime);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            StopAll(waiting.Select(step => step.Handler));
            InteractionFinished?.Invoke(use.AvatarId, use.PropId);
            throw;
        }
        finally
        {
            Release(use);
        }
    }

    private ActionHandler GetHandler(RoomAction action, Use use)
    {
        var handler = ActionHandler.Create(action);
        handler.ActionRunner = this;
        if (handler is GoToRoomHandler door)
            door.AccessDenied += () => this.OrNull()?.StayInRoom(use.PropId);
        if (handler is WalkToCoordinatesHandler walk && use.AvatarId == ControlledAvatarId)
            walk.FailedToReachDestination += _ => GiveUp(use.PropId);
        handler.Init(action, use.PropId, use.AvatarId, roomViewer);
        return handler;
    }

    /// <summary>Frees a prop that the player's avatar could not reach. Otherwise nobody else could use it while he stands nearby.</summary>
    private void GiveUp(int propId)
    {
        StayInRoom(propId);
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData { Locale = "VYX2_THING_OUT_OF_REACH", HostImage = "host_face", TimeToExist = 4f });
    }

    private async Task Run(ActionHandler handler, bool blocksInput, CancellationToken token, CancellationToken lifetime)
    {
        var finished = false;
        handler.ReadyForNextAction += _ => finished = true;
        handler.FinishedRunning += _ => finished = true;
        handler.Cancelled += _ => finished = true;
        if (blocksInput && interactionBlocks++ == 0)
            roomViewer.InteractionEnabled = false;
        try
        {
            handler.Start();
            while (!finished)
            {
                await App.Loop.NextFrame(lifetime);
                if (!token.IsCancellationRequested)
                    continue;

                StopAll([handler]);
                return;
            }
        }
        finally
        {
            if (blocksInput && --interactionBlocks == 0)
                roomViewer.InteractionEnabled = true;
        }
    }

    private void Release(Use use)
    {
        if (uses.Remove(use) && roomViewer.IsAlive())
            roomViewer.DecreaseObjectUsers(use.PropId);
    }

    private sealed class Use(int avatarId, int propId)
    {
        public int AvatarId => avatarId;

        public int PropId => propId;

        /// <summary>Whether all actions have run and the avatar keeps the prop.</summary>
        public bool HasSettled { get; set; }
    }
}
