namespace Vyx2.Core;

/// <summary>
/// A state that begins, runs and ends in three phases. In each step the method for the current phase is called; its base method starts the next
/// phase. A subclass can call that later, for example after an animation.
/// </summary>
public abstract class StateBase
{
    /// <summary>The state that follows when this one has ended.</summary>
    public StateBase? NextState { get; set; }

    public StatePhase CurrentPhase { get; set; }

    public StateMachineControllerBase? StateMachineController { get; set; }

    /// <summary>Called with this state when it has ended.</summary>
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

        // The next state may be this object again, which then must not be reset.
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
