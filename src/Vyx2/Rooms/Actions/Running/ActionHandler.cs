using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Performs one action of an interaction, once. It ends by <see cref="Finish"/> or is ended by <see cref="Stop"/>.</summary>
public abstract class ActionHandler
{
    protected RoomAction? action;
    protected int propId;
    protected int avatarId;
    protected IsometricViewer roomViewer = null!;

    private static readonly StaticState<int> LastId = new(() => 0);
    private static readonly StaticState<Dictionary<Type, Type>> Handlers = new(() => []);

    /// <summary>The next action may start.</summary>
    public event Action<ActionHandler>? ReadyForNextAction;

    public event Action<ActionHandler>? FinishedRunning;

    public event Action<ActionHandler>? Cancelled;

    public int Id { get; } = ++LastId.Value;

    public bool Started { get; private set; }

    public bool Stopped { get; protected set; }

    /// <summary>Set before <see cref="Init"/>; null for a handler that another one has made.</summary>
    public ActionRunner? ActionRunner { get; set; }

    /// <summary>Whether it acts for the player himself.</summary>
    public bool IsMyAvatar => ActionRunner?.ControlledAvatarId == avatarId;

    /// <summary>Null in a room that is only looked at.</summary>
    protected ChatRoomController? Room => roomViewer.OrNull()?.Get<ChatRoomController>();

    protected AvatarController? Avatar => roomViewer.OrNull()?.Get<AvatarAnimator>()?.GetAvatar(avatarId);

    protected CancellationToken RoomLifetime => roomViewer.Lifetime;

    public static void Map<TAction, THandler>()
        where TAction : RoomAction
        where THandler : ActionHandler, new() => Map(typeof(TAction), typeof(THandler));

    public static void Map(Type action, Type handler) => Handlers.Value[action] = handler;

    /// <exception cref="NotSupportedException">Exactly this class of action has no handler.</exception>
    public static ActionHandler Create(RoomAction action) => Handlers.Value.TryGetValue(action.GetType(), out var handler)
        ? (ActionHandler)Activator.CreateInstance(handler)!
        : throw new NotSupportedException($"Cannot find a handler for action of type {action.Type}");

    /// <summary>Called for all handlers of an interaction before the first of them starts.</summary>
    public virtual void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
    {
        this.action = action;
        this.propId = propId;
        this.avatarId = avatarId;
        this.roomViewer = roomViewer;
    }

    public void Start()
    {
        if (action is { WaitToFinish: false })
            ReadyForNext();
        Started = true;
        Act();
    }

    /// <summary>Also called for a handler that has not started.</summary>
    public virtual void Stop()
    {
        Cancelled?.Invoke(this);
        Stopped = true;
    }

    protected static float EaseInOut(float progress)
    {
        var share = Maths.Clamp01(progress);
        return share * share * (3f - 2f * share);
    }

    protected abstract void Act();

    /// <summary>For a handler whose effect outlasts its turn: the runner stops only the one that it is waiting for.</summary>
    protected void StopWithAvatarActions() => ActionRunner?.GetTokenForAvatar(avatarId).Register(() =>
    {
        if (!Stopped)
            Stop();
    });

    protected void ReadyForNext() => ReadyForNextAction?.Invoke(this);

    protected void Finish()
    {
        if (Stopped)
            return;

        if (action is { WaitToFinish: true })
            ReadyForNext();
        FinishedRunning?.Invoke(this);
    }
}

/// <summary>The handler of all actions of the class <typeparamref name="T"/>; the start-up finds it by that.</summary>
public abstract class ActionHandler<T> : ActionHandler
    where T : RoomAction
{
    protected new T action = null!;

    public override void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
    {
        base.Init(action, propId, avatarId, roomViewer);
        this.action = (action as T)!;
    }
}
