/*
 * Plays what two players see of each other in one room, and how a player keeps her place through a
 * restart, a feature that covers her, or a moved camera. Most checks compare one player's screen
 * with the place that the other's game reports, so walks must have ended before places are read.
 * The overlay plays reach into the running game through Overlay and ClickTheFloor, which stand in
 * for screens and clicks that the pointer could not time so closely.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Physics;
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class MeetingPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Two_players_meet_walk_talk_and_part()
    {
        var anna = town.Registered("Anna").WalksTo(-4.5f, 1);
        // The tuple is filled from left to right, so Anna's place is read before Benny arrives.
        var (annasPlace, benny) = (anna.Place, town.Registered("Benny"));
        benny.SeesStanding(anna, annasPlace.X, annasPlace.Z).Sees("Anna");

        benny.ClicksFloor(-1.5f, 4.75f).Waits(0.3).Picture("room-walking");
        benny.SeesStanding(benny, -1.5f, 4.75f).Waits(0.5);
        // Compared with where Benny's own game has him, not with the point he clicked, since both
        // screens must agree even if he stopped beside it.
        anna.SeesStanding(benny, benny.Place.X, benny.Place.Z).Sees("Benny");

        anna.Types("Hello there", into: "Say something nice").Presses(Key.Enter).Sees("Hello there");
        benny.Sees("Hello there").Waits(0.5).Picture("room-talking");

        benny.ClosesTheGame();
        anna.DoesNotSee("Benny");
    }

    [Fact]
    public void A_newcomer_appears_beside_who_still_stands_where_everybody_arrives()
    {
        var (anna, benny) = (town.Anybody("Anna"), town.Registered("Benny"));

        benny.Sees("Anna").Picture("room-newcomers");

        // Beside each other means at least half a unit apart, so that they do not overlap, and at
        // most six.
        Assert.InRange(Vector3.Distance(anna.Place, benny.Place), 0.5f, 6f);

        // Now both arrive in the same instant, so neither sees the other when the places are chosen.
        Player[] friends = [anna, benny];
        // Both go away first and open the map, so that a single click each is left for the common
        // arrival.
        foreach (var friend in friends)
            friend.Clicks("World Map").Clicks("Beach").StandsIn("basic_beach").Clicks("World Map").Sees("Plaza");
        Parallel.ForEach(friends, static friend => friend.Clicks("Plaza"));
        foreach (var friend in friends)
            friend.StandsIn();
        // Polled rather than checked once, so that a place may still be put right after both have
        // arrived.
        benny.Sees("Anna").Until(() => Vector3.Distance(anna.Place, benny.Place) >= 0.5f ? null : "stands inside Anna");
    }

    [Fact]
    public void A_player_looks_around_without_walking_and_finds_back_by_the_mark_at_the_edge_or_a_step()
    {
        var anna = town.Anybody("Anna");
        var place = anna.Place;

        // Three pulls in a row carry the view far enough from her for the mark at the edge to
        // appear.
        for (var pull = 0; pull < 3; pull++)
            anna.PointsAt(200, 250).DragsBy(700, 200);
        anna.Waits(0.5).Picture("room-panned");
        anna.Clicks("arrow").Finds(() => AvatarIsInTheMiddle());

        for (var pull = 0; pull < 3; pull++)
            anna.PointsAt(200, 250).DragsBy(300, 100);
        // This time no mark is clicked: the walk alone has to bring the view back to her.
        anna.WalksTo(-2.5f, 6).Finds(() => AvatarIsInTheMiddle());
        place = anna.Place;

        anna.PointsAt(640, 300).TurnsTheWheel(-8).Waits(0.2).Picture("room-zoomed-out");
        anna.ResizesTheWindow(900, 900).Waits(0.5).Picture("room-square");
        anna.ResizesTheWindow(540, 960).Waits(0.5).Picture("room-phone");
        // Compared exactly, for neither the wheel nor a new shape of the window may move her by
        // the least bit.
        Assert.Equal(place, anna.Place);
    }

    [Fact]
    public void A_player_who_closes_the_window_comes_back_to_the_same_place()
    {
        var anna = town.Anybody("Anna").WalksTo(-4.5f, 1);
        var place = anna.Place;

        // Allows a hundredth of a unit, so coming back merely near her place is not enough.
        anna.Restarts().StandsIn().SeesStanding(anna, place.X, place.Z, within: 0.01f);
    }

    [Fact]
    public void A_player_who_is_covered_by_a_feature_leaves_the_others_screens_and_returns_to_her_place()
    {
        var (anna, benny) = (town.Registered("Anna").WalksTo(-4.5f, 1), town.Registered("Benny"));
        var place = anna.Place;

        // The removal comes before this play has added a feature, so one without a partner is
        // tried as well.
        anna.Does(() => Overlay(overlays =>
        {
            overlays.RemoveFeature();
            overlays.AddFeature(new Wardrobe());
        }));
        benny.DoesNotSee("Anna");

        anna.Does(() => Overlay(overlays => overlays.RemoveFeature())).StandsIn().Sees("Benny").Sees("Say something nice");
        benny.SeesStanding(anna, place.X, place.Z);
        // The spinner must be gone first; then the walk shows that the room obeys her again.
        anna.Finds(() => !Spins()).WalksTo(-1.5f, 4.75f);

        anna.OpensTheWardrobe().Picture("room-wardrobe");
        benny.DoesNotSee("Anna");

        // She clicks on before the room has let her in again.
        anna.Clicks("Close Button").Does(() => ClickTheFloor(-4.5f, 1)).SeesStanding(anna, -4.5f, 1).Finds(() => !Spins()).Sees("Benny").Picture("room-back-from-wardrobe");
        benny.SeesStanding(anna, -4.5f, 1);
    }

    /// <summary>
    /// True while a screen with the small spinner exists, which the plays take as a sign that the
    /// room is not ready yet.
    /// </summary>
    private static bool Spins() => App.Scenes.FindAll<Zephra.UI.UILoadable>().Any(screen => screen.ResourceId == "small_spinner");

    /// <summary>
    /// Hands the room a hit on the floor directly, with only its point filled in. No pointer is
    /// involved, so the click counts even while a screen still lies over the floor.
    /// </summary>
    private static Task ClickTheFloor(float x, float z)
    {
        CurrentMultiplayerChatRoom.Value!.ClickedOnFloor(default(RayHit) with { Point = new Vector3(x, 0, z) });
        return Task.CompletedTask;
    }

    private static Task Overlay(Action<ChatRoomOverlayController> change)
    {
        change(App.Scenes.Find<ChatRoomOverlayController>()!);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Measures from a point one unit above her position, in shares of the window from 0 to 1. At
    /// (0.53, 0.52) she is about 0.036 from the middle and passes; at (0.54, 0.54) it is about
    /// 0.057 and she does not.
    /// </summary>
    private static bool AvatarIsInTheMiddle() => Vector2.Distance(
        App.Stage.MainCamera!.WorldToViewport(CurrentMultiplayerChatRoom.Value!.GetControlledRoomAvatar()!.Position + Vector3.UnitY).AsVector2(), new Vector2(0.5f)) < 0.05f;

    private sealed class Wardrobe : IChatroomOverlayFeature
    {
        public bool RequiresCameraClearing => false;

        public bool RequresUISwitch => true;

        /// <summary>
        /// This makes the feature take her out of the room, so that Benny loses sight of her and
        /// she has to be let in again.
        /// </summary>
        public bool CausesDisconnect => true;
    }
}
