/*
 * Names the steps of a gesture; a tap skips from Idle to Ended.
 */
namespace Engine.Input;

public enum GestureState
{
    Idle,
    Began,
    Executing,
    Ended,
}
