using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>Plays the actions of a prop's option for an avatar, one after another. Every client does so for every avatar.</summary>
public sealed class ActionRunner : ZephraBehaviour
{
    private readonly Dictionary<int, CancellationTokenSource> avatarCTS = [];

    /// <summary>The runs that count as a user of their prop.</summary>
    private readonly List<Use> uses = [];

    private RoomViewer roomViewer = null!;
    private int interactionBlocks;
    private double loadTime;

    /// <summary>An avatar is done with a prop: the ids of both.</summary>
    public event Action<int, int>? InteractionFinished;

    public int ControlledAvatarId { get; private set; }

    public double SecondsInRoom => App.Clock.Time - loadTime;

    /// <summary>The seat, bed or the like that the player's avatar is at; null for none.</summary>
    public int? PropInUse => uses.FindLast(use => use.AvatarId == ControlledAvatarId)?.PropId;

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

        // Without an avatar to walk there, a door still has to open.
        var actions = option.Actions ?? [];
        if ((roomViewer.GetAvatar(avatarId) is null || !roomViewer.RoomLoaded) && Array.FindLast(actions, action => action?.Type == ActionType.GoToRoom) is { } door)
            actions = [door];
        if (option.InterruptOther)
            CancelActions(avatarId);
        RunActions(new Use(avatarId, interactiveObjectId), option, actions).Detach($"The actions of prop {interactiveObjectId} have failed");
    }

    /// <summary>The runs notice it in the next frame. Handlers that have let their run go on are not stopped.</summary>
    public void CancelActions(int avatarId)
    {
        if (!avatarCTS.Remove(avatarId, out var source))
            return;

        source.Cancel();
        source.Dispose();
    }

    public void CancelAllActions() => avatarCTS.Keys.ToList().ForEach(CancelActions);

    /// <summary>Frees a prop before the avatar's actions have ended.</summary>
    public void FinishInteraction(int avatarId, int propId)
    {
        InteractionFinished?.Invoke(avatarId, propId);
        if (uses.FindLast(use => use.AvatarId == avatarId && use.PropId == propId) is { } running)
            Release(running);
    }

    /// <summary>A door has led nowhere. The others are told too, or they would see the player walk out.</summary>
    public void StayInRoom(int doorId)
    {
        CancelActions(ControlledAvatarId);
        this.Get<ChatRoomController>()?.CancelInteraction(ControlledAvatarId, doorId);
        roomViewer.AvatarStopped?.Invoke(ControlledAvatarId);
    }

    /// <summary>Cancelled with the avatar's present actions; for a handler that goes on by itself until then.</summary>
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
                // During a walk the player may still change his mind.
                await Run(next.Handler, option.BlockInteraction && isMine && next.Action.Type != ActionType.WalkToCoordinates, token, lifetime);
                waiting.Dequeue();
            }

            StopAll(waiting.Select(step => step.Handler));
            if (option.FreePropWhenDone)
                InteractionFinished?.Invoke(use.AvatarId, use.PropId);
            else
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

    /// <summary>Nobody else could have the thing while the player stands near it.</summary>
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
    }
}
