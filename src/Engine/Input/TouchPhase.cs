/*
 * Orders the phases of a touch so that values below Ended mean contact.
 */
namespace Engine.Input;

public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,
    Cancelled = 4,
}
