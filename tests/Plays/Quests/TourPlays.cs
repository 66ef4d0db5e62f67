using Engine.Input;

namespace Plays.Quests;

public sealed class TourPlays : IDisposable
{
    private readonly Town town = new(greetsPlayers: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_host_greets_a_newcomer_and_shows_her_how_to_get_about()
    {
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");

        anna.Clicks("Talk to PlimDorro").Clicks("Hello, PlimDorro!").Clicks("Ready, steady, slow!").Sees("Where to first?").Clicks("Accept").Clicks("Let's go!");
        anna.Sees("Turn the wheel").PointsAt(640, 400).TurnsTheWheel(1).Sees("Click the smiley").Clicks("Animations Button").Sees("Pick a mood");

        anna.Presses(Key.Escape).Sees("Come back whenever you like").DoesNotSee("Pick a mood");

        anna.Clicks("Animations Button").Sees("Pick a mood").Clicks("tag_mood").Clicks("Happy").Sees("Click the floor").ClicksFloor(-2, -2);
        anna.Sees("Open the settings").Clicks("Settings").Sees("This page says what helps").Clicks("Stay safe").Sees("Close it here").Clicks("I understand");
        anna.Sees("100 fame and 10 coins").Clicks("A little break").Owns(860, fame: 100);
    }
}
