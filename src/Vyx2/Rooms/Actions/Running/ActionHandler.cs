using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>
/// Performs one action of an interaction, once. Subclasses call <see cref="Finish"/> at the end; <see cref="Stop"/> cancels the action.
/// </summary>
public abstract class ActionHandler
{
    protected RoomAction? action;
    protected int propId;
    protected int avatarId;
    protected IsometricViewer roomViewer = null!;

    private static readonly StaticState<int> LastId = new(() => 0);
    private static readonly StaticState<Dictionary<Type, Type>> Handlers = new(() => []);

    /// <summary>Raised when the next action may start.</summary>
    public event Action<ActionHandler>? ReadyForNextAction;

    public event Action<ActionHandler>? FinishedRunning;

    public event Action<ActionHandler>? Cancelled;

    public int Id { get; } = ++LastId.Value;

    public bool Started { get; private set; }

    public bool Stopped { get; protected set; }

    /// <summary>Set before <see cref="Init"/>. Null for a handler that was created by another handler.</summary>
    public ActionRunner? ActionRunner { get; set; }

    /// <summary>Whether the action is performed by the player's own avatar.</summary>
    public bool IsMyAvatar => ActionRunner?.ControlledAvatarId == avatarId;

    /// <summary>Null if the room is only displayed and the player is not in it.</summary>
    protected ChatRoomController? Room => roomViewer.OrNull()?.Get<ChatRoomController>();

    protected AvatarController? Avatar => roomViewer.OrNull()?.Get<AvatarAnimator>()?.GetAvatar(avatarId);

    protected CancellationToken RoomLifetime => roomViewer.Lifetime;

    public static void Map<TAction, THandler>()
        where TAction : RoomAction
        where THandler : ActionHandler, new() => Map(typeof(TAction), typeof(THandler));

    public static void Map(Type action, Type handler) => Handlers.Value[action] = handler;

    /// <exception cref="NotSupportedException">No handler is registered for exactly this class. Base classes do not count.</exception>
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

    /// <summary>Cancels the action. Also called for a handler that has not started.</summary>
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

    /// <summary>
    /// Lets this handler be stopped with the avatar's other actions even after it has finished. Without this, only the running handler is stopped.
    /// </summary>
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

/// <summary>
/// Base class for the handler of actions of class <typeparamref name="T"/>. At start-up, handlers are registered by this type argument.
/// </summary>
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
