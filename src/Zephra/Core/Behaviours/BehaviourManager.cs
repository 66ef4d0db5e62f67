namespace Zephra.Core;

/// <summary>Calls all framework behaviours once per frame. The start scene creates it first, before anything that needs it.</summary>
public sealed class BehaviourManager : Component
{
    private static readonly StaticState<BehaviourManager?> Current = new(() => null);

    private readonly HashSet<ZephraBehaviour> registeredBehaviours = [];
    private ZephraBehaviour[] snapshot = [];
    private bool hasListChanged;

    public static BehaviourManager? Instance => Current.Value;

    public void RegisterBehaviour(ZephraBehaviour? behaviour)
    {
        if (behaviour.IsAlive() && registeredBehaviours.Add(behaviour))
            hasListChanged = true;
    }

    public void DeregisterBehaviour(ZephraBehaviour behaviour)
    {
        if (registeredBehaviours.Remove(behaviour))
            hasListChanged = true;
    }

    protected override void OnCreated()
    {
        Current.Value = this;

        // Runs after the late frame of all components. Otherwise, whatever follows a camera would lag a frame behind it.
        App.Loop.Add(FramePhase.Late, CallLate);
    }

    protected override void OnFrame() => CallAll(static behaviour => behaviour.OnUpdate());

    private void CallLate()
    {
        if (this.IsAlive() && IsActiveAndEnabled)
            CallAll(static behaviour => behaviour.OnLateUpdate());
    }

    private void CallAll(Action<ZephraBehaviour> hook)
    {
        if (hasListChanged)
        {
            snapshot = [.. registeredBehaviours];
            hasListChanged = false;
        }

        foreach (var behaviour in snapshot)
        {
            if (!behaviour.IsAlive() || !behaviour.IsActiveAndEnabled)
                continue;

            try
            {
                hook(behaviour);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{behaviour} failed in its frame");
            }
        }
    }
}
