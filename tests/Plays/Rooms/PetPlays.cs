/*
 * Plays pets that are bought, fetched from the backpack, petted and put away, as one or two
 * players see them. xUnit makes a new object for each test, so a test has a town of its own, which
 * Dispose closes. What is handed to Does and Finds runs in that player's program, so Room and Pet
 * mean the room and the pet that this program finds. The dogs are bought through the shop
 * services, without screens.
 */
using System.Numerics;
using Vyx2.Account;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Rooms;

public sealed class PetPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    private static ChatRoomController Room => CurrentMultiplayerChatRoom.Value!;

    private static PetAI? Pet => Engine.App.Scenes.Find<PetAI>();

    [Fact]
    public void A_pet_follows_its_owner_is_petted_by_a_newcomer_and_stays_for_that_when_it_is_put_away()
    {
        var anna = town.Anybody("Anna");
        town.Backend.Grant(anna.ProfileId, "soft", 1000);
        anna.Does(BuyDog).Finds(() => Pet != null).WalksTo(-4.5f, 1).WalksTo(-3.5f, -1.5f);
        anna.Finds(() => Vector3.Distance(Pet!.Transform.Position, Pet.OwnerTransform!.Position) < 2.5f).Waits(0.5).Picture("pet-following");

        anna.Restarts().StandsIn().Finds(() => Pet != null && Pet.IsMyPet);
        var benny = town.Registered("Benny").Finds(() => Pet != null && !Pet.IsMyPet);
        benny.Does(() =>
        {
            Room.ObjectInteractionRequested(Pet!.PropId);
            return Task.CompletedTask;
        });
        // Put away before Anna's program knows of the petting, the pet would have no reason to
        // stay, so she waits for that first.
        anna.Finds(() => Pet!.IsBeingPetted()).Does(() =>
        {
            Room.PetController.DestroyMyPet();
            return Task.CompletedTask;
        });

        // The pet outlives its dismissal while Benny's kiss plays; after that both programs must
        // lose it, and Anna's profile no longer names one.
        anna.SeesPlaying(benny, "blow_kiss").Finds(() => Pet != null).Picture("pet-petted");
        anna.Finds(() => Pet == null && MyProfile.Instance.Attributes!.EquippedPet!.PetInventoryId == null);
        benny.Finds(() => Pet == null);
    }

    [Fact]
    public void A_pet_from_the_backpack_can_be_petted_by_a_click_and_then_roams()
    {
        var anna = town.Anybody("Anna").WalksTo(-4.5f, 1).WalksTo(-3.5f, -1.5f);
        town.Backend.GrantItem(anna.ProfileId, "pet_dragon");
        anna.Restarts().StandsIn().Does(OpenBackpack).Sees("sell things to carry.").Waits(1).Clicks("tag_pet").Clicks("Baby dragon").Finds(() => Pet != null).Waits(0.5).Picture("pet-backpack");
        anna.Clicks("Close shop").DoesNotSee("My backpack").Waits(1);

        anna.Clicks("Pet").SeesPlaying(anna, "blow_kiss").Finds(() => !Pet!.IsBeingPetted());

        anna.Finds(() => Vector3.Distance(Pet!.Destination, Pet.InitialPosition) > 1f);
    }

    [Fact]
    public void Two_pets_of_one_kind_keep_their_colours()
    {
        var (anna, benny) = (town.Anybody("Anna").WalksTo(-4.5f, 1), town.Registered("Benny"));
        town.Backend.Grant(anna.ProfileId, "soft", 1000);
        town.Backend.Grant(benny.ProfileId, "soft", 1000);

        anna.Does(BuyDog).Finds(() => Pet != null);
        // Anna's dog keeps the shop's colours and Benny's gets another first colour, so that the
        // two can be told apart.
        benny.Does(() => BuyDog(Engine.Color.FromBytes(90, 140, 230)));

        anna.Finds(() => CoatsInSight() == 2).Picture("pet-two-colours");
        benny.Finds(() => CoatsInSight() == 2);
    }

    /// <summary>
    /// Takes the first colour of each pet in the scene and counts the different ones: two dogs of
    /// one coat give 1, so 2 means that both are there and differ.
    /// </summary>
    private static int CoatsInSight() =>
        Engine.App.Scenes.FindAll<Vyx2.Avatars.SkeletalPetRenderer>().Select(pet => pet.GetColorsFromSkeletonAnimation()[0]).Distinct().Count();

    private static Task OpenBackpack()
    {
        EventBus.Instance.Publish(new ChatroomShopManagerEvent(ChatroomShopManagerEventType.OpenCarriablesInventory));
        return Task.CompletedTask;
    }

    private static Task BuyDog() => BuyDog(coat: null);

    /// <summary>
    /// Takes the first dog among up to 50 offers and throws if there is none. The room hears of the
    /// pet last, as it needs the bought item.
    /// </summary>
    private static async Task BuyDog(Engine.Color? coat)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop("shop_vyx2_pets", null, default);
        var offers = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, null, 1, 50, default);
        var dog = offers.OfType<VYXItemRelation>().First(offer => offer.Asset == "pet_dog");
        // Replaces the first colour and keeps the rest in order: [a, b, c] becomes [chosen, b, c].
        if (coat is { } chosen)
            dog.Colors = [chosen, .. dog.Colors.Skip(1)];
        var bought = await Services.Require<IManagedPurchaseService>().PurchaseItemsAsync(Current.Profile!.Id!, [dog], null, default);
        Room.PetController.SendMyPetToServer((VYXItemRelation)bought[0], Room.GetMyAvatarId());
    }
}
