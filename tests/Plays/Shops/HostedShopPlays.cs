/*
 * Sets up hosts for shop parts in code, since no prop opens them here: an editor that checks for
 * unowned items before saving, a conversation's shop page, a friend selector and a layout that
 * frames two shops. The helpers at the end build these hosts inside the running game, and the
 * plays then click through them as a player would. Results come back through the wallet, the
 * carried item, a setting or the editor's count of saves.
 */
using Engine;
using Engine.UI;
using LocalBackend;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Shops;

/// <summary>The parts of shops that editors and conversations put on the screen, here over a room.</summary>
public sealed class HostedShopPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_creation_is_saved_only_when_all_in_it_is_bought_or_taken_off()
    {
        var anna = town.Anybody("Anna").Does(() => Editor.Open());

        // The 90 is the sum for both things in use, so with the rose at 40 the pinwheel costs 50.
        // Closing the list gives up the attempt, and Finish has to be called again.
        anna.Does(() => Editor.Finish()).Clicks("Show me").Sees("Rose").Sees("90").Shows("buy-or-remove").Clicks("Close list").DoesNotSee("Rose");
        anna.Does(() => Editor.Finish()).Clicks("Show me").Sees("Rose");
        town.Backend.Fail("purchase");
        anna.ExpectsErrors("UnknownPurchaseException").ExpectsErrors("PurchaseItemsRequest").Clicks("Buy all").Clicks("OK").Sees("90");
        // After the failed purchase nothing may have been saved.
        Assert.Equal(0, anna.Ask(() => App.Scenes.Find<Editor>(false)!.Saves));

        // The button with the price 40 buys the rose alone, and Remove takes off the pinwheel.
        // Only when neither is left open does the single save follow, with 460 coins remaining.
        anna.Clicks("40").DoesNotSee("Rose").DoesNotSee("90").Clicks("Remove").DoesNotSee("Buy all");
        anna.Finds(() => App.Scenes.Find<Editor>(false)!.Saves == 1 && DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 460);
    }

    [Fact]
    public void The_shop_of_a_conversation_hands_over_what_is_bought()
    {
        using var fair = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });
        // AdvanceClock takes a span, so the present time is subtracted from the wanted moment.
        // Choosing the following year keeps the span positive whatever the day on which the test
        // runs.
        fair.Backend.AdvanceClock(new DateTimeOffset(fair.Backend.Now.Year + 1, 2, 8, 12, 0, 0, TimeSpan.Zero) - fair.Backend.Now);
        var anna = fair.Registered("Anna").Does(() => OpenConversationPage());

        anna.Clicks("40").Sees("Paper plane").Clicks("BuyBtn").Finds(() => Controllers.Get<CarriableController>().CurrentCarriable?.Asset == "paper_plane");
        // After the sale the plane's buy button is gone while an article for 50 remains on offer.
        anna.DoesNotSee("BuyBtn").Sees("50").Shows("conversation-shop").Does(() => CloseConversationPage());
    }

    [Fact]
    public void A_friend_is_picked_by_his_avatar_and_a_click_outside_cancels()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        // The ids are read while both games run. The friendship is made with both closed, so that
        // Anna's next start already finds it.
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        benny.ClosesTheGame();
        anna.ClosesTheGame();
        town.Backend.Befriend(annaId, bennyId);

        anna.StartsTheGame().StandsIn().Does(() => PickAFriend()).Sees("Benny").Shows("friend-selector").ClicksAt(40, 360).DoesNotSee("Pick a friend");
        Assert.Equal("", anna.Ask(() => App.Settings.GetText("picked")));
        anna.Does(() => PickAFriend()).Clicks("Benny").DoesNotSee("Pick a friend").Finds(() => App.Settings.GetText("picked") == "Benny");
    }

    /// <summary>
    /// The same steps run for two ways to configure the pair of shops: an initializer with a matrix
    /// of labels plus a separate layout controller, or one initializer that does both.
    /// </summary>
    [Theory]
    [InlineData("""
        { "type": "ShopInitializer", "fields": { "autoInitialize": true, "shopConfigMatrix": { "columnLabels": ["Inventory", "Shop"], "rows": [["animations_inventory", "animations_shop"]] } } },
        { "type": "ShopWithLoadableLayoutController", "fields": { FRAME, "shopTogglesGroup1": [{ "mappingLabel": "Shop", "buttonName": "Overlay Button", "useTween": true }] } }
        """)]
    [InlineData("""
        { "type": "ShopInLoadableLayoutInitializer", "fields": { FRAME, "buttonAndShopConfigMappings": [
          { "shopConfigName": "animations_inventory" }, { "shopConfigName": "animations_shop", "buttonName": "Overlay Button" }] } }
        """)]
    public void A_layout_frames_shops_switches_between_them_and_closes_them(string components)
    {
        // These fields are common to both setups and replace the word FRAME in the components,
        // before the result goes into the host's JSON.
        var frame = """
            "genericShopController": "#host", "containingLayoutId": "63efbada-df0e-4a8d-ac3c-22cbb4482825", "shopContainerName": "Friends", "closeButtonName": "Close selector"
            """;
        // With two dollar signs only double braces insert a value, so the single braces of the
        // JSON can stand as they are.
        var host = $$"""
            { "name": "Host", "id": "host", "components": ["ChatroomAnimationShopToAvatarBinder",
              { "type": "GenericShopController", "fields": { "shopHandlerFactory": "config/shop_handler_factory", "binder": "#host" } }, {{components.Replace("FRAME", frame)}}] }
            """;
        var anna = town.Anybody("Anna").Does(() => Task.FromResult(Template.Parse(host, "host").Instantiate()));

        // The click hits the layout's Overlay Button, which switches from the inventory with the
        // disco dance to the shop with the robot dance.
        anna.Sees("Disco dance").DoesNotSee("Robot dance").ClicksAt(40, 360).Sees("Robot dance").Clicks("Close selector").DoesNotSee("Robot dance");
        anna.Finds(() => App.Scenes.Find<GenericShopController>(true) is null);
    }

    /// <summary>
    /// Returns as soon as the selector exists and does not wait for a choice. The chosen name is
    /// left in the setting "picked", where the play reads it, and the selector is disposed on
    /// choosing as well as on cancelling.
    /// </summary>
    private static Task PickAFriend()
    {
        var selector = new FriendAvatarSelector();
        selector.OnCancelled += selector.Dispose;
        selector.OnAvatarSelected += friend =>
        {
            App.Settings.Set("picked", friend.Name!);
            selector.Dispose();
        };
        return Task.CompletedTask;
    }

    /// <summary>
    /// The page must report that it is ready before PageOpened is called, hence the wait between
    /// the two.
    /// </summary>
    private static async Task OpenConversationPage()
    {
        var page = App.Resources.Load<Template>("templates/physical_shop_page").Instantiate(Managers.UIManager.GetLayer("Back")).Get<PhysicalShop>()!;
        await page.WaitTillReady(default);
        page.PageOpened();
    }

    private static Task CloseConversationPage()
    {
        App.Scenes.Find<PhysicalShop>()!.SceneObject.Destroy();
        return Task.CompletedTask;
    }

    /// <summary>Uses a rose and a pinwheel that are not the player's.</summary>
    private sealed class Editor : ShopAndUGCEditorBinderBase
    {
        /// <summary>
        /// What the editor claims to use. It is filled in Open after the component is added, and
        /// the buy-or-remove flow gets it through GetModelsInUse.
        /// </summary>
        private IReadOnlyList<VYXItemRelation> inUse = [];

        /// <summary>
        /// Rises only through SaveUGC, so it tells whether and how often the flow let the creation
        /// be saved.
        /// </summary>
        public int Saves { get; private set; }

        /// <summary>
        /// Builds the editor under the Back layer, gives it two goods of the flower stand, adds the
        /// controller for buying or removing, and sets a basket of its own as the current one. It
        /// has to finish before Finish is called, which looks for that controller in the scene.
        /// </summary>
        public static async Task Open()
        {
            var place = new SceneObject("Editor", Managers.UIManager.GetLayer("Back"), rect: true) { Layer = LayerTable.UI };
            ((RectTransform)place.Transform).SizeDelta = new(900f, 700f);
            var shop = await Services.Require<IManagedShopService>().LookUpShop("shop_vyx2_carriables_flower_stand", null, default);
            var goods = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, null, 1, 100, default);
            place.AddComponent<Editor>().inUse = [.. goods.Cast<VYXItemRelation>().Where(item => item.ItemId is "rose" or "pinwheel")];
            (place.AddComponent<BuyOrRemoveController>().PopupController = new ShopPopupController()).Initialize(place.Transform);
            Managers.GlobalValuesManager.Set<CurrentBasket>(new BasketModel("editor"));
        }

        /// <summary>
        /// Only starts the flow and returns at once; whether a save follows depends on what the
        /// player then clicks.
        /// </summary>
        public static Task Finish()
        {
            App.Scenes.Find<BuyOrRemoveController>()!.StartBuyOrRemoveFlow();
            return Task.CompletedTask;
        }

        public override void ItemRendererClicked(VYXItemRelation itemRelation) => itemRelation.Select();

        public override IReadOnlyList<VYXItemRelation> GetModelsInUse() => inUse;

        public override void SaveUGC() => Saves++;

        protected override void ResetSelectionAndUsage() => Selection.Item = null;
    }
}
