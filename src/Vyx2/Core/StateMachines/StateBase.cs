namespace Vyx2.Core;

/// <summary>
/// A state that comes in, runs and goes out. It is asked once a step in each phase and moves itself on by calling the
/// base method, so that coming and going may take as long as an animation does.
/// </summary>
public abstract class StateBase
{
    /// <summary>Follows when this state has ended.</summary>
    public StateBase? NextState { get; set; }

    public StatePhase CurrentPhase { get; set; }

    public StateMachineControllerBase? StateMachineController { get; set; }

    /// <summary>Called with the state when it ends.</summary>
    public Action<StateBase>? FinishedCallback { get; set; }

    public virtual void OnTransitionIn() => CurrentPhase = StatePhase.Update;

    public virtual void OnUpdate()
    {
    }

    public virtual void OnTransitionOut() => StateEnded();

    protected virtual void StateEnded()
    {
        var controller = StateMachineController;
        controller?.OnCurrentStateEnded();

        // A state may be followed by itself.
        if (controller?.GetCurrentState() != this)
            CleanUp();
    }

    protected void CleanUp()
    {
        StateMachineController = null;
        FinishedCallback = null;
        NextState = null;
    }
}
