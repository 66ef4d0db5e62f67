/*
 * Marks how far an avatar state has come; the states themselves move on by setting CurrentPhase.
 */
namespace Vyx2.Avatars;

public enum StatePhase
{
    TransitionIn = 0,
    Update = 1,
    TransitionOut = 2,
}
