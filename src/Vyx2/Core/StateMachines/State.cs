namespace Vyx2.Core;

/// <summary>A state that knows its state machine, so that it can switch to another state.</summary>
public abstract class State(StateMachine stateMachine) : IState
{
    protected StateMachine StateMachine => stateMachine;

    public virtual void Enter()
    {
    }

    public virtual void Exit()
    {
    }

    public virtual void Update()
    {
    }

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
