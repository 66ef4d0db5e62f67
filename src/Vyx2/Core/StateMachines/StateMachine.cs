namespace Vyx2.Core;

/// <summary>Is in one of its states at a time, which are known by their classes. For states that take time to come and go, see <see cref="StateMachineControllerBase"/>.</summary>
public sealed class StateMachine : IDisposable
{
    private Dictionary<Type, IState> states = [];
    private IState? currentState;

    public void Initialize(IState[] states) => this.states = states.ToDictionary(state => state.GetType());

    public void Update() => currentState?.Update();

    /// <summary>The present state ends before the new one begins. A state that the machine does not have throws, and changes nothing.</summary>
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
