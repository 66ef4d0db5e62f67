using Engine;
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class DoorPlays : IDisposable
{
    private const int ToClub = 30;
    private const int ToBeach = 40;
    private const int ToForest = 50;
    private const int ToPlaza = 30;
    private const int AppleTree = 10;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    private static ChatRoomController Room => CurrentMultiplayerChatRoom.Value!;

    private static RoomProp? Apple => Room.CurrenctRoomViewer.GetAllProps().Find(prop => prop.Local);

    [Fact]
    public void An_apple_lies_in_the_forest_until_it_is_eaten_and_a_door_leads_back_to_itself()
    {
        var anna = town.Registered("Anna");

        anna.ClicksProp(ToForest).Finds(() => !Room.CurrenctRoomViewer.InteractionEnabled).Waits(0.25).Picture("door-fading");
        anna.StandsIn("basic_forest").SeesStanding(anna, -8.5f, -1, within: 1).Waits(1);
        anna.ClicksProp(AppleTree).Finds(() => Apple != null).Waits(1).Picture("door-apple");

        anna.ClicksProp(ToPlaza).StandsIn().SeesStanding(anna, -8.5f, -4.75f, within: 1).Waits(1);
        anna.ClicksProp(ToForest).StandsIn("basic_forest").Finds(() => Apple != null).Waits(1);
        anna.ClicksProp(anna.Ask(() => Apple!.Id)).Finds(() => Apple == null);
    }

    [Fact]
    public void A_player_swims_in_the_sea_and_walks_on_the_sand()
    {
        var anna = town.Registered("Anna").ClicksProp(ToBeach).StandsIn("basic_beach").Waits(1).WalksTo(-6, 4).WalksTo(-3.5f, 0.5f);

        anna.WalksTo(-3, -2).WalksTo(-2.5f, -4.75f).Finds(() => Room.GetControlledRoomAvatar()!.CurrentActivity == "swim_new").Waits(0.5).Picture("door-swimming");
        anna.WalksTo(-3, -2).Finds(() => Room.GetControlledRoomAvatar()!.CurrentActivity == null);
    }

    [Fact]
    public void The_club_turns_away_all_but_members_however_often_they_knock()
    {
        var anna = town.Registered("Anna");

        for (var knock = 0; knock < 2; knock++)
        {
            anna.ClicksProp(ToClub).Sees("This room is for VIPs").Waits(0.5).Picture("door-members");
            anna.Presses(Engine.Input.Key.Escape).DoesNotSee("This room is for VIPs").Waits(0.3).WalksTo(-2, 6 + knock);
        }
    }

    [Fact]
    public void A_door_that_leads_nowhere_gives_the_avatar_back()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));

        town.Backend.FailOnce("reservations", 404);
        anna.ClicksProp(ToBeach).Finds(() => !Room.CurrenctRoomViewer.InteractionEnabled).Finds(() => Room.CurrenctRoomViewer.InteractionEnabled);

        benny.SeesStanding(anna, 4.75f, 8.5f).SeesPlaying(anna, "idle");
        anna.Sees("Anna").WalksTo(3, 7.5f);
        Assert.Equal("basic_plaza", anna.Ask(() => LastChatRoomRequest.Value!.ResourceName));
    }
}
