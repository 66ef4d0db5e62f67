/*
 * Names the phases of a state, numbered from entering to leaving.
 */
namespace Vyx2.Utilities;

public enum StatePhase
{
    TransitionIn = 0,
    Update = 1,
    TransitionOut = 2,
}
