/*
 * Plays through the features reserved for VIPs as a player without membership meets them: the
 * crowns that mark them, the colours she may mix but not keep, and the homes she may not move back
 * into. Crowns reads the marks visible in her game, and the first test gathers them over several
 * screens. The colour test repeats one pattern through its local function Leaves, which compares
 * the colours before mixing with those after leaving. Membership is granted at the backend,
 * fetched by BecomesAMember, and ended by moving the clock and calling LearnsTheTime.
 */
using Engine;
using Engine.Input;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Plays.Shops;

/// <summary>What is only for VIPs, as somebody meets it who is none.</summary>
public sealed class VipGatingPlays : IDisposable
{
    private const int Mirror = 700;

    /// <summary>The gift is golden, the packages say in words that they are for VIPs, and the others are no features but reasons to offer VIP.</summary>
    private static readonly VIPGatingEventType[] WithoutCrown =
    [
        VIPGatingEventType.BECOME_VIP_TO_ENTER_CHATROOM, VIPGatingEventType.BECOME_VIP_TO_OPEN_DAILY_VIP_GIFTS, VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP, VIPGatingEventType.VIP_BENEFITS_EVERYWHERE,
        VIPGatingEventType.PUBLISH_LOOK_DAILY_LIMIT, VIPGatingEventType.PUBLISH_ARTBOOK_DAILY_LIMIT, VIPGatingEventType.PUBLISH_MOVIE_DAILY_LIMIT,
        VIPGatingEventType.UPDATE_LOOK_DAILY_LIMIT, VIPGatingEventType.UPDATE_ARTBOOK_DAILY_LIMIT, VIPGatingEventType.UPDATE_MOVIE_DAILY_LIMIT,
    ];

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Each_feature_for_VIPs_has_its_crown_before_the_click_which_goes_and_comes_with_the_membership()
    {
        // No single screen shows all the crowns, so the set collects them from every screen passed
        // to See.
        var (anna, crowns) = (town.Shopper("Anna"), new HashSet<VIPGatingEventType>());
        See(anna.Clicks("World map").Clicks("My home").Sees("Move in"));
        anna.Clicks("Starlight").Sees("This home is for VIPs.").Shows("vip-home").Clicks("Cosy").Sees("Where would you like to live?");
        anna.Presses(Key.Escape).DoesNotSee("Move in").BeginsAPage().Clicks("icon_effect").Clicks("effect_stars");
        See(anna.Finds(() => ArtBookEditor.Instance!.TargetUGCElement is EffectElement).Waits(0.5));
        // The widget is added through the editor itself and selected, because its crown shows only
        // for the element in hand.
        anna.Does(static async () => ArtBookEditor.Instance!.SetSelectedElement((await ArtBookEditor.Instance.AddElement(new WidgetElementModel(UGCElementType.Widget)))!));
        See(anna.Waits(0.5));
        anna.Clicks("icon_text").PutsOnThePage("text_title").Types("Hello").Clicks("Letters");
        See(anna.Shows("vip-letters"));

        // She may try the style, but once the offer is closed the text has to be back at material
        // 1.
        anna.Clicks("Style").Sees("VIPs can decorate their texts").Presses(Key.Escape).DoesNotSee("VIPs can decorate their texts").Finds(() => Text().GetMaterialIndex() == 1);
        See(anna.Clicks("Recolour").Clicks("Swatch", skip: 4).Shows("vip-colours"));
        // A value added to the enum fails here until it either has a crown on one of these screens
        // or is listed in WithoutCrown.
        Assert.Equal(Enum.GetValues<VIPGatingEventType>().Except(WithoutCrown), crowns.Order());

        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromHours(1));
        anna.Does(BecomesAMember);
        anna.Until(() => Crowns(anna) is [_, ..] left ? "still sees the crown of " + string.Join(", ", left) : null);
        // Two hours are more than the one granted, so the crowns have to return.
        town.Backend.AdvanceClock(TimeSpan.FromHours(2));
        anna.LearnsTheTime().Until(() => Crowns(anna) is [] ? "sees no crown again" : null);

