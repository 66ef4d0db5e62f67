/*
 * Plays what the plaza's props do to players: where they sit or stand, what they see and hear, and
 * whether others see the same. A test moves a player by clicks or by StepTo, waits with Finds and
 * the Sees steps until the programs have caught up, and then compares places. Room and the helpers
 * read the state of the program in which they run, so a check made through Anna tells nothing of
 * Benny's screen. Each test has its own town.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class PropPlays : IDisposable
{
    private const int Fountain = 10;
    private const int RulesBoard = 110;
    private const int Statue = 120;
    private const int Seat = 131;
    private const int SeatBeside = 132;
    private const int Parasol = 190;
    /// <summary>
    /// Values of z for StepTo, at x = 2: at Near the greeting comes, at Far it goes away.
    /// </summary>
    private const float Near = -1.75f;
    private const float Far = 1f;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    private static RoomViewer Room => CurrentMultiplayerChatRoom.Value!.CurrenctRoomViewer;

    [Fact]
    public void Who_sat_when_her_line_broke_sits_there_again()
    {
        var anna = town.Anybody("Anna");
        anna.ClicksProp(Seat).SeesPlaying(anna, "sit");
        // Read before the line breaks, as the place to which she must come back.
        var seat = anna.Place;

        anna.LosesTheLine().SeesPlaying(anna, "sit").SeesStanding(anna, seat.X, seat.Z);
    }

    [Fact]
    public void A_seat_holds_one_player_until_she_gets_up_and_the_next_one_sits_beside_her()
    {
        var anna = town.Anybody("Anna");
        anna.ClicksProp(Seat).SeesPlaying(anna, "sit");

        var benny = town.Registered("Benny").MakesALook("Sunday coat").SeesPlaying(anna, "sit");
        // He clicks the very seat that Anna holds and is led to the one beside it; she must not
        // move for him.
        benny.ClicksProp(Seat).SeesPlaying(benny, "sit").SeesStanding(anna, anna.Place.X, anna.Place.Z).Picture("props-bench");
        // Less than 0.7 would mean that they share a seat, more than 1.5 that he does not sit next
        // to her.
        Assert.InRange(Vector3.Distance(anna.Place, benny.Place), 0.7f, 1.5f);

        // Whoever looks at something else for a moment has his seat again.
        var beside = benny.Place;
        benny.OpensTheWardrobe().Clicks("Close Button").SeesPlaying(benny, "sit").SeesStanding(benny, beside.X, beside.Z);
        var look = town.Backend.CreationsOf(benny.ProfileId)[^1].Id;
        benny.Does(() =>
        {
            FeatureManager.Instance.OpenFeature(FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = look });
            return Task.CompletedTask;
        }).Sees("Sunday coat").Presses(Key.Escape).SeesPlaying(benny, "sit").SeesStanding(benny, beside.X, beside.Z);
        benny.BeginsAPage().Clicks("Back").StandsIn().Clicks("Close").SeesPlaying(benny, "sit").SeesStanding(benny, beside.X, beside.Z);
        anna.SeesPlaying(benny, "sit").SeesStanding(benny, beside.X, beside.Z).Picture("props-bench-again");

        var seat = anna.Place;
        anna.WalksTo(-2.5f, 6);
        // Anna's walk frees the seat, but his program hears of it later; a click before that could
        // seat him beside it again.
        benny.Finds(() => Room.GetRoomObjectById(Seat)!.IsUsable).ClicksProp(Seat).SeesStanding(benny, seat.X, seat.Z);
        anna.SeesStanding(benny, seat.X, seat.Z).SeesPlaying(benny, "sit");

        var bennyId = benny.ProfileId;
        benny.Does(() =>
        {
            CurrentMultiplayerChatRoom.Value!.TriggerEmote("dance", looped: true);
            return Task.CompletedTask;
        });
        anna.SeesPlaying(benny, "dance").Finds(() => StandsOnTheFloor(bennyId) && Room.GetRoomObjectById(Seat)!.IsUsable).Picture("props-bench-dance");
        benny.Finds(() => StandsOnTheFloor(bennyId));
    }

    [Fact]
    public void Two_who_click_the_same_seat_in_the_same_moment_sit_beside_each_other()
    {
        var (anna, benny) = (town.Anybody("Anna").WalksTo(-5, 4.4f), town.Registered("Benny").WalksTo(-4.3f, 4.75f));

        // Both games stand still until the moment, so that neither can hear of the other click before its own.
        var moment = Environment.TickCount64 + 500;
        // Ask holds its caller until the answer is there. Asked in turn, the second player would
        // click after the first one's answer, so both are asked at once: with the moment set at
        // tick 10000, both click at 10500.
        Parallel.ForEach([anna, benny], player => player.Ask(() => ClickAt(moment)));

        foreach (var player in (Player[])[anna, benny])
            player.SeesPlaying(anna, "sit").SeesPlaying(benny, "sit").Waits(1).DoesNotSee("in the way");
        Assert.InRange(Vector3.Distance(anna.Place, benny.Place), 0.7f, 1.5f);
        anna.SeesStanding(benny, benny.Place.X, benny.Place.Z);
        benny.SeesStanding(anna, anna.Place.X, anna.Place.Z);

        static bool ClickAt(long moment)
        {
            SpinWait.SpinUntil(() => Environment.TickCount64 >= moment);
            return Room.TryInteractWithRoomObject(Room.GetRoomObjectById(SeatBeside)!);
        }
    }

    [Fact]
    public void A_parasol_lets_a_player_see_herself_behind_it()
    {
        var anna = town.Anybody("Anna");

        // A plain click, held to 0.1, because WalksTo may choose a free place nearby and is
        // content with 0.5.
        anna.ClicksFloor(-0.25f, -4.5f).SeesStanding(anna, -0.25f, -4.5f).Waits(0.5).Finds(() => Picture(Parasol).IsSeenThrough).Picture("props-behind-parasol");
        anna.WalksTo(2.5f, 0).Finds(() => !Picture(Parasol).IsSeenThrough);

        static PropPicture Picture(int prop) => Room.GetRoomObjectById(prop)!.GetInChildren<PropPicture>()!;
    }

    [Fact]
    public void Friends_at_the_same_prop_stand_beside_each_other_on_both_screens()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));

        // One user and then none means that her use of the fountain has begun and ended. Waiting
        // for none alone would succeed before it began.
        anna.ClicksProp(Fountain).Finds(() => Room.GetRoomObjectById(Fountain)!.CurrentUsers == 1).Finds(() => Room.GetRoomObjectById(Fountain)!.CurrentUsers == 0);
        benny.SeesStanding(anna, anna.Place.X, anna.Place.Z).Finds(() => Room.GetRoomObjectById(Fountain)!.CurrentUsers == 0);
        benny.ClicksProp(Fountain).Finds(() => Room.GetRoomObjectById(Fountain)!.CurrentUsers == 1).Finds(() => Room.GetRoomObjectById(Fountain)!.CurrentUsers == 0).Picture("props-fountain-two");

        Assert.InRange(Vector3.Distance(anna.Place, benny.Place), 0.7f, 2f);
        anna.SeesStanding(benny, benny.Place.X, benny.Place.Z);
        benny.SeesStanding(anna, anna.Place.X, anna.Place.Z);
    }

    [Fact]
    public void The_fountain_splashes_the_statue_talks_and_the_board_shows_the_rules()
    {
        var anna = town.Anybody("Anna");

        anna.ClicksProp(Fountain).Finds(() => Room.GetRoomObjectById(Fountain)!.Get<Engine.Animation.Animator>()!.GetState().IsName("splash")).Waits(0.3).Picture("props-fountain");
        anna.Finds(() => Room.GetRoomObjectById(Fountain)!.CurrentUsers == 0);
        anna.ClicksProp(Statue).Sees("behind the ear").Waits(0.4).Picture("props-statue");
        anna.ClicksProp(RulesBoard).Sees("password").Waits(0.5).Picture("props-rules");
        anna.Clicks("Close Button").DoesNotSee("password");
    }

    [Fact]
    public void The_statue_greets_who_comes_near_but_not_again_within_its_break()
    {
        var anna = town.Anybody("Anna");

        // However slow the machine, her second visit falls into the break.
        anna.Does(() => SetBreak(3600)).Does(() => StepTo(Near)).Finds(() => IsGreeted()).Picture("props-greeting");
        anna.Does(() => StepTo(Far)).Finds(() => !IsGreeted()).Does(() => StepTo(Near));
        // StepTo has given the triggers half a second, so a greeting would be there by now.
        Assert.False(anna.Ask(IsGreeted));

        // With no break the same step brings the greeting, so it was the break that held it back.
        anna.Does(() => StepTo(Far)).Does(() => SetBreak(0)).Does(() => StepTo(Near)).Finds(() => IsGreeted());
    }

    /// <summary>
    /// A floor must lie within 0.05 of the avatar, which tells standing from sitting. The avatar
    /// has to be in the room, or this throws.
    /// </summary>
    private static bool StandsOnTheFloor(string profileId) =>
        App.Navigation.TrySample(CurrentMultiplayerChatRoom.Value!.GetAvatarTransformIfExistFromProfileId(profileId)!.Position, 0.05f, out _);

    private static bool IsGreeted() => App.Scenes.Find<SpeechBubbleBehaviour>() is not null;

    private static Task SetBreak(float seconds)
    {
        App.Scenes.Find<BubbleBasedOnDistanceBehaviour>()!.BreakTime = seconds;
        return Task.CompletedTask;
    }

    /// <summary>Ends when the triggers of the room have noticed.</summary>
    private static Task StepTo(float z)
    {
        // Sets the avatar down without a walk: StepTo(Near) puts it at (2, 0, -1.75).
        Room.SetAvatarPosition(CurrentMultiplayerChatRoom.Value!.GetMyAvatarId(), new Vector3(2, 0, z));
        return App.Loop.Seconds(0.5);
    }
}
