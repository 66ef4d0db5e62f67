/*
 * Takes one player through the beach by clicks on the floor: past the crab, into the water, onto
 * the wave, to the deckchair and out by the door. The order matters, for each stop starts where
 * the last one left her, and the balloon taken early on is what swimming must put away and the
 * shore give back.
 */
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Plays.Rooms;

public sealed class BeachPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void On_the_beach_a_player_talks_to_the_crab_swims_and_rides_the_wave()
    {
        var anna = town.Cast(Kind.Muted, "Anna").TakesTheDoorTo("basic_beach", 4.75f, 9.75f);
        anna.Picture("beach-arrival");

        anna.ClicksFloor(-1, -1.5f).Sees("I built that castle").Waits(0.4).Picture("beach-crab");
        anna.Does(() => TakeBalloon()).Finds(() => HoldsBalloon());
        // Swimming and holding the balloon exclude each other, so both are asked in one condition.
        anna.PointsAt(900, 500).DragsBy(-250, -200).Waits(1).ClicksFloor(-3, -7).Sees("Well swum").Finds(() => Activity() == "swim_new" && !HoldsBalloon()).Waits(0.4).Picture("beach-swimming");
        // She ends more than five units beside the point clicked, because the wave carries her
        // there.
        anna.ClicksFloor(0, -5.5f).SeesStanding(anna, 5.25f, -5.5f, within: 0.5f);

        anna.ClicksFloor(4.5f, 0).SeesStanding(anna, 4.5f, -0.25f).Finds(() => string.IsNullOrEmpty(Activity()) && HoldsBalloon()).Waits(1).Picture("beach-deckchair");
        anna.WalksTo(-5, 2).ClicksFloor(-9.75f, 2).StandsIn();
    }

    private static Task TakeBalloon()
    {
        CurrentMultiplayerChatRoom.Value!.GetMyAvatarController()!.SetCarriable("balloon", CarriableAnimationType.Carry);
        return Task.CompletedTask;
    }

    private static bool HoldsBalloon() =>
        CurrentMultiplayerChatRoom.Value!.GetMyAvatarController()!.AnimationController.IsCarriableQueuedOrCurrent(SkeletalAvatarConstants.CarriablePrefix + "balloon");

    private static string? Activity() => CurrentMultiplayerChatRoom.Value?.GetControlledRoomAvatar()?.CurrentActivity;
}
