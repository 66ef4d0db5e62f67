namespace Vyx2.Core;

/// <summary>Runs one state at a time. The code that owns it must call <see cref="DoUpdate"/> in each frame.</summary>
public class StateMachineControllerBase : ZephraBehaviour
{
    private StateBase? currentState;

    /// <summary>Starts a state now, or as soon as the current one has ended. If several states wait, only the last one is started.</summary>
    public void SetNewState(StateBase state, Action<StateBase>? finishedCallback = null)
    {
        state.StateMachineController = this;
        state.FinishedCallback = finishedCallback;
        if (currentState is null)
        {
            StartState(state);
            return;
        }

        currentState.NextState = state;
        currentState.CurrentPhase = StatePhase.TransitionOut;
    }

    public void DoUpdate()
    {
        switch (currentState?.CurrentPhase)
        {
            case StatePhase.TransitionIn:
                currentState.OnTransitionIn();
                break;
            case StatePhase.Update:
                currentState.OnUpdate();
                break;
            case StatePhase.TransitionOut:
                currentState.OnTransitionOut();
                break;
        }
    }

    public void EndCurrentState()
    {
        if (currentState is null)
            ApplyDefaultState();
        else
            currentState.CurrentPhase = StatePhase.TransitionOut;
    }

    public StateBase? GetCurrentState() => currentState;

    /// <summary>The state that was set last. It may still wait for the end of the current one.</summary>
    public StateBase? GetNewestState() => currentState?.NextState ?? currentState;

    /// <summary>Starts the waiting state; called by a state when it has ended.</summary>
    public void OnCurrentStateEnded()
    {
        if (currentState is not { } ended)
            return;

        ended.FinishedCallback?.Invoke(ended);
        var next = ended.NextState;
        ended.NextState = null;
        currentState = null;
        if (next is null)
            ApplyDefaultState();
        else
            SetNewState(next, next.FinishedCallback);
    }

    /// <summary>Called when a state has ended and no other one is waiting.</summary>
    protected virtual void ApplyDefaultState()
    {
    }

    protected override void OnDestroyed() => currentState = null;

    private void StartState(StateBase state)
    {
        currentState = state;
        state.CurrentPhase = StatePhase.TransitionIn;
        DoUpdate();
    }
}
