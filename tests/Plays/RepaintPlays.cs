/*
 * Plays a newcomer and two chatting friends through scrolling, dragging, popups and a resized
 * window, to catch pictures left out of date. Watch first puts a RepaintProof in place of the
 * player's surface, since frames painted before that go unchecked. After a bout of actions,
 * ShowsNothingStale reads the proof's counts and faults through Ask and judges them.
 */
using Engine;
using Engine.Input;
using Engine.Testing;

namespace Plays;

/// <summary>Without a graphics card only what has changed is painted anew. No screen may keep anything that is out of date.</summary>
public sealed class RepaintPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Whatever_a_player_does_the_window_shows_the_present_picture()
    {
        var mia = town.Newcomer("Mia Moon").Does(Watch);
        mia.Clicks("Girl").Sees("Dress up!").Clicks("Dice").Waits(1).Clicks("Next").Types("Mia Moon", into: "name").Waits(0.5).Clicks("That's me!").StandsIn().Waits(1);
        ShowsNothingStale(mia);

        mia.ClicksFloor(-1.5f, 4.75f).Waits(2).PointsAt(640, 300).TurnsTheWheel(-4).Waits(1).PointsAt(200, 250).DragsBy(300, 100).Waits(1);
        ShowsNothingStale(mia);

        mia.Clicks("World Map").Sees("Beach").Waits(1).Clicks("CloseButton").DoesNotSee("Where to?").Clicks("Settings").Sees("Log out").Waits(1).ResizesTheWindow(540, 960).Waits(1);
        ShowsNothingStale(mia);
    }

    [Fact]
    public void Friends_who_talk_and_a_wardrobe_full_of_clothes_leave_nothing_stale()
    {
        // Anna alone is watched; Benny talks and walks so that her picture changes without her
        // doing.
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.Does(Watch).Types("Hello there", into: "Say something nice").Presses(Key.Enter);
        benny.Sees("Hello there").Types("I come over to you", into: "Say something nice").Presses(Key.Enter).ClicksFloor(-1.5f, 4.75f);
        anna.Sees("I come over to you").Waits(3);
        ShowsNothingStale(anna);

        anna.OpensTheWardrobe().TriesOn("tag_top", "girl_top_hoodie").PointsAt("girl_top_hoodie").TurnsTheWheel(-4).Waits(1).Clicks("Colors").Waits(1);
        ShowsNothingStale(anna);
    }

    private static Task Watch()
    {
        App.Stage.Surface = new RepaintProof();
        return Task.CompletedTask;
    }

    private static void ShowsNothingStale(Player player)
    {
        // Without a RepaintProof in place, default leaves faults null, and reading its Length
        // fails the play instead of passing it.
        var (frames, partial, faults) = player.Ask(() => App.Stage.Surface is RepaintProof proof ? (proof.Frames, proof.PartialFrames, string.Join('\n', proof.Faults)) : default);
        Assert.True(faults.Length == 0, faults);
        // Frames painted whole would hide stale spots, so 20 partial frames still fail and 21
        // pass.
        Assert.True(partial > 20, $"Of {frames} frames only {partial} were painted in part.");
    }
}
