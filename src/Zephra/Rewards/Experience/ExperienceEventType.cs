/*
 * Separates UPDATE, which asks for a load, from the types that report a change.
 */
namespace Zephra.Rewards;

public enum ExperienceEventType
{
    UPDATE = 0,
    EARNED_XP = 1,
    LEVELED_UP = 2,
    UPDATED = 3,
}
