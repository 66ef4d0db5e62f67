/*
 * Tells day from night, with None as the default value.
 */
namespace Vyx2.Rooms;

public enum DayNightState
{
    None = 0,
    Day = 1,
    Night = 2,
}
