/*
 * Plays the panels for animations and the backpack, which open over a room: choosing, buying,
 * carrying and putting back. Things are given through the backend, and a restart follows before
 * they are looked for. What a click did is checked in the program that it concerns: Plays asks
 * Benny's program about Anna's avatar, HasPet asks Anna's own about her pet, and the wallet is
 * read beside the screen.
 */
using Engine;
using Engine.Input;
using Engine.Skeletons;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.Rooms;

public sealed class RoomShopPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_free_emote_a_mood_and_an_emote_bought_with_a_double_click_are_seen_by_another_player()
    {
        var (anna, benny) = (town.Shopper("Anna").WalksTo(-4.5f, 1), town.Registered("Benny"));
        var annaId = anna.ProfileId;

        // A single click closes the open panel again, as is seen further down, so the double click
        // must count as one.
        anna.DoubleClicks("Animations Button").Waits(1).Clicks("Disco dance").Shows("animations-mine");
        benny.Finds(() => Plays(annaId, "dance"));
        anna.DoubleClicks("tag_mood").Waits(1).Clicks("Happy").Finds(() => MyProfile.Instance.Attributes!.Mood == "mood_happy");

        anna.Clicks("Shop").Clicks("Robot dance").Waits(1.5).Picture("animations-shop");
        anna.DoubleClicks("BuyBtn");
        benny.Finds(() => Plays(annaId, "robot"));
        // 280 is what one Robot dance leaves; bought twice by the double click, it would have cost
        // more.
        anna.DoesNotSee("Robot dance").Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 280);
        anna.Clicks("Mine").Waits(1).Clicks("tag_emote").Sees("Robot dance").Clicks("tag_emote").Waits(1).Picture("animations-folded");

        anna.Clicks("Chat history").Sees("It is still quiet here").Shows("chat-history-empty").Presses(Key.Escape).DoesNotSee("It is still quiet here").Clicks("Animations Button").Sees("Mine");

        // The history would hide the avatar beside the shop.
        anna.Clicks("Chat history").DoesNotSee("Mine").Clicks("Animations Button").Sees("Mine").Finds(() => !App.Scenes.Find<ChatFeedView>()!.IsChatHistoryVisible());
        anna.Clicks("Animations Button").DoesNotSee("Mine");
        // These four complete her moods, so that the shop has none left to sell her when she looks
        // again.
        foreach (var mood in (string[])["grumpy", "sleepy", "dreamy", "proud"])
            town.Backend.GrantItem(annaId, "mood_" + mood);
        anna.Restarts().StandsIn().Clicks("Animations Button").Sees("Disco dance").Clicks("icon_clock").DoesNotSee("Disco dance").Sees("Robot dance").Picture("animations-recent");
        anna.Clicks("Shop").Clicks("tag_mood").Sees("You have them all!").Shows("animations-bought-out").Clicks("Mine");

        // What she dances ends with the room, so that she can give it away in the next one.
        anna.Clicks("tag_emote").Clicks("Disco dance").Finds(() => CurrentEmote.Value == "dance");
        anna.Clicks("Animations Button").Clicks("World map").Clicks("Forest").StandsIn("basic_forest").Finds(() => CurrentEmote.Value.Length == 0);
    }

    [Fact]
    public void A_purchase_that_fails_or_is_too_dear_costs_nothing_and_leaves_the_button_working()
    {
        var anna = town.Shopper("Anna", onPhone: true);
        anna.Clicks("Animations Button").Clicks("Shop").Clicks("Robot dance").Waits(1.5).Picture("animations-phone");

        town.Backend.Fail("purchase");
        anna.ExpectsErrors("UnknownPurchaseException").ExpectsErrors("PurchaseItemsRequest").Clicks("BuyBtn").Sees("Look among your things before you buy this again");
        // The failed purchase has cost nothing: 280 is left after the second one, as much as after
        // the single purchase in the test above.
        anna.Clicks("OK").DoubleClicks("BuyBtn").DoesNotSee("Robot dance").Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 280);

        // 300 is more than the 280 she has left, so this one is refused.
        anna.Clicks("300").Clicks("BuyBtn").Sees("You don't have quite enough yet.").Waits(0.5).Picture("animations-too-dear");
        anna.Clicks("Back").DoesNotSee("You don't have quite enough yet.");
        Assert.Equal(280, anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft)));
    }

    [Fact]
    public void A_thing_from_the_backpack_is_seen_in_the_hand_until_it_is_put_back()
    {
        var (anna, benny) = (town.Anybody("Anna").WalksTo(-4.5f, 1), town.Registered("Benny", onPhone: true));
        var annaId = anna.ProfileId;
        benny.Clicks("Backpack").Sees("sell things to carry.").Waits(1).Picture("backpack-empty");
        town.Backend.GrantItem(annaId, "icecream", copies: 2);
        town.Backend.GrantItem(annaId, "balloon");

        anna.Restarts().StandsIn().Clicks("Animations Button").Sees("Disco dance");
        anna.DoubleClicks("Backpack").DoesNotSee("Disco dance").Waits(1).Clicks("Balloon").Sees("have more for your backpack").Shows("backpack");
        anna.ResizesTheWindow(540, 960).Shows("backpack-phone").ResizesTheWindow(1280, 720);
        // Benny's program is asked, as others must see the balloon in her hand and see it go at
        // the second click.
        benny.Finds(() => Plays(annaId, "carry"));
        anna.Clicks("Balloon");
        benny.Finds(() => !Plays(annaId, "carry"));

        // Benny still loads the ice cream when she begins to eat it.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(0.5));
        // The ice cream takes the place of the balloon without its being put back first. A null
        // CurrentCarriable counts as not yet.
        anna.Clicks("Balloon").Clicks("Ice cream").Finds(() => Controllers.Get<CarriableController>().CurrentCarriable?.Asset == "icecream");
        anna.Clicks("Close shop").DoesNotSee("My backpack").Clicks("interact");
        benny.Finds(() => Plays(annaId, "interact"));
    }

    [Fact]
    public void A_pet_comes_out_of_the_backpack_and_goes_back_at_the_second_click()
    {
        var anna = town.Anybody("Anna").WalksTo(-4.5f, 1);
        town.Backend.GrantItem(anna.ProfileId, "pet_cat");

        // The same click on Content brings the pet out and sends it back, so the first has to be
        // finished before the second.
        anna.Restarts().StandsIn().Clicks("Backpack").Clicks("tag_pet").Sees("Kitten").Waits(1).Clicks("Content").Finds(() => HasPet()).Waits(1).Shows("backpack-pet");
        anna.Clicks("Content").Finds(() => !HasPet());
    }

    /// <summary>
    /// Runs once for each line of data. The shop's things are found by their prices, 220 and 180,
    /// as these read the same in the languages played.
    /// </summary>
    [Theory]
    [InlineData("de_de", "Meine", "Laden")]
    [InlineData("da_dk", "Mine", "Butik")]
    public void The_shops_have_room_for_other_languages(string language, string mine, string shop)
    {
        var anna = town.Anybody("Anna").Does(() =>
        {
            Managers.LocalizationManager.LoadLanguage(language);
            return Task.CompletedTask;
        });

        anna.Clicks("Backpack").Shows("backpack-" + language);
        anna.Clicks("Animations Button").Sees(mine).Waits(1).SeesNothingCutOff().Clicks(shop).Clicks("220").Shows("animations-" + language);
        anna.Clicks("tag_mood").Clicks("180").Shows("moods-" + language);
    }

    /// <summary>
    /// Looks for the pet of her own avatar; while she is in no room the answer is false.
    /// </summary>
    private static bool HasPet() => CurrentMultiplayerChatRoom.Value is { } room && room.PetController.GetPetObject(room.GetMyAvatarId()) is not null;

    /// <summary>
    /// Looks through the tracks of the avatar's animator, as an animation may play on any of them.
    /// An avatar that is missing or has no animator gives false, so Finds goes on waiting; without
    /// a room this throws.
    /// </summary>
    private static bool Plays(string profileId, string animation) =>
        CurrentMultiplayerChatRoom.Value!.GetAvatarTransformIfExistFromProfileId(profileId)?.Get<SkeletonAnimator>()?.Tracks is { } tracks
        && Enum.GetValues<TrackType>().Any(track => tracks.GetCurrent((int)track)?.Animation.Name == animation);
}
