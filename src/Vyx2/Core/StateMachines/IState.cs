namespace Vyx2.Core;

/// <summary>One of the states of a <see cref="StateMachine"/>.</summary>
public interface IState : IDisposable
{
    void Enter();

    void Exit();

    void Update();
}