        void See(Player player) => crowns.UnionWith(Crowns(player));
    }

    /// <summary>
    /// A crown counts only if its parents are active as well, so those in closed panels are left
    /// out.
    /// </summary>
    private static VIPGatingEventType[] Crowns(Player player) =>
        [.. player.Ask(static () => App.Scenes.FindAll<VIPGating>().Where(crown => crown.SceneObject.ActiveInHierarchy).Select(crown => (int)crown.Feature).ToArray()).Select(feature => (VIPGatingEventType)feature)];

    [Fact]
    public void A_colour_that_he_only_mixes_goes_back_whichever_way_he_leaves_it()
    {
        var anna = town.Shopper("Anna").BeginsAPage().PutsASticker().Clicks("icon_shape").Waits(0.5).PutsOnThePage("shape_heart").Clicks("Recolour").Clicks("Swatch", skip: 4);
        Leaves(ColoursOfTheHeart, () => anna.Presses(Key.Escape));
        Leaves(ColoursOfTheHeart, () => anna.ClicksAt(200, 620));
        Leaves(ColoursOfTheHeart, () => anna.ClicksAt(440, 360));
        Leaves(ColoursOfTheHeart, () => anna.Clicks("Use").Sees("Only VIPs can mix colours").Clicks("Back"));
        Leaves(ColoursOfTheHeart, () => anna.Clicks("Save").Sees("What is your page called?").Clicks("Cancel"));

        // A ready swatch is not a VIP colour, so this purchase goes through, and 500 - 25 leaves
        // 475 coins.
        anna.Clicks("icon_text").PutsOnThePage("text_bubble").Types("Hi!").Clicks("Recolour").Clicks("Swatch", skip: 4).Clicks("Use").Finds(() => !ShopItemPurchaseRequirements.IsVipColor(ArtBookEditor.Instance!.TargetUGCElement!.GetModel()!.ItemRelation!)).Clicks("BuyBtn").Sees("Buy for 25?").Waits(0.5).Clicks("BuyBtn").HasCoins(475);
        anna.PutsOnThePage("text_title").Types("anna@example.com").ClicksAt(200, 620).Sees("help somebody find you outside the game").Finds(() => App.Scenes.Find<GenericNotificationPopup>()!.RectTransform.GetViewportRect(Managers.UIManager.Camera).YMax < 0.2f).Shows("page-words-hidden");
        // The coloured paper is abandoned with the page, so the next page has to begin white.
        anna.Clicks("icon_picture").Clicks("3528").Clicks("Recolour").Clicks("Swatch", skip: 7).Finds(() => !IsWhite()).Clicks("Back").Clicks("Leave").BeginsAnother().Finds(() => IsWhite());

        anna.Clicks("Back").Clicks("Movies").BeginsAnother().Clicks("icon_shape").Waits(0.5).PutsOnThePage("shape_heart");
        Leaves(ColoursOfTheHeart, () => anna.Clicks("New clip").Has(clips: 2));

        anna.Clicks("Back").Clicks("Leave").Clicks("Close").OpensWithProp(Mirror).Clicks("Girls").Finds(() => VyxAvatarModel.Active != null).TriesOn("tag_top", "top_dino").Clicks("Swatch", skip: 4).Waits(0.3);
        // Choosing another item and coming back must also drop the mixed colour.
        Leaves(ColoursOfTheHoodie, () => anna.Clicks("dress_ball").Waits(0.5).Clicks("top_dino"));
        Leaves(ColoursOfTheHoodie, () => anna.Clicks("BuyBtn").Sees("Only VIPs can mix colours").Clicks("Back"));
        anna.Clicks("BuyBtn").Finds(() => VyxAvatarModel.Active!.GetAllItems().Exists(item => item.ItemId == "top_dino" && ((VYXItemRelation)item).IsOwned()));

        // Mixes a colour, leaves it in the given way and waits until the former colours are back.
        // The item has to be there already, and for the wardrobe it has to be selected too.
        void Leaves(Func<string> colours, Action leave)
        {
            // Two delegates made from the same static method are equal, so this tells the heart
            // from the hoodie. The heart is selected afresh because some ways of leaving drop the
            // selection.
            if (colours == ColoursOfTheHeart)
                anna.Does(SelectsTheHeart).Clicks("Recolour");
            var former = anna.Waits(0.3).Ask(colours);
            // Waits until the colour has really changed, for otherwise the check after leaving
            // would pass without anything having been mixed.
            anna.Clicks("MixColor").Waits(0.3).PointsAt("Hue").DragsBy(90f, 0f).Until(() => anna.Ask(colours) == former ? "does not see the colour that she mixes" : null);
            leave();
            anna.Until(() => anna.Ask(colours) == former ? null : "still sees the colour that she has only mixed");
        }
    }

    /// <summary>
    /// The pattern asks for exactly one colour, so paper with several does not count as white.
    /// </summary>
    private static bool IsWhite() => ((ColorableUGCElement)ArtBookEditor.Instance!.BackgroundElement!).GetColors() is [var paper] && paper == Color.White;

    /// <summary>
    /// Single throws unless there is exactly one heart, so a test must not put a second one within
    /// sight of the search.
    /// </summary>
    private static ColorableUGCElement Heart() => App.Scenes.FindAll<ColorableUGCElement>().Single(element => element.GetModel()?.ItemRelation?.ItemId == "shape_heart");

    /// <summary>
    /// Joined into one text so that two readings can be compared by value.
    /// </summary>
    private static string ColoursOfTheHeart() => string.Join(" ", Heart().GetColors()!);

    private static Task SelectsTheHeart()
    {
        ArtBookEditor.Instance!.SetSelectedElement(Heart());
        return Task.CompletedTask;
    }

    /// <summary>
    /// Gives no colours while another item is selected, so the wait in Leaves goes on until
    /// top_dino is chosen again.
    /// </summary>
    private static string ColoursOfTheHoodie() => Selection.Item is VYXItemRelation { ItemId: "top_dino" } hoodie ? string.Join(" ", hoodie.Colors) : "";

    [Fact]
    public void Who_was_a_VIP_is_warned_before_he_leaves_a_home_that_is_only_for_VIPs()
    {
        var anna = town.Registered("Anna");
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromHours(1));
        anna.Does(BecomesAMember).MovesIn("Starlight").Clicks("Done").Sees("Another style");
        town.Backend.AdvanceClock(TimeSpan.FromHours(2));

        // The home stays hers after the membership has ended, but leaving it cannot be undone,
        // hence the question. Answering No must bring her back to where she was.
        anna.LearnsTheTime().Waits(1.5).Clicks("Another style").Clicks("Cosy").Clicks("Move in").Sees("you can't move back in later").Shows("vip-home-question").Clicks("No").Sees("Another style");

        // All three colours of the sofa are in reach beside the other buttons.
        anna.Clicks("Shop").Waits(0.5).Places("sofa_cloud").Clicks("Recolour").Clicks("Layer", skip: 2).Clicks("Swatch", skip: 8).Clicks("Mine").DoesNotSee("Use");
    }

    /// <summary>
    /// A grant changes the backend only, and this makes the game fetch it.
    /// </summary>
    private static Task BecomesAMember() => Controllers.Get<MembershipController>().UpdateCurrentUserMembership(default);

    /// <summary>
    /// Needs a text to be the selected element, since the cast throws on any other kind.
    /// </summary>
    private static UGCTextElement Text() => (UGCTextElement)ArtBookEditor.Instance!.TargetUGCElement!;
}
