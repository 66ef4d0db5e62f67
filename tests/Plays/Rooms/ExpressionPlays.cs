/*
 * Plays what others see of a player: her dance, the thing in her hand, a blocked player's shape,
 * and her place after a logout. The plays act partly through the screen and partly by calling the
 * game's controllers inside the player's game, then poll until the animations or menus agree.
 * Plays reads the running animations of an avatar in the asking player's own room, so the same
 * question put to Anna and to Benny compares two views of one avatar. BuyIceCream goes through the
 * shop services and gives most plays about carrying their thing.
 */
using Engine;
using Engine.Input;
using Engine.Skeletons;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Rooms;

public sealed class ExpressionPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    private static ChatRoomController Room => CurrentMultiplayerChatRoom.Value!;

    [Fact]
    public void A_newcomer_sees_a_dance_that_began_before_he_came_and_an_ice_cream_until_it_is_eaten()
    {
        var anna = town.Anybody("Anna").WalksTo(-4.5f, 1);
        var annaId = anna.ProfileId;
        // Both must be under way before Benny registers, for he is to learn of them on arrival and
        // not from a message sent while he is there.
        anna.Does(BuyIceCream).Does(() => Tell(() => Room.TriggerEmote("dance", looped: true)));

        var benny = town.Registered("Benny").Finds(() => Plays(annaId, "dance") && Plays(annaId, "carry"));

        // The restart shows that the thing and its menu come back without a new purchase.
        anna.Restarts().StandsIn().Finds(HasMenuOfThing).Shows("room-carrying").Finds(() => !HasColourAreas(), "no colour areas beside the thing");
        anna.Clicks("interact").Finds(() => Controllers.Get<CarriableController>().IsInteractingWithCarriable);
        benny.Finds(() => Plays(annaId, "interact"));
        // Eating ends on both sides: her hand and menu are empty, and on Benny's screen neither
        // animation goes on.
        anna.Finds(() => !Controllers.Get<CarriableController>().HasCarriable && !HasMenuOfThing());
        benny.Finds(() => !Plays(annaId, "interact") && !Plays(annaId, "carry"));
    }

    [Fact]
    public void What_a_player_carries_is_still_in_her_hand_on_the_next_evening()
    {
        var anna = town.Anybody("Anna");
        var annaId = anna.ProfileId;
        anna.Does(BuyIceCream).Finds(() => Plays(annaId, "carry")).ClosesTheGame();

        // The backend is stopped after her game has closed and started before it opens again, so
        // the ice cream has to outlive both.
        town.StopBackend();
        town.StartBackend();

        anna.StartsTheGame().StandsIn().Finds(() => Plays(annaId, "carry")).Clicks("interact").Finds(() => Controllers.Get<CarriableController>().IsInteractingWithCarriable);
    }

    [Fact]
    public void The_backpack_screen_puts_a_thing_into_the_hand_and_away_again()
    {
        var anna = town.Anybody("Anna");
        var annaId = anna.ProfileId;
        town.Backend.GrantItem(annaId, "icecream", copies: 3);

        // The three copies were granted behind the running game's back, so she starts it anew.
        // Opening the screen twice in a row must give one and the same screen, not a second on top
        // of the first.
        anna.Restarts().StandsIn().Does(() => Tell(() => Assert.Same(CarriablesInventoryController.Open(), CarriablesInventoryController.Open())));
        anna.Clicks("icecream").Finds(() => Plays(annaId, "carry")).Sees("Ice cream").Shows("room-backpack-screen");
        // A second click on the same thing puts it away, so the picture works as a switch.
        anna.Clicks("icecream").Finds(() => !Plays(annaId, "carry")).Clicks("Close Button").DoesNotSee("My backpack");
    }

    [Fact]
    public void A_blocked_player_is_a_plain_shape_without_bubbles()
    {
        var (anna, benny) = (town.Registered("Anna").WalksTo(-4.5f, 1), town.Registered("Benny"));
        var bennyId = benny.ProfileId;
        anna.Sees("Benny");

        town.Backend.Block(anna.ProfileId, bennyId);
        // The block is made in the backend. Without this wait Benny could speak before Anna's game
        // knows of it, and his bubble would rightly appear.
        anna.Finds(() => Managers.RelationshipManager.IsBlockedBySelf(bennyId));
        // Benny sees his own words first, which proves that he has spoken before Anna's screen is
        // searched for them.
        benny.Types("Boo", into: "Say something nice").Presses(Key.Enter).Sees("Boo");

        anna.Waits(0.3).Picture("room-blocked");
        Assert.DoesNotContain("Boo", anna.Texts);
        Assert.Equal("Avatar/Fill", anna.Ask(() => Room.GetAvatarTransformIfExistFromProfileId(bennyId)!.Get<SkeletonRenderer>()!.Material?.Shader));
    }

    [Fact]
    public void A_gift_that_cannot_be_taken_in_hand_gives_the_room_back()
    {
        // The refusal below is logged as an error, so it is announced beforehand.
        var anna = town.Anybody("Anna").ExpectsErrors("CheckIfShouldEquipCarriable");

        anna.Does(() => Tell(() =>
        {
            Room.OnNewItem(Room.GetMyAvatarId(), "icecream", "not hers");
            // Read in the same call as the gift, before a frame can pass, since the room must stop
            // taking clicks at once.
            if (Room.CurrenctRoomViewer.InteractionEnabled)
                throw new InvalidOperationException("She could walk away while she unwraps.");
        }));

        // Until goes on while it is given a text and ends on null; the text tells what was still
        // missing. Only after the refusal does the walk prove that the room takes clicks again.
        anna.Until(() => anna.Log.Any(line => line.Contains("CheckIfShouldEquipCarriable")) ? null : "is not refused the gift").WalksTo(-4.5f, 1);
    }

    [Fact]
    public void A_player_who_logs_out_leaves_the_room_and_comes_back_to_her_place()
    {
        var anna = town.Registered("Anna").WalksTo(-4.5f, 1);
        // The place where she really came to stand is kept, since a walk may end a little beside
        // its goal.
        var place = anna.Place;

        anna.Does(() => Tell(() => EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT)))).Sees("Hello again!").DoesNotSee("Say something nice");
        anna.Clicks("login").GivesPassword().StandsIn().SeesStanding(anna, place.X, place.Z);

        // Joining again without a logout must keep the place too, and the walk shows that she can
        // still move.
        anna.Does(() => ChatRoomManager.Instance.JoinDefaultRoom(default)).StandsIn().SeesStanding(anna, place.X, place.Z).WalksTo(-1.5f, 4.75f);
    }

    /// <summary>
    /// Lets a plain action go where a task is wanted. What the deed throws comes out at once and
    /// not through the task, so a failed check inside it still ends the play.
    /// </summary>
    private static Task Tell(Action deed)
    {
        deed();
        return Task.CompletedTask;
    }

    /// <summary>The file of an item's picture contains its colour areas below it, which a plain image would show as further little pictures.</summary>
    private static bool HasColourAreas() => App.Scenes.FindAll<Engine.UI.Image>().Exists(image => image is { IsActiveAndEnabled: true, Sprite.Texture: { } file }
        && file.Name.EndsWith("_preview", StringComparison.Ordinal) && file.Height == 4 * file.Width
        && image.Material?.Shader.StartsWith("VYX/Colourable", StringComparison.Ordinal) != true);

    /// <summary>
    /// False as well while the menu's screen does not exist, so it can be asked before the room is
    /// ready.
    /// </summary>
    private static bool HasMenuOfThing() => App.Scenes.Find<CarriableActionMenuUI>()?.GetComponentByName<ContainerUI>("menu")?.Visible == true;

    /// <summary>
    /// Looks through each track, for a dance and a carried thing can run side by side: both "dance"
    /// and "carry" are then true for one avatar. An avatar that is absent or has no animator yet
    /// gives false, so a play can poll while it loads.
    /// </summary>
    private static bool Plays(string profileId, string animation) =>
        Room.GetAvatarTransformIfExistFromProfileId(profileId)?.Get<SkeletonAnimator>()?.Tracks is { } tracks
        && Enum.GetValues<TrackType>().Any(track => tracks.GetCurrent((int)track)?.Animation.Name == animation);

    /// <summary>
    /// Goes from the shop to its offers, buys the one whose asset is "icecream" and takes the first
    /// thing bought in hand. A missing offer or an empty purchase throws here, before a play waits
    /// for an animation in vain.
    /// </summary>
    private static async Task BuyIceCream()
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop("shop_vyx2_icecream", null, default);
        var offers = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, null, 1, 50, default);
        var bought = await Services.Require<IManagedPurchaseService>().PurchaseItemsAsync(
            Vyx2.Account.Current.Profile!.Id!, [offers.OfType<CarriableItemRelation>().First(offer => offer.Asset == "icecream")], null, default);
        Controllers.Get<CarriableController>().EquipAndOverrideWithNewItem(bought[0]);
    }
}
