/*
 * Plays one trip in a town of its own: Anna walks to a door, clicks about on the isle behind it
 * and ends in the plaza again.
 */
namespace Plays.Rooms;

public sealed class IslePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_boat_goes_to_the_isle_and_the_moon_boat_home()
    {
        var anna = town.Anybody("Anna").ZoomsOut().WalksTo(3, 2).TakesTheDoorTo("star_gulf_isle", 8.75f, 4);
        anna.Picture("isle-arrival");
        anna.ClicksFloor(-1, -2).Sees("That star fell down").Waits(0.4).Picture("isle-turtle");
        anna.ClicksFloor(-1.5f, 2).SeesStanding(anna, 0.5f, 2.75f).Waits(0.5).Picture("isle-star");
        // With no room named, StandsIn waits for the plaza.
        anna.ClicksFloor(8.75f, 2.75f).StandsIn();
    }
}
