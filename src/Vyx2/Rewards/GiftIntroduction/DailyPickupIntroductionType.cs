/*
 * Selects the introduction page by day and by what the player picked up.
 */
namespace Vyx2.Rewards;

public enum DailyPickupIntroductionType
{
    DayOnePickedFirstTime = 0,
    DayOneDidNotPickForLongTime = 1,
    DayOnePickedAll = 2,
    FollowingDaysDidNotPickForLongTime = 3,
    FollowingDaysPickedAll = 4,
}
