namespace Plays.Rewards;

public sealed class CalendarPlays : IDisposable
{
    private readonly Town town = new(greetsPlayers: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_guest_is_led_from_the_calendar_to_her_welcome_and_buys_her_way_to_the_first_item()
    {
        GoToMarch(1);
        var anna = town.Newcomer("Anna").SignsUp().StandsIn();

        anna.Clicks("Rewards").Sees("Daily bonus").Clicks("Calendar").Sees("March rewards").Sees("Claim").Waits(1.5).Shows("calendar");
        anna.Clicks("Claim").Sees("your calendar rewards").Sees("250 coins").Shows("calendar-guest").Registers();
        anna.Sees("250").Clicks("Claim").Sees("Just in case").Owns(750, fame: 0).Clicks("Later").DoesNotSee("Just in case");

        anna.SeesFlying("Flying coin", () => anna.DoubleClicks("Claim")).Owns(800, fame: 0).Sees("Skip days");
        anna.Clicks("Info").Sees("need not be in a row").Shows("calendar-rules").Clicks("Got it!").Sees("Skip days");

        anna.Clicks("3 days").Sees("Days to go: 2").Shows("calendar-goal");
    }

    /// <summary>To the noon of that day of a year to come.</summary>
    private void GoToMarch(int day) => town.Backend.AdvanceClock(new DateTimeOffset(town.Backend.Now.Year + 1, 3, day, 12, 0, 0, TimeSpan.Zero) - town.Backend.Now);
}
