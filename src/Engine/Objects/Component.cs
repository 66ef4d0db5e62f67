using System.Collections;

namespace Engine;

/// <summary>A part of a scene object that gives it behaviour or a look.</summary>
public abstract class Component : EngineObject
{
    private readonly ComponentHooks hooks;
    private SceneObject? sceneObject;
    private bool enabled = true;
    private bool isCreated;
    private bool isOn;
    private bool isStarted;
    private Action? ended;
    private int frameSlot = -1;
    private int animationSlot = -1;
    private int lateSlot = -1;

    protected Component() => hooks = ComponentHookTable.Of(GetType());

    /// <summary>Raised once, when the component is destroyed or, if it is a screen, closed. A handler added after that is called at once.</summary>
    public event Action? Ended
    {
        add
        {
            if (IsDying)
                value?.Invoke();
            else
                ended += value;
        }

        remove => ended -= value;
    }

    public SceneObject SceneObject
    {
        get
        {
            ThrowIfDestroyed();
            return sceneObject!;
        }
    }

    public Transform Transform => SceneObject.Transform;

    /// <summary>The object's transform as a <see cref="Objects.RectTransform"/>; fails for objects without a rectangle.</summary>
    public RectTransform RectTransform => (RectTransform)SceneObject.Transform;

    public override string Name
    {
        get => sceneObject?.Name ?? "";
        set => SceneObject.Name = value;
    }

    /// <summary>Whether the component is switched on. If it is off, it gets no calls per frame, but its subscriptions and routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (value == enabled)
                return;

            enabled = value;
            UpdateIsOn();
        }
    }

    public bool IsActiveAndEnabled => isOn;

    /// <summary>A token that is cancelled when the object is destroyed. It can be asked for even after that.</summary>
    public CancellationToken Lifetime => IsDestroyed ? new CancellationToken(canceled: true) : SceneObject.Lifetime;

    internal ComponentHooks Hooks => hooks;

    /// <summary>Whether <see cref="OnCreated"/> has been called. Before that, the component gets no notifications.</summary>
    internal bool IsCreated => isCreated;

    /// <summary>Runs a routine until it ends, or until its object is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerator steps) => SceneObject.StartRoutine(steps);

    internal ref int SlotOf(ComponentHooks hook)
    {
        switch (hook)
        {
            case ComponentHooks.Frame:
                return ref frameSlot;
            case ComponentHooks.Animation:
                return ref animationSlot;
            default:
                return ref lateSlot;
        }
    }

    internal void Attach(SceneObject owner)
    {
        sceneObject = owner;
        OnAttached();
    }

    /// <summary>Calls the hooks for creating, enabling and disabling as the object's activity and <see cref="Enabled"/> require.</summary>
    internal void UpdateIsOn()
    {
        if (IsDestroyed || sceneObject is null)
            return;

        var active = sceneObject.ActiveInHierarchy;
        if (active && !isCreated)
        {
            isCreated = true;
            Guard(static component => component.OnCreated(), nameof(OnCreated));
            if (IsDestroyed)
                return;
            active = sceneObject.ActiveInHierarchy;
        }

        var shouldBeOn = active && enabled;
        if (shouldBeOn == isOn)
            return;

        isOn = shouldBeOn;
        App.Stage.MarkChanged();
        var loop = App.Loop;
        if (isOn)
        {
            if (hooks.HasFlag(ComponentHooks.Frame))
                loop.FrameHooks.Add(this);
            if (hooks.HasFlag(ComponentHooks.Animation))
                loop.AnimationHooks.Add(this);
            if (hooks.HasFlag(ComponentHooks.LateFrame))
                loop.LateHooks.Add(this);
            if (!isStarted && hooks.HasFlag(ComponentHooks.Started))
                loop.QueueStart(this);
            Guard(static component => component.OnEnabled(), nameof(OnEnabled));
        }
        else
        {
            loop.FrameHooks.Remove(this);
            loop.AnimationHooks.Remove(this);
            loop.LateHooks.Remove(this);
            Guard(static component => component.OnDisabled(), nameof(OnDisabled));
        }
    }

    internal void StartIfDue()
    {
        if (!isOn || isStarted || IsDestroyed)
            return;

        isStarted = true;
        Guard(static component => component.OnStarted(), nameof(OnStarted));
    }

    internal void Call(ComponentHooks hook)
    {
        try
        {
            switch (hook)
            {
                case ComponentHooks.Frame:
                    OnFrame();
                    break;
                case ComponentHooks.Animation:
                    OnAnimation();
                    break;
                case ComponentHooks.LateFrame:
                    OnLateFrame();
                    break;
                case ComponentHooks.RectChanged:
                    OnRectChanged();
                    break;
                case ComponentHooks.ChildrenChanged:
                    OnChildrenChanged();
                    break;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{this} failed in its {hook} hook");
        }
    }

    protected override void Release()
    {
        enabled = false;
        UpdateIsOn();
        RaiseEnded();
        if (isCreated)
            Guard(static component => component.OnRemoved(), nameof(OnRemoved));
        sceneObject!.Forget(this);
    }

    protected void RaiseEnded()
    {
        var receivers = ended;
        ended = null;
        Receivers.Tell(receivers, static receiver => receiver());
    }

    /// <summary>Called when the component is added to its object, even if that is inactive. Meant for parts of the engine.</summary>
    protected internal virtual void OnAttached()
    {
    }

    /// <summary>Called once, when the component is first active: while it is being added, or when its object becomes active later.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Called once, before the component's first frame and after the code that added it has finished.</summary>
    protected virtual void OnStarted()
    {
    }

    protected virtual void OnFrame()
    {
    }

    /// <summary>Called in every frame after the tweens, for components that play animations.</summary>
    protected virtual void OnAnimation()
    {
    }

    protected virtual void OnLateFrame()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Called when the component is destroyed, but only if its object was ever active.</summary>
    protected virtual void OnRemoved()
    {
    }

    /// <summary>Called before layout if the size of the object's rectangle has changed.</summary>
    protected virtual void OnRectChanged()
    {
    }

    /// <summary>Called when a child object was added, removed or moved to another place among its siblings.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    private void Guard(Action<Component> hook, string name)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{this} failed in {name}");
        }
    }
}
