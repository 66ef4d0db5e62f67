/*
 * Runs one body state at a time, calling the handler of its current phase in each update.
 * SetNewState begins a state at once if none is running; otherwise it stores it as the running
 * state's NextState and moves that one to TransitionOut. The running state must then call
 * StateEnded, which leads to OnCurrentStateEnded, where the stored state begins or the avatar
 * falls back to idle.
 */
namespace Vyx2.Avatars;

/// <summary>Controls what an avatar's body does. The current state is not interrupted by a new one, but is asked to end first.</summary>
public class AvatarStateMachineController : ZephraBehaviour
{
    private StateBase? currentState;

    public event Action<StateBase>? OnStateChanged;

    [NotAuthored]
    public int AvatarId { get; set; }

    public AvatarController AvatarController { get; set; } = null!;

    public StateBase? GetCurrentState() => currentState;

    /// <summary>Begins the state when the current one has ended. A state that is still waiting is replaced.</summary>
    public void SetNewState(StateBase state, Action<StateBase>? finishedCallback = null)
    {
        (state.StateMachineController, state.FinishedCallback) = (this, finishedCallback);
        if (currentState is null)
            Begin(state);
        else
            (currentState.NextState, currentState.CurrentPhase) = (state, StatePhase.TransitionOut);
    }

    public void EndCurrentState()
    {
        if (currentState is null)
            ApplyIdleState();
        else
            currentState.CurrentPhase = StatePhase.TransitionOut;
    }

    public virtual void ApplyIdleState() => SetNewState(new StateIdle());

    internal void OnCurrentStateEnded()
    {
        if (currentState is not { } ended)
            return;

        // Runs while the ended state is still current, so a state that the callback passes to
        // SetNewState becomes NextState and is picked up below.
        ended.FinishedCallback?.Invoke(ended);
        // Must be cleared before SetNewState, which would otherwise queue the next state behind
        // the ended one.
        currentState = null;
        if (ended.NextState is { } next)
            SetNewState(next, next.FinishedCallback);
        else
            IdleUnlessSomethingComes().Detach("An avatar could not come to rest");
    }

    protected override void OnUpdate()
    {
        if (currentState?.CurrentPhase == StatePhase.TransitionIn)
            currentState.OnTransitionIn();
        // The phase is read anew at each check, so a state can pass through several phases in one
        // frame.
        if (currentState?.CurrentPhase == StatePhase.Update)
            currentState.OnUpdate();
        if (currentState?.CurrentPhase == StatePhase.TransitionOut)
            currentState.OnTransitionOut();
    }

    protected override void OnDestroyed() => (OnStateChanged, currentState) = (null, null);

    private void Begin(StateBase state)
    {
        currentState = state;
        state.CurrentPhase = StatePhase.TransitionIn;
        OnStateChanged?.Invoke(state);
        EventBus.Instance.Publish(new AvatarChangedEmoteEvent(AvatarId, (state as StateEmote)?.EmoteName ?? "", ended: state is not StateEmote));
    }

    private async Task IdleUnlessSomethingComes()
    {
        // Leaves the rest of the frame for another state to begin, in which case idle is skipped.
        await App.Loop.EndOfFrame(Lifetime);
        if (currentState is null)
            ApplyIdleState();
    }
}
