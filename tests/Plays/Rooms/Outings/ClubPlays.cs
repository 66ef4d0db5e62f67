/*
 * Plays a member's evening in the club and the rule that its lights must not flash. Membership is
 * granted in the backend and the game restarted before the door is taken. The first play works the
 * switch by clicks, the second through the action's own handler in each frame, and both read the
 * result from the visibility of the spotlights.
 */
using Engine;
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class ClubPlays : IDisposable
{
    private const int Spotlights = 30;
    private const int LightSwitch = 140;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void In_the_club_a_member_works_the_lights_and_strikes_the_gong()
    {
        var anna = town.Registered("Anna");
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(7));
        anna.Restarts().StandsIn().TakesTheDoorTo("basic_vip_club", 0, 9.75f);

        anna.ClicksFloor(-3, 7.5f).SeesStanding(anna, -3, 5.5f, within: 0.7f).Waits(0.8).Picture("club-dancing");
        anna.ClicksFloor(1.25f, 7.75f).Finds(() => !Outing.IsThere(Spotlights)).Waits(0.5).Picture("club-dark");
        anna.ClicksFloor(1.25f, 7.75f).Finds(() => Outing.IsThere(Spotlights));
        anna.ClicksFloor(4.25f, 6.5f).SeesStanding(anna, 4, 5.25f).Waits(0.9).Picture("club-gong");
        anna.WalksTo(-3, 0).ClicksFloor(-8.75f, -1).StandsIn();
    }

    [Fact]
    public void The_lights_of_the_club_never_flash_whoever_plays_with_the_switch()
    {
        var anna = town.Registered("Anna");
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(7));
        anna.Restarts().StandsIn().TakesTheDoorTo("basic_vip_club", 0, 9.75f);

        // At least one change shows that the switch works at all. Obeying each order would give
        // about 120 at sixty frames a second.
        Assert.InRange(anna.WaitsFor(anna.Ask(CountChanges)), 1, 7);
        anna.Waits(0.5).Finds(() => Outing.IsThere(Spotlights));
    }

    /// <summary>Switches the lights off and on for two seconds, in each frame.</summary>
    private static async Task<int> CountChanges()
    {
        var (viewer, changes, end) = (CurrentMultiplayerChatRoom.Value!.CurrenctRoomViewer, 0, App.Clock.Time + 2);
        // Begins with off and goes on past the end while an "on" is still due. The last order is
        // therefore always to light them, and the play can wait for the lights afterwards.
        for (var isOn = false; App.Clock.Time < end || isOn; isOn = !isOn)
        {
            // Read before the order is given, so that a change which only shows within the next
            // frame is counted too.
            var (before, action) = (Outing.IsThere(Spotlights), new ChangePropVisibilityAction { PropId = Spotlights, Enable = isOn });
            var handler = ActionHandler.Create(action);
            handler.Init(action, LightSwitch, 0, viewer);
            handler.Start();
            await App.Loop.NextFrame();
            changes += Outing.IsThere(Spotlights) != before ? 1 : 0;
        }

        return changes;
    }
}
