using Engine;
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class PropPlays : IDisposable
{
    private const int Fountain = 10;
    private const int RulesBoard = 110;
    private const int Statue = 120;
    private const int Seat = 131;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    private static RoomViewer Room => CurrentMultiplayerChatRoom.Value!.CurrenctRoomViewer;

    [Fact]
    public void A_seat_holds_one_player_until_she_gets_up()
    {
        var anna = town.Registered("Anna");
        anna.ClicksProp(Seat).SeesPlaying(anna, "sit");

        var benny = town.Registered("Benny").SeesPlaying(anna, "sit");
        var place = benny.Place;
        benny.ClicksProp(Seat).Waits(1).SeesStanding(anna, anna.Place.X, anna.Place.Z).Picture("props-bench");
        Assert.Equal(place, benny.Place);

        anna.WalksTo(-2.5f, 6);
        benny.Finds(() => Room.GetRoomObjectById(Seat)!.IsUsable).ClicksProp(Seat);
        anna.SeesPlaying(benny, "sit");
    }

    [Fact]
    public void The_fountain_splashes_the_statue_talks_and_the_board_shows_the_rules()
    {
        var anna = town.Registered("Anna");

        anna.ClicksProp(Fountain).Finds(() => Room.GetRoomObjectById(Fountain)!.Get<Engine.Animation.Animator>()!.GetState().IsName("splash")).Waits(0.3).Picture("props-fountain");
        anna.Finds(() => Room.GetRoomObjectById(Fountain)!.CurrentUsers == 0);
        anna.ClicksProp(Statue).Sees("behind the ear").Waits(0.4).Picture("props-statue");
        anna.ClicksProp(RulesBoard).Sees("password").Waits(0.5).Picture("props-rules");
        anna.Clicks("Close Button").DoesNotSee("password");
    }
}
