/*
 * Plays what happens when a room's door refuses a player, fails, or is overtaken by another
 * choice. Each play sets how late or how badly the town's backend answers, sends players through
 * props or the map, and then looks at the screen and at the room's own state. The backend's delay
 * stays in force until it is set again, so its place among the clicks decides which request is
 * slow.
 */
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class DoorPlays : IDisposable
{
    private const int ToClub = 30;
    private const int ToBeach = 40;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    private static ChatRoomController Room => CurrentMultiplayerChatRoom.Value!;

    [Fact]
    public void The_club_turns_away_all_but_members_however_often_they_knock()
    {
        var anna = town.Anybody("Anna");

        // Who has opened something else meanwhile is not told.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(3));
        // The answer takes three seconds and she waits four, so the refusal would have come while
        // the map still covers the room.
        anna.ClicksProp(ToClub).Clicks("World Map").Sees("Forest").Waits(4).DoesNotSee("This room is only open to VIPs").Clicks("CloseButton").DoesNotSee("Forest");
        town.Backend.AnswerAfter(TimeSpan.Zero);

        // The second knock shows that the first refusal left nothing behind which blocks the door
        // or its message.
        for (var knock = 0; knock < 2; knock++)
        {
            anna.ClicksProp(ToClub).Sees("This room is only open to VIPs").Waits(0.5).Picture("door-members");
            anna.Clicks("Back").DoesNotSee("This room is only open to VIPs").Waits(0.3).WalksTo(-2, 6);
        }
    }

    [Fact]
    public void A_door_that_leads_nowhere_gives_the_avatar_back()
    {
        var (anna, benny) = (town.Anybody("Anna").ExpectsErrors("ordered"), town.Registered("Benny"));

        town.Backend.FailOnce("reservations", 404);
        // Four seconds keep the request open long enough for the next line to catch the room while
        // it takes no clicks. The 404 then has to give them back.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(4));
        anna.ClicksProp(ToBeach).Finds(() => !Room.CurrenctRoomViewer.InteractionEnabled).Finds(() => Room.CurrenctRoomViewer.InteractionEnabled);
        town.Backend.AnswerAfter(TimeSpan.Zero);

        benny.SeesStanding(anna, 4.75f, 8.5f).SeesPlaying(anna, "idle");
        anna.Sees("Anna").WalksTo(3, 7.5f);
        // The failed trip must not stay behind as the last request, which still has to name the
        // plaza.
        Assert.Equal("basic_plaza", anna.Ask(() => LastChatRoomRequest.Value!.ResourceName));
    }

    [Fact]
    public void Who_takes_a_door_after_all_hears_no_more_of_the_room_that_she_chose_on_the_map()
    {
        // Beside the door, so that she clicks it before the map's answer comes.
        var anna = town.Anybody("Anna").WalksTo(3, 7.5f).Clicks("World Map").Sees("Forest");

        // Set only once the map is open, so that the choice of a room is slow and not the map
        // itself.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(3));
        anna.Clicks("Forest").Clicks("CloseButton").ClicksProp(ToBeach);

        anna.StandsIn("basic_beach").DoesNotSee("OK");
    }
}
