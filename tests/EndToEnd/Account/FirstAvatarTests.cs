/*
 * Drives the way from signing in without an avatar to standing in the game, against a running
 * local backend. A test puts a model into PlainPreview, publishes the event that creates the
 * avatar, and then follows the entries in Road, the log of events, scenes and progress that the
 * waits read. Backend.Control makes single requests fail or grants things behind the game's back,
 * and PickyShop replaces the purchase service where the number of purchases matters. The preview
 * has to be shown before the event is published, because the model to save comes from there.
 */
using Engine;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Startup;
using Zephra.UI;

namespace EndToEnd.Account;

/// <summary>How a player who has no avatar yet gets one, and pays for what it wears.</summary>
public sealed class FirstAvatarTests : SignInFixture
{
    [Fact]
    public void A_registered_player_makes_his_first_avatar_and_gets_into_the_game_then_and_the_next_time()
    {
        SignIn("Anna");
        Expect("SHOW_SPLASH_SCREEN_WITH_NEWS", "7 %", "presence CONNECT", "REFRESH_ALL_RELATIONSHIPS", "membership of Anna", "HIDE_SPLASH_SCREEN");
        // Without an avatar he is signed in and connected but has not entered the game's scene.
        Assert.DoesNotContain("scene Divuv", Road);

        PlainPreview.Show(VyxAvatarModel.Active);
        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        WaitFor("15 %");
        Expect("SHOW_SPLASH_SCREEN", "membership of Anna", "scene Divuv", "attributes");
        Assert.Equal("Girl", AvatarGender.GetGender());
        Finish(App.Loop.Until(() => DataModels.Get<ExperienceLevels>().LevelSchema.Count > 0));

        // A mood other than the default, so that the check after logging out can tell a reset from
        // a value that never changed.
        MyProfile.Instance.Attributes!.SetMood("happy");
        // Emptied so that the following checks cannot be met by entries from the first visit.
        Road.Clear();
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));

        // The room that he has left stays covered until the stage is there.
        Assert.DoesNotContain("HIDE_SPLASH_SCREEN", Road);
        WaitFor("scene PreLogin");
        Assert.Equal((false, "default"), (MyProfile.Instance.HasAttributes, DataModels.Get<ChatRoomUserData>().Mood));

        Road.Clear();
        // The second visit starts from the preloader and without the creator event, so it gets in
        // with the avatar saved before.
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("15 %");
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Expect("7 %", "scene Divuv", "attributes");

        // Read before the grant and compared as a difference, so the test does not depend on what
        // a new player starts with. The new amount has to reach the wallet without the test asking
        // for it.
        var coins = DataModels.Get<Wallet>().GetAmount("soft");
        Backend.Control.Grant(Session.Profile!.Id!, "soft", 25);
        Finish(App.Loop.Until(() => DataModels.Get<Wallet>().GetAmount("soft") == coins + 25));
    }

    [Fact]
    public void What_a_first_avatar_wears_is_bought_once_however_often_something_goes_wrong()
    {
        SignIn("Clara");
        // One item with a price, one tagged as skin and one tagged as free; the last must not
        // appear in a purchase.
        var (shoes, skin, free) = (Item("shoes"), Item("skin", ItemTags.Skin), Item("shirt", ItemTags.Free));
        var avatar = new VyxAvatarModel();
        avatar.AddItem(skin);
        avatar.AddItem(shoes);
        avatar.AddItem(free);
        // Activating comes before showing, since the preview is given whatever model is active.
        avatar.Activate();
        PlainPreview.Show(VyxAvatarModel.Active);
        var shop = new PickyShop();
        Services.Instance.Add(shop, typeof(IManagedPurchaseService));
        // The shop refuses its first purchase and the backend refuses one upload. Each failure
        // ends an attempt with a prompt, so two prompts are accepted before the third attempt gets
        // through.
        Backend.Control.FailOnce("/avatars", 400);

        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        Accept("Code: 3423");
        Accept("Code: 3423");
        WaitFor("15 %");

        // One refused purchase and one that worked. A third entry would mean that a retry had paid
        // again for things already bought.
        Assert.Equal(["shoes skin", "shoes skin"], shop.Asked);
        Assert.Equal(["shirt", "shoes", "skin"], avatar.GetAllItems().Select(item => item.ItemId));
        // In the order shirt, shoes, skin: the free shirt stays without an inventory id, and the
        // other two carry the ids that the shop handed out.
        Assert.Equal([false, true, true], avatar.GetAllItems().Select(item => item.InventoryId is not null));
    }

    /// <summary>The program ended before the avatar was saved, and what it wore had been bought.</summary>
    [Fact]
    public void An_avatar_that_is_made_anew_wears_what_the_player_owns_and_buys_only_the_rest()
    {
        // The player owns the first of two items already. Both are then worn as plain shop offers,
        // so the game itself has to find out which one is left to buy.
        SignIn("Clara");
        string[] worn = ["girl_hair_bob", "girl_top_tee"];
        var id = Session.Profile!.Id!;
        Backend.Control.GrantItem(id, worn[0]);
        // The grant went straight to the backend; the update lets the game's inventory learn of
        // it.
        Finish(Services.Require<IManagedInventoryService>().ForceUpdateInventory(id, null, default));
        var shop = Finish(Services.Require<IManagedShopService>().LookUpShop("shop_vyx2_avatarcreator", null, default))!;
        var offers = Finish(Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, null, 1, 1000, default));
        var avatar = new VyxAvatarModel();
        // Single throws unless the shop lists the item exactly once, so a changed catalogue fails
        // here and not in a later check.
        foreach (var itemId in worn)
            avatar.AddItem((VyxAvatarItemRelation)offers.Single(item => item.Item.Id == itemId));
        avatar.Activate();
        PlainPreview.Show(VyxAvatarModel.Active);

        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        WaitFor("15 %");

        // The hair gets its id from what he owned, the top from the purchase.
        Assert.All(avatar.GetAllItems(), item => Assert.NotNull(item.InventoryId));
        // Intersect leaves out whatever else he owns, and sorting makes the result comparable with
        // worn, which is already in alphabetical order.
        Assert.Equal(worn, Backend.Control.ItemsOf(id).Intersect(worn).Order());
    }

    [Fact]
    public void A_guest_who_is_sent_back_because_no_avatar_is_known_of_him_can_still_come_in()
    {
        PlainPreview.Show(VyxAvatarModel.Active);
        // Subscribed before the login, so that the failures are set up as soon as the game's scene
        // has loaded.
        Managers.SceneManager.SceneLoaded += DenyBothAttempts;
        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, new LoginPayload { CreateLoginPayload = new CreateLoginPayload { Username = "Greta" } }));
        WaitFor("scene PreLogin");
        Expect("SHOW_FIRST_TIME_LOADING_SCREEN", "scene Divuv", "SHOW_LOGIN_HISTORY", "HIDE_FIRST_TIME_LOADING_SCREEN");

        // The handler has removed itself by now and both failures are used up, so this visit meets
        // no refusal.
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("15 %");

        void DenyBothAttempts(SceneContextData scene)
        {
            if (scene.SceneName != "Divuv")
                return;

            Managers.SceneManager.SceneLoaded -= DenyBothAttempts;
            // Queued twice because one failure alone would be made good by the second attempt.
            Backend.Control.FailOnce("/attributes", 404);
            Backend.Control.FailOnce("/attributes", 404);
        }
    }

    [Fact]
    public void Whoever_leaves_while_the_game_still_asks_for_his_things_leaves_none_to_the_next_player()
    {
        SignIn("Ingrid");
        PlainPreview.Show(VyxAvatarModel.Active);
        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        WaitFor("scene Divuv");
        // Two frames let the scene start its requests but leave the entry unfinished when the
        // logout comes.
        RunFrames(2);

        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        WaitFor("scene PreLogin");
        // An answer that arrives after the logout must not fill the profile again.
        Assert.False(MyProfile.Instance.HasAttributes);
    }

    /// <summary>
    /// Builds an item as the shop would offer it, not yet owned. Its id serves as listing id and
    /// sole type too, and it is tagged as a garment besides the given tags. The price is 30 soft
    /// coins even for a free item, so the tag alone has to keep that one out of the purchase.
    /// </summary>
    private static VyxAvatarItemRelation Item(string id, params string[] tags) => (VyxAvatarItemRelation)new VYXManagedContentFactory().CreateItemRelation(
        new ItemDescription
        {
            Id = id,
            Tags = [.. tags.Append(ItemTags.Garment).Select(tag => new ItemTag(tag))],
            AdditionalData = new ItemAdditionalData { GameData = new VYXGameData { Types = [id] } },
        },
        new ItemListing { Id = id, Price = new ListingPrice { Currency = "soft", SalesPrice = 30 } },
        inventoryRelation: null);

    /// <summary>Refuses the first purchase.</summary>
    private sealed class PickyShop : IManagedPurchaseService
    {
        public List<string> Asked { get; } = [];

        /// <summary>
        /// Throws so that a purchase by this route cannot go unnoticed.
        /// </summary>
        public Task PurchaseItemsAsyncNoUpdate(string profileId, IReadOnlyList<IItemRelation> items, string? gameId, CancellationToken token) =>
            throw new NotSupportedException();

        public Task<IReadOnlyList<IItemRelation>> PurchaseItemsAsync(
            string profileId, IReadOnlyList<IItemRelation> items, string? gameId, CancellationToken token)
        {
            // Recorded before the refusal, so refused purchases count as well.
            Asked.Add(string.Join(" ", items.Select(item => item.Item.Id)));
            if (Asked.Count == 1)
                throw new NotEnoughCurrencyException("soft");

            // Hands back the same items with an inventory id, "own shoes" for shoes, which is how
            // the avatar's items come to be owned.
            return Task.FromResult<IReadOnlyList<IItemRelation>>(
                [.. items.Select(item => new VYXManagedContentFactory().CreateItemRelation(item.Item, null, new InventoryRelation { Id = "own " + item.Item.Id }))]);
        }
    }
}
