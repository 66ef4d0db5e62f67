/*
 * Plays the forest's props by clicks on the floor: an apple shaken from a tree, trunks that lead
 * to each other, and a mushroom that goes and returns. What happened is read from the room's props
 * or from where the player comes to stand.
 */
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class ForestPlays : IDisposable
{
    private const int Mushroom = 120;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void In_the_forest_an_apple_waits_for_the_player_who_shook_it_down()
    {
        var anna = town.Anybody("Anna").TakesTheDoorTo("basic_forest", -9.75f, -4.75f);
        anna.ClicksFloor(-3, 3.5f).Finds(() => Apples() == 1).Waits(0.3).Picture("forest-apple");

        // Who comes back stands before the door, perhaps in the way of his own click.
        anna.ClicksFloor(-9.75f, -1).StandsIn().WalksTo(4, -1);
        // The apple still lies there after she has left the room and come back, so it does not
        // hang on a single visit.
        anna.TakesTheDoorTo("basic_forest", -9.75f, -4.75f).SeesStanding(anna, -8.5f, -1, within: 0.7f).Finds(() => Apples() == 1);

        anna.ClicksFloor(-1.25f, 4).Finds(() => Apples() == 0);
    }

    [Fact]
    public void In_the_forest_the_trunks_lead_to_each_other_and_the_mushroom_comes_back()
    {
        var anna = town.Anybody("Anna").TakesTheDoorTo("basic_forest", -9.75f, -4.75f);
        anna.ClicksFloor(-7, 3.5f).SeesStanding(anna, -6.75f, 2.5f).Waits(0.6).Picture("forest-owl");
        // She comes out at the other trunk, far from the point clicked; the last click of this
        // play leads her back.
        anna.ClicksFloor(-9, -7).SeesStanding(anna, -0.75f, 7.5f, within: 0.5f).Waits(1.5);
        anna.ClicksFloor(2, 5.5f).SeesStanding(anna, 1.75f, 4.75f).Waits(0.4).Picture("forest-fox");

        // First gone, then there again: the order proves that it vanished and was not merely there
        // all along.
        anna.ClicksFloor(5.5f, 1.5f).Finds(() => !Outing.IsThere(Mushroom)).Finds(() => Outing.IsThere(Mushroom)).Waits(1).Picture("forest-mushroom");
        anna.ClicksFloor(-0.75f, 9).SeesStanding(anna, -7.5f, -7, within: 0.5f);
    }

    private static int Apples() => RoomViewer.Instance!.GetAllProps().Count(prop => prop.Model?.AssetName == "fallen_apple");
}
