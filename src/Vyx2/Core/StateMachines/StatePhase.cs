/*
 * Decides which handler of the current state StateMachineControllerBase.DoUpdate calls.
 */
namespace Vyx2.Core;

public enum StatePhase
{
    TransitionIn = 0,
    Update = 1,
    TransitionOut = 2,
}
