/*
 * Plays through what a VIP purchase or a redeemed code changes for the buyer and for others who
 * see her, and how unsettled payments and advertisements behave. The tests put players into one
 * Town and drive them by chained calls, while calls on town.Backend change things from outside a
 * player's game. HasMembersName reads a name tag in the watching player's game. WatchesCheer waits
 * there for an animation, so it has to be started before the cheer.
 */
using Engine;
using Engine.Skeletons;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Hud;
using Zephra.Shops;

namespace Plays.Shops;

public sealed class NewMemberPlays : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no two tests share a town.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Anna_buys_in_German_and_Benny_sees_her_cheer_and_her_name_turn()
    {
        var (anna, benny) = (town.Registered("Anna").WalksTo(-4.5f, 1), town.Registered("Benny"));
        var annaId = anna.ProfileId;
        // The comparison with false fails on null too, so this waits until the tag is there in its
        // ordinary colour. Only then does the later true show a change.
        benny.Finds(() => HasMembersName(annaId) == false);

        anna.Speaks("de_de").Clicks("VIP shop").Sees("14 Spieltaler").DoesNotSee("play money").Shows("vip-packages-german");
        anna.Clicks("Abos").Sees("3.33 Spieltaler im Monat").Shows("vip-subscriptions-german").Clicks("VIP-Pakete").Clicks("5 Spieltaler").GoesToTheBrowser().Answer("confirm");
        anna.Sees("unterwegs").Clicks("OK").Sees("1 Monat VIP");
        // Started before Anna's click and awaited after it, for a watch begun later could miss the
        // cheer.
        var cheering = benny.Ask(() => WatchesCheer(annaId));
        anna.Clicks("Hurra!");
        benny.WaitsFor(cheering);
        benny.Finds(() => HasMembersName(annaId) == true).Picture("vip-seen-by-another");

        anna.Clicks("VIP shop").Clicks("Münzen und Diamanten").Sees("Platin").Shows("vip-top-ups-german").Clicks("2 Spieltaler").GoesToTheBrowser().Answer("confirm");
        anna.Sees("unterwegs").Clicks("OK").Sees("Das alles gehört dir").Sees("Silber");
    }

    [Fact]
    public void Of_a_redeemed_week_a_friend_hears_at_once_and_a_stranger_when_they_meet_again()
    {
        var (anna, benny, cleo) = (town.Registered("Anna"), town.Registered("Benny"), town.Registered("Cleo"));
        var annaId = anna.ProfileId;
        town.Backend.Befriend(annaId, benny.ProfileId);
        // Benny's game has to know of the friendship before the code is redeemed, as he is to hear
        // of it without meeting Anna anew.
        benny.Sees("Friend on the bar");
        cleo.Finds(() => HasMembersName(annaId) == false);

        anna.Clicks("Settings").Clicks("Use a code").Types("VIP-WEEK-2026", into: "code").Clicks("Get my gift");
        benny.Finds(() => HasMembersName(annaId) == true);

        anna.Restarts().StandsIn();
        cleo.Finds(() => HasMembersName(annaId) == true);
    }

    [Fact]
    public void A_code_whose_answer_is_lost_brings_its_gift_once_and_is_not_called_used()
    {
        var anna = town.Registered("Anna").ExpectsErrors("RedeemCode");
        town.Backend.LoseAnswers("mutation RedeemCode");

        anna.Clicks("Settings").Clicks("Use a code").Types("WELCOME-2026", into: "code").Clicks("Get my gift").Sees("Something went wrong").Clicks("OK");

        // The field still holds the code, so this second click sends the same one. The form
        // closing without the word "used" shows that it was accepted.
        anna.Sees("WELCOME-2026").Clicks("Get my gift").DoesNotSee("Use a code").DoesNotSee("used");
    }

    [Fact]
    public void Who_has_paid_and_still_waits_is_told_so_and_not_asked_to_become_a_member()
    {
        var anna = town.Registered("Anna");

        // No page was opened and nothing was bought here, so what the game says about a purchase
        // under way comes from this event alone.
        town.Backend.Push(anna.ProfileId, "fundingSettledEvent", "{}");
        anna.Sees("on their way").Clicks("OK").DoesNotSee("on their way");
        anna.Clicks("VIP shop").Sees("Purchase under way").Clicks("OK").DoesNotSee("Purchase under way").Clicks("Close").DoesNotSee("VIP packages");
        anna.Clicks("Settings").Clicks("My account").Clicks("My VIP").Sees("on their way").DoesNotSee("More offers");

        // What was delivered meanwhile, she did not hear.
        anna.LosesTheLine().Finds(() => !ServiceLocator.GetInstance<IPaymentsController>().IsPaymentInProgress());
    }

    [Fact]
    public void Advertisements_in_a_room_follow_the_catalogue()
    {
        var anna = town.Registered("Anna").Does(() =>
        {
            new SceneObject("Ad for all").AddComponent<ShowIfBothGender>();
            new SceneObject("Ad in a sale").AddComponent<VisibilityBasedOnAnySale>();
            new SceneObject("Ad without a sale").AddComponent<VisibilityBasedOnAnySale>().HideOnSale = true;
            new SceneObject("Ad with two pets").AddComponent<VisibilityBasedOnTwoPets>();
            new SceneObject("Ad with one pet").AddComponent<VisibilityBasedOnTwoPets>().HideOn2Pets = true;
            return Task.CompletedTask;
        });

        // HideOnSale and HideOn2Pets turn their conditions round, so just one of each pair shows.
        // The expected names stand in sorted order because Order() sorts the found ones.
        anna.Finds(() => App.Scenes.FindAll<Transform>()
            .Where(place => place.SceneObject.ActiveSelf && place.Name.StartsWith("Ad ", StringComparison.Ordinal))
            .Select(place => place.Name).Order().SequenceEqual(["Ad with two pets", "Ad without a sale"]));
    }

    /// <summary>Looks in every frame, since a cheer is soon over.</summary>
    private static async Task<bool> WatchesCheer(string profileId)
    {
        var body = CurrentMultiplayerChatRoom.Value!.GetAvatarTransformIfExistFromProfileId(profileId)!;
        // The animator is looked up anew on each pass, and a track with nothing on it gives null,
        // which does not match. Tracks 0 to 7 are searched.
        await App.Loop.Until(() => body.GetInChildren<SkeletonAnimator>() is { } animator
            && Enumerable.Range(0, 8).Any(track => animator.Tracks.GetCurrent(track)?.Animation.Name == "cheer"));
        return true;
    }

    /// <summary>Null until the name is there.</summary>
    private static bool? HasMembersName(string profileId) => App.Scenes.FindAll<AvatarName>().FirstOrDefault(name => name.GetProfileId() == profileId) is { } tag
        ? tag.GetTextUi().Color.WithAlpha(1f) == MaterialProvider.Instance.VIPProfileNameMat.GetColor("_Color")
        : null;
}
