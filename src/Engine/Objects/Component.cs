using System.Collections;

namespace Engine;

/// <summary>A piece of behaviour or looks on a scene object.</summary>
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
    private int fixedSlot = -1;

    protected Component() => hooks = ComponentHookTable.Of(GetType());

    /// <summary>Told once, when the component is destroyed or, being a screen, closes. Calls at once if it is destroyed already.</summary>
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

    /// <summary>The transform of an object that is a rectangle.</summary>
    public RectTransform RectTransform => (RectTransform)SceneObject.Transform;

    public override string Name
    {
        get => sceneObject?.Name ?? "";
        set => SceneObject.Name = value;
    }

    /// <summary>The component's own switch. Off, it gets no calls per frame; subscriptions and routines go on.</summary>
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

    /// <summary>Cancelled when the object is destroyed.</summary>
    public CancellationToken Lifetime => SceneObject.Lifetime;

    internal ComponentHooks Hooks => hooks;

    /// <summary>Whether the component has lived; before that it hears of nothing.</summary>
    internal bool IsCreated => isCreated;

    /// <summary>Runs a routine until it ends or its object is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerator steps) => SceneObject.StartRoutine(steps);

    internal ref int SlotOf(ComponentHooks hook)
    {
        switch (hook)
        {
            case ComponentHooks.Frame:
                return ref frameSlot;
            case ComponentHooks.Animation:
                return ref animationSlot;
            case ComponentHooks.LateFrame:
                return ref lateSlot;
            default:
                return ref fixedSlot;
        }
    }

    internal void Attach(SceneObject owner)
    {
        sceneObject = owner;
        OnAttached();
    }

    /// <summary>Brings created and enabled state in line with the object's activity and the component's switch.</summary>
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
            if (hooks.HasFlag(ComponentHooks.FixedStep))
                loop.FixedHooks.Add(this);
            if (!isStarted && hooks.HasFlag(ComponentHooks.Started))
                loop.QueueStart(this);
            Guard(static component => component.OnEnabled(), nameof(OnEnabled));
        }
        else
        {
            loop.FrameHooks.Remove(this);
            loop.AnimationHooks.Remove(this);
            loop.LateHooks.Remove(this);
            loop.FixedHooks.Remove(this);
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
                case ComponentHooks.FixedStep:
                    OnFixedStep();
                    break;
                case ComponentHooks.RectChanged:
                    OnRectChanged();
                    break;
                case ComponentHooks.ParentChanged:
                    OnParentChanged();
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

    /// <summary>Called when the component gets its object, active or not; for parts of the engine.</summary>
    protected internal virtual void OnAttached()
    {
    }

    /// <summary>Called once, inside the call that makes an active component, or when its object first becomes active.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Called once, after the creating call has returned and before the first call of a frame.</summary>
    protected virtual void OnStarted()
    {
    }

    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnFrame()
    {
    }

    /// <summary>Called each frame when tweens have moved; for what plays animations.</summary>
    protected virtual void OnAnimation()
    {
    }

    protected virtual void OnLateFrame()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Called at destruction, for a component whose object was ever active.</summary>
    protected virtual void OnRemoved()
    {
    }

    /// <summary>Called before layout when the size of the object's rectangle has changed.</summary>
    protected virtual void OnRectChanged()
    {
    }

    protected virtual void OnParentChanged()
    {
    }

    /// <summary>Called when a child was added, removed or moved.</summary>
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
