/*
 * Checks that the title of the lock popup picks minutes, hours or days and rounds up: 60 stays in
 * minutes, 121 becomes 3 hours and 1441 becomes 2 days.
 */
using Zephra.Account;

namespace Zephra.Tests;

public sealed class SanctionPopupTests
{
    [Theory]
    [InlineData(1, "ZEP_LOCKED_1_MINUTES_TITLE")]
    [InlineData(60, "ZEP_LOCKED_60_MINUTES_TITLE")]
    [InlineData(121, "ZEP_LOCKED_3_HOURS_TITLE")]
    [InlineData(1440, "ZEP_LOCKED_1_DAYS_TITLE")]
    [InlineData(1441, "ZEP_LOCKED_2_DAYS_TITLE")]
    public void A_lock_of_an_hour_is_not_told_as_one_of_a_day(int minutes, string title) =>
        Assert.Equal(title, new LockForMinutesPopupViewModel(new PlainTexts(), EventBus.Instance).WithContext(minutes).Header);
}
