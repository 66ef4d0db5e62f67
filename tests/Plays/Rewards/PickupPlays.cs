/*
 * Plays the finding and opening of gifts, shells and parcels in the rooms, and checks that each
 * pays as often as it should, even when claims fail or answers are lost. A play brings a newcomer
 * into a room, reads the ids of the gifts there, and walks to them or clicks them while the
 * backend is made to misbehave. Balances start at 500 coins and no fame, so the sums show how many
 * gifts have paid. Gifts opened in a popup share TapsOpen, which makes the three taps in step with
 * the animation.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Net;

namespace Plays.Rewards;

public sealed class PickupPlays : IDisposable
{
    /// <summary>
    /// Both numbers are ids of props in the first room that lead to another room when clicked.
    /// </summary>
    private const int ToBeach = 40;
    private const int ToForest = 50;

    /// <summary>Each player's program has its own.</summary>
    private static readonly List<string> Goals = [];

    private readonly Town town = new(hasPickups: true);

    /// <summary>
    /// Moves the clock to one in the morning, UTC, of the next day. At 15:30, for example, it adds
    /// 8.5 hours and then 1. This leaves 23 hours in which no midnight can renew the gifts in the
    /// middle of a play.
    /// </summary>
    public PickupPlays() => town.Backend.AdvanceClock(TimeSpan.FromDays(1) - town.Backend.Now.UtcDateTime.TimeOfDay + TimeSpan.FromHours(1));

    public void Dispose() => town.Dispose();

    [Fact]
    public void Each_gift_of_the_day_pays_once_whatever_happens_while_it_is_opened()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().SeesGifts(6).ExpectsErrors("ordered", "Failed to claim Time Limited reward", "rewards/daily_pickup");
        var gifts = anna.Gifts;

        // An ordinary gift pays 8 coins and 30 fame.
        anna.SeesFlying("Flying coin", () => anna.ClicksProp(gifts[0]).SeesPlaying(anna, "gift_pickup_regular_withcoins")).Owns(508, fame: 30).SeesGifts(5);

        town.Backend.Fail("rewards/daily_pickup");
        // Waiting for the failure in the log makes sure that the second try does not begin while
        // the first is still open.
        anna.GoesFor(gifts[1]).Until(() => anna.Log.Any(line => line.Contains("Failed to claim Time Limited")) ? null : "The claim has not failed.");
        // The refused claim leaves the gift lying and the balance as it was, so the same gift can
        // be fetched again and then pays once.
        anna.SeesGifts(5).Owns(508, fame: 30).GoesFor(gifts[1]).Owns(516, fame: 60).SeesGifts(4);

        town.Backend.LoseAnswerOnce("rewards/daily_pickup");
        // Here one walk is enough: the gift is paid and gone although the first answer was lost,
        // and 524 shows a single payment.
        anna.GoesFor(gifts[2]).Owns(524, fame: 90).SeesGifts(3);

        // She sets off for the fifth gift while the fourth is still being opened. Both must pay,
        // 16 coins and 60 fame together.
        anna.GoesFor(gifts[3]).SeesPlaying(anna, "gift_pickup_regular_withcoins").GoesFor(gifts[4]).Owns(540, fame: 150).SeesGifts(1);

        // The sixth gift is for VIPs. It only shows the offer, pays nothing and is still there
        // after a restart, until the next day brings six again.
        anna.GoesFor(gifts[5]).Sees("VIPs find a gift here every day");
        anna.Restarts().StandsIn().SeesGifts(1).Owns(540, fame: 150).ClosesTheGame();
        town.Backend.AdvanceClock(TimeSpan.FromDays(1));
        anna.StartsTheGame().StandsIn().SeesGifts(6);
    }

    [Fact]
    public void Nobody_opens_the_gifts_of_others_or_their_offers()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().SeesGifts(6);
        var gifts = anna.Gifts;

        // An honest game keeps such clicks to itself.
        var benny = town.Newcomer("Benny").SignsUp().Sees("Anna").Does(() => Use(gifts));
        // Anna's game must show no offer and lose no gift, although messages naming her gifts were
        // sent from Benny's connection.
        anna.Waits(6).DoesNotSee("VIPs find a gift here every day").SeesGifts(6).Owns(500, fame: 0);

        static Task Use(IEnumerable<int> gifts)
        {
            foreach (var gift in gifts)
                MultiplayerConnections.Instance.GetFirstActive()!.Send(new InteractWithItemMessage(gift, 0));
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void A_gift_in_a_popup_opens_at_the_third_tap_and_can_be_left_when_it_is_refused()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().SeesGifts(6).ExpectsErrors("ordered", "Failed to claim Time Limited reward", "rewards/daily_pickup");

        town.Backend.Fail("rewards/daily_pickup");
        TapsAGiftOpen(anna).Until(() => anna.Log.Any(line => line.Contains("Failed to claim Time Limited")) ? null : "The claim has not failed.");
        // A click beside the box must close the popup after a refusal, or the player would be
        // stuck in it.
        anna.ClicksAt(200, 400).DoesNotSee("Your gift").Owns(500, fame: 0);

        anna.SeesFlying("Flying coin", () => TapsAGiftOpen(anna)).DoesNotSee("Your gift").Owns(508, fame: 30);
        // Of the two tries only the one that paid counts towards the day's progress.
        Assert.Equal(1, anna.Ask(() => PickupManager.Instance.GetDailyPickupProgress()!.Value.Progress));
    }

    [Fact]
    public void The_gift_for_VIPs_is_told_apart_from_the_others_of_the_day_and_counts_as_one()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn();
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(1));

        // The restart lets the game learn of the VIP grant. HearsOfGoals has to come after it,
        // since a restarted program would not keep the binding. The gift pays one diamond and no
        // coins, and counts for the ordinary goal as well.
        anna.Restarts().StandsIn().SeesGifts(6).Does(HearsOfGoals).GoesFor(anna.Gifts[5]).Owns(500, fame: 0, diamonds: 11).Finds(() => Goals.Contains(DailyQuestId.DailyOpenGiftVip))
            .Finds(() => QuestsDatabase.TryGetOnlineQuestData(DailyQuestId.DailyOpenGiftNormal, out var goal) && goal.Progress == 1);
    }

    [Fact]
    public void The_shell_pays_while_it_glows()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().ClicksProp(ToBeach).StandsIn("basic_beach");

        // The next glow lasts long enough for the slowest machine.
        anna.Finds(() => App.Scenes.Find<PickupObjectUIHandler>() is { } shells && (shells.TimeToDespawn = 60) > 0
            && shells.PickupObjects[0].Get<Button>() is not { IsActiveAndEnabled: true, IsInteractable: true }).WalksTo(-4.5f, 0);
        // The click comes only after the shell has been seen without its glow, so it falls in a
        // glow that began with the longer time.
        anna.Clicks("Shell").Owns(505, fame: 0);
    }

    [Fact]
    public void The_forest_hides_one_parcel_a_week_with_a_thing_in_it()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().ClicksProp(ToForest).StandsIn("basic_forest");

        // The id is asked for only after Finds has seen the parcel, so the array is not empty when
        // its first entry is read.
        TapsOpen(anna.Finds(() => Parcels().Length == 1).GoesFor(anna.Ask(Parcels)[0])).Sees("Your gift").Shows("parcel");
        anna.Clicks("claim").DoesNotSee("Your gift").Finds(() => Parcels().Length == 0);
    }

    private static Task HearsOfGoals()
    {
        EventBus.Instance.BindToEvent<DailyQuestClientProgressEvent>(step => Goals.Add(step.Type));
        return Task.CompletedTask;
    }

    /// <summary>
    /// Gives the prop ids that GoesFor needs, or an empty array when no parcel is in the room.
    /// </summary>
    private static int[] Parcels() => [.. App.Scenes.FindAll<GiftPickupObjectBehaviour>().Select(parcel => parcel.Get<RoomProp>()!.Id)];

    /// <summary>
    /// Opens the popup directly, without a walk to a gift, and returns after the third tap. Whether
    /// the claim succeeds is left to the caller to check.
    /// </summary>
    private static Player TapsAGiftOpen(Player player) => TapsOpen(
        player.Does(async () => UIFactory.CreateGiftPickupPopup(
            new GiftPickupConfig.GiftPickupItem(), await PickupManager.Instance.FindReward("daily_pickup", PickupRecurrence.Daily, "", default),
            null, null, isTimeLimitedReward: true, showAtStart: true, "VYX2_GIFTS_YOURGIFT")));

    private static Player TapsOpen(Player player)
    {
        for (var bumps = 0; bumps < 3; bumps++)
        {
            // Each check gets its own copy, because the lambdas would otherwise share the loop's
            // one variable.
            var ended = bumps;
            // The animator must have counted 0, 1 and then 2 taps before the next click, so no tap
            // is lost in the animation of the last. While the popup is missing the comparison with
            // null is false, and the wait goes on.
            player.Finds(() => App.Scenes.Find<GiftPickupPopup>()?.GetInChildren<Animator>()?.GetInteger(OpenGiftPopupBase.TapCount) == ended).Clicks("gift box");
        }

        return player;
    }
}
