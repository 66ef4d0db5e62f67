namespace Vyx2.Core;

/// <summary>
/// Switches between states, which are identified by their classes. For states that need time to begin and end, use <see
/// cref="StateMachineControllerBase"/>.
/// </summary>
public sealed class StateMachine : IDisposable
{
    private Dictionary<Type, IState> states = [];
    private IState? currentState;

    public void Initialize(IState[] states) => this.states = states.ToDictionary(state => state.GetType());

    public void Update() => currentState?.Update();

    /// <summary>
    /// Leaves the current state and then enters the new one. If the machine does not have the new state, it throws and stays in the current one.
    /// </summary>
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
