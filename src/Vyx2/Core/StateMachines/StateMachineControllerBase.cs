namespace Vyx2.Core;

/// <summary>Runs one state at a time. Its owner calls <see cref="DoUpdate"/> once a frame.</summary>
public class StateMachineControllerBase : ZephraBehaviour
{
    private StateBase? currentState;

    /// <summary>Begins the state at once, or when the present one has gone out. Of several that wait the last one counts.</summary>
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

    /// <summary>Goes on to the state that waits; called by the one that has ended.</summary>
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

    /// <summary>Called when the machine has run empty.</summary>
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
