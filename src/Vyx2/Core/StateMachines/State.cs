namespace Vyx2.Core;

/// <summary>A state that knows its machine, and so can lead to the next one.</summary>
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
