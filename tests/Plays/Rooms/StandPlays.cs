/*
 * Walks players through the stands in the rooms: a click on a prop opens a stand's screen, goods
 * are picked and bought there, and the outcome is read from the carried item, the soft currency in
 * the wallet or the pet in the room. xUnit builds the class anew for each test and disposes it
 * afterwards, so no test sees another's Town. The static helpers at the end read the client's live
 * state, which is why a player must have arrived in a room before they are used.
 */
using Engine;
using Engine.Input;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Rooms;

public sealed class StandPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void An_ice_cream_is_paid_once_whatever_fails_and_a_rose_is_sold_only_once()
    {
        var anna = town.Anybody("Anna");

        anna.ClicksProp(100).Sees("Ice cream swirl").Shows("stand-icecream").Clicks("Ice cream").Sees("ResetColors").Shows("stand-purchase");
        // The failure is armed before the click on BuyBtn that is to meet it. The next purchase
        // runs under lost answers instead, and the check for 490 coins and one ice cream shows
        // that it was charged and delivered once.
        town.Backend.Fail("purchase");
        anna.ExpectsErrors("UnknownPurchaseException").ExpectsErrors("PurchaseItemsRequest").Clicks("BuyBtn").Sees("Look among your things before you buy this again").Clicks("OK");
        town.Backend.LoseAnswers("purchase");
        // Arms the one-time failure three times, so reading the inventory fails as well while the
        // answer to the purchase is lost. The ice cream must still end up in the hand.
        for (var reading = 0; reading < 3; reading++)
            town.Backend.FailOnce("/inventory/items", status: 400);
        anna.ExpectsErrors("GetAllInventoryItemsRequest").Clicks("BackBtn").Clicks("Ice cream").Clicks("BuyBtn");
        anna.Finds(() => Held() == "icecream" && Coins() == 490).DoesNotSee("Look among your things before you buy this again").Has(1, "icecream");
        anna.Clicks("Close stand").DoesNotSee("Ice cream cart");

        // The balance goes from 490 after the ice cream to 450 here, so the rose took 40 once.
        anna.ClicksProp(90).Clicks("Rose").Clicks("Swatch", skip: 9).Clicks("BuyBtn").Sees("Yours").Finds(() => Held() == "rose" && Coins() == 450).Shows("stand-flowers");
        anna.Finds(() => IsHeldInChosenColour());
        anna.Clicks("Close stand").ClicksProp(80).Sees("Cup of tea").Shows("stand-tea");
        GoesTo(anna, "basic_beach").ClicksProp(60).Sees("Juice bar").Clicks("Close stand").ClicksProp(70).Sees("Popcorn");
    }

    [Fact]
    public void A_kitten_from_the_pet_house_runs_along_at_once()
    {
        var anna = GoesTo(town.Shopper("Anna", onPhone: true), "basic_forest");

        anna.ClicksProp(40).Sees("Hot drinks").Clicks("Close stand");
        anna.ClicksProp(50).Sees("This little one is looking for a home!").Finds(() => KeeperIsThere()).Shows("stand-pets");
        // The keeper's animation is gone while the purchase panel is open and must be back after
        // BackBtn.
        anna.Clicks("Kitten").Sees("ResetColors").Finds(() => !KeeperIsThere()).Shows("stand-pet-purchase").Clicks("BackBtn").Finds(() => KeeperIsThere());
        // The dragon costs more than the player has, so an offer appears instead of a sale. Going
        // back has to bring the keeper on again.
        anna.Clicks("Baby dragon").Clicks("BuyBtn").Sees("Keep playing, or take this").Clicks("Back").DoesNotSee("Keep playing, or take this").Finds(() => KeeperIsThere());
        anna.Clicks("Kitten").Clicks("BuyBtn").DoesNotSee("Pet house").Finds(() => Coins() == 200).Finds(() => HasPet()).Picture("stand-pet-along");
        anna.ClicksProp(50).Sees("You have this pet already.").DoesNotSee("Kitten").Shows("stand-pet-bought").Clicks("Close stand");

        // Choosing the kitten in the backpack while it runs along puts it away.
        anna.Clicks("Backpack").Clicks("tag_pet").Clicks("Kitten").Finds(() => !HasPet());
    }

    /// <summary>
    /// Gives false while there is no current room, so it can be asked during a change of rooms.
    /// </summary>
    private static bool HasPet() => CurrentMultiplayerChatRoom.Value is { } room && room.PetController.GetPetObject(room.GetMyAvatarId()) is not null;

    [Fact]
    public void A_member_orders_from_the_menu_and_buys_surprises_while_his_coins_last()
    {
        var anna = town.Registered("Anna");
        // Granted in the backend before the restart below, so that the new session begins with the
        // membership.
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(1));
        GoesTo(anna.Restarts().StandsIn(), "basic_vip_club");

        anna.ClicksProp(80).Sees("VIP bar").Presses(Key.Escape).DoesNotSee("VIP bar");
        anna.ClicksProp(110).Sees("Berry shake").Shows("menu").Clicks("Berry shake").Sees("ResetColors").Shows("menu-card");
        // A click beside the card closes it without a purchase; the card is then opened again to
        // buy.
        anna.ClicksAt(40, 360).DoesNotSee("BuyBtn").DoesNotSee("ResetColors");
        anna.Clicks("Berry shake").Clicks("BuyBtn").Finds(() => Held() == "milkshake" && Coins() == 485).DoesNotSee("BuyBtn");

        GoesTo(anna, "star_gulf_isle").ClicksProp(40).Sees("Surprise!").Shows("stand-surprise").Clicks("buybutton_01").Shows("stand-surprise-question").Clicks("BackBtn");
        // The balance falls from 485 to 435, so one surprise costs 50.
        anna.Clicks("buybutton_01").Clicks("BuyBtn").Sees("Hooray!").Shows("stand-surprise-unveiled").Clicks("Hooray!").Finds(() => Coins() == 435).SeesPlaying(anna, "carry");

        // Leaves 435 - 400 = 35 coins, less than the 50 for a surprise, so the next attempt must
        // lead to the offer of more coins and leave the 35 untouched.
        town.Backend.Grant(anna.ProfileId, Currencies.Soft, -400);
        anna.ClicksProp(40).Clicks("buybutton_01").Clicks("BuyBtn").Sees("You need more coins.").Shows("not-enough-coins").Clicks("Get more").DoesNotSee("Not now");
        anna.Sees("Coins and diamonds").Finds(() => Coins() == 35);
    }

    [Fact]
    public void Every_stand_shows_all_that_its_shop_sells_also_in_German()
    {
        var anna = town.Anybody("Anna").Does(() =>
        {
            Managers.LocalizationManager.LoadLanguage("de_de");
            return Task.CompletedTask;
        });

        // Reflection finds the concrete stands, so a new subclass of ChatroomShopBase is tested
        // without being listed here. Its class name must be known to RoomActionTypes as a screen,
        // because Open looks it up by that name.
        foreach (var stand in typeof(StandScreen).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ChatroomShopBase))).Select(type => type.Name))
        {
            var goods = anna.WaitsFor(anna.Ask(() => Open(stand)));
            Assert.True(goods.Length > 0, $"{stand} sells nothing.");
            foreach (var name in goods)
                anna.Sees(name);
            if (stand is nameof(EasterShopBeachSnackstall) or nameof(ValentinesShopDay1) or nameof(EasterShopTilsy))
                anna.Shows("stand-" + stand);
        }
    }

    /// <summary>
    /// Opens the stand and returns the names of what its shop lists, taken from the services and
    /// not from the screen, so the caller can compare the two. The names come from DisplayName, so
    /// the language has to be loaded first. A listing that is no VYXItemRelation makes the cast
    /// throw.
    /// </summary>
    private static async Task<string[]> Open(string stand)
    {
        // Without closing the previous stand, its goods could still be on the screen and satisfy
        // the check for this one.
        App.Scenes.Find<StandScreen>()?.Close();
        var screen = (ChatroomShopBase)Managers.UIManager.OpenByType(RoomActionTypes.Find(RoomActionTypes.Kind.Screen, stand)!, "Back", fadeInOnShow: false);
        var shop = await Services.Require<IManagedShopService>().LookUpShop(screen.GetShopLookUpId(), null, default);
        var goods = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, null, 1, 100, default);
        return [.. goods.Cast<VYXItemRelation>().Select(item => item.DisplayName())];
    }

    /// <summary>
    /// Returns only after the player stands in the room and the Backpack button is seen, so callers
    /// can click props straight away.
    /// </summary>
    private static Player GoesTo(Player player, string room) => player.Does(() => ChatRoomManager.Instance.RequestRoom(room, default)).StandsIn(room).Sees("Backpack");

    private static string? Held() => Controllers.Get<CarriableController>().CurrentCarriable?.Asset;

    /// <summary>
    /// True if the carried item's first colour differs from its first default colour and some
    /// attachment of the avatar's skin is drawn in it. The first half keeps an uncoloured item from
    /// passing; an empty colour list matches neither pattern and gives false.
    /// </summary>
    private static bool IsHeldInChosenColour() =>
        Controllers.Get<CarriableController>().CurrentCarriable is CarriableItemRelation { Colors: [var chosen, ..], DefaultColors: [var usual, ..] } && chosen != usual
        && CurrentMultiplayerChatRoom.Value!.GetMyAvatarController()!.AnimationController.GetSkin().Attachments.Values.Any(part => part.Color == chosen);

    private static decimal Coins() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft);

    /// <summary>
    /// Looks for a skeleton animator below the pet shop's screen, so it is false both when the
    /// keeper is hidden and when the shop is closed.
    /// </summary>
    private static bool KeeperIsThere() => App.Scenes.Find<PetShop>()?.GetInChildren<Engine.Skeletons.SkeletonAnimator>() is not null;
}
