/*
 * Seals the component's lifecycle methods and offers hooks in their place, so that no subclass can
 * skip the registration for frame calls. Registration comes before OnStart, and deregistration
 * before OnDestroyed.
 */
namespace Zephra.Core;

/// <summary>A component whose frame methods are called by the <see cref="BehaviourManager"/>.</summary>
public abstract class ZephraBehaviour : Component
{
    private BehaviourManager? behaviourManager;

    protected virtual void OnAwake()
    {
    }

    protected virtual void OnStart()
    {
    }

    protected internal virtual void OnUpdate()
    {
    }

    protected internal virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    protected sealed override void OnCreated() => OnAwake();

    protected sealed override void OnStarted()
    {
        // Without a manager at this moment, OnStart still runs but no frame calls follow.
        behaviourManager = BehaviourManager.Instance.OrNull();
        behaviourManager?.RegisterBehaviour(this);
        OnStart();
    }

    protected sealed override void OnRemoved()
    {
        behaviourManager.OrNull()?.DeregisterBehaviour(this);
        OnDestroyed();
    }
}
