namespace Plays.Quests;

public sealed class TourPlays : IDisposable
{
    private readonly Town town = new(greetsPlayers: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_host_greets_a_newcomer_and_shows_him_how_to_get_about()
    {
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");

        anna.Waits(4).Picture("tour_0");
        anna.Clicks("Talk to PlimDorro").Waits(4).Picture("tour_1");
        anna.Clicks("Hello, PlimDorro!").Waits(1).Picture("tour_2");
        anna.Clicks("Ready, steady, slow!").Waits(1).Picture("tour_3");
        anna.Clicks("Accept").Waits(1).Picture("tour_4");
        anna.Clicks("Let's go!").Waits(1).Picture("tour_5");
    }
}
