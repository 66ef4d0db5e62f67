namespace Vyx2.Core;

/// <summary>Switches between states, identified by their classes. See <see cref="StateMachineControllerBase"/> for slow transitions.</summary>
public sealed class StateMachine : IDisposable
{
    private Dictionary<Type, IState> states = [];
    private IState? currentState;

    public void Initialize(IState[] states) => this.states = states.ToDictionary(state => state.GetType());

    public void Update() => currentState?.Update();

    /// <summary>Leaves the current state and enters the new one. If the machine does not have it, it throws and keeps the current state.</summary>
    public void EnterState<T>()
        where T : IState
    {
        var next = states[typeof(T)];
        currentState?.Exit();
        currentState = next;
        next.Enter();
    }

    public void Dispose()
    {
        currentState?.Exit();
        currentState = null;
        foreach (var state in states.Values)
            state.Dispose();
    }
}
