/*
 * Checks when the host may say that he has waited since Monday.
 */
using Vyx2.Quests;

namespace Vyx2.Tests;

public sealed class HostGreetingTests
{
    /// <summary>
    /// 2026-12-28 is a Monday. The player must have been created by the end of this week's Monday,
    /// and that day must be over: on Monday itself the answer is no, and on Sunday 2027-01-03 the
    /// old week still counts.
    /// </summary>
    [Theory]
    [InlineData("2026-12-29 10:20", "2026-12-29 10:22", false)]
    [InlineData("2026-12-28 18:00", "2026-12-29 10:22", true)]
    [InlineData("2026-12-20 18:00", "2026-12-28 10:22", false)]
    [InlineData("2026-12-29 10:20", "2027-01-03 23:59", false)]
    [InlineData("2026-12-29 10:20", "2027-01-05 00:10", true)]
    public void The_host_has_waited_since_Monday_only_for_who_came_by_then(string created, string now, bool hasWaited) =>
        Assert.Equal(hasWaited, IntroQuestSpeechBubbleTextController.WasThereOnMonday(DateTime.Parse(created), DateTime.Parse(now)));
}
