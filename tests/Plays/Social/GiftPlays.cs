/*
 * Plays gifts from choosing to thanking, with the sender's and receiver's games on one backend.
 * Equip prepares a wardrobe while the player is away, the gift window picks and checks thing and
 * message, and the receiver unwraps from the gift centre or from a card on the bar. Answers are
 * lost, requests fail and buttons are clicked twice on purpose, and the number of things owned
 * afterwards tells whether a gift was moved exactly once. The small helpers at the end read the
 * state of the windows, and several give null or false until it is loaded, so that Finds can wait
 * on them.
 */
using Engine;
using Engine.Input;
using Vyx2.Quests;
using Vyx2.Shops;
using Vyx2.Social;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Social;

public sealed class GiftPlays : IDisposable
{
    /// <summary>
    /// Each of Anna's three things meets another rule: the hoodie can be given, the jacket is meant
    /// for the other gender, and the dress costs diamonds. Verdict puts these differences into
    /// words.
    /// </summary>
    private const string Hoodie = "girl_top_hoodie";
    private const string BoysJacket = "boy_jacket_denim";
    private const string DiamondDress = "girl_top_starlight";
    private const string IceCream = "icecream";
    /// <summary>
    /// Names the field itself and not the text in it, so it still fits after something has been
    /// typed.
    /// </summary>
    private const string MessageBox = "Gift message";

    private readonly Town town = new();

    /// <summary>The day's gifts are counted until midnight.</summary>
    public GiftPlays()
    {
        // Leaves each test at least a quarter of an hour before the count starts anew. At 23:46
        // the clock moves to 00:02; at 23:45 sharp nothing happens and 15 minutes remain.
        if (town.Backend.Now.UtcDateTime.TimeOfDay > new TimeSpan(23, 45, 0))
            town.Backend.AdvanceClock(TimeSpan.FromMinutes(16));
    }

    public void Dispose() => town.Dispose();

    /// <summary>
    /// Follows one hoodie from Anna to Benny through two lost answers and a double click. It must
    /// exist once at the end, whatever either game was told on the way.
    /// </summary>
    [Fact]
    public void Annas_hoodie_reaches_Benny_once_though_he_is_away_and_answers_are_lost()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        // The button is hidden while he has no gifts. He leaves before his level is raised, so
        // that no popup about it gets in the way.
        benny.Finds(() => GiftCenterNotificationController.Instance.GiftCenterButton is { SceneObject.ActiveSelf: false }).ClosesTheGame();
        town.Backend.RaiseTo(bennyId, level: 8);
        Equip(anna, Hoodie, BoysJacket, DiamondDress);
        town.Backend.Befriend(annaId, bennyId);

        anna.OpensProfileOf(bennyId).Clicks("Give a gift").Sees("You can give 3 gifts today").Finds(() => !CanSend()).Shows("gift-empty");
        // Asks for == false because IsGrey is null until the hoodie has a cell. The count of
        // filled cells keeps the picture from being taken of a half-loaded list.
        anna.Clicks("Pick a gift").PointsAt(Hoodie).Finds(() => IsGrey(Hoodie) == false && App.Scenes.FindAll<GiftInventoryItemRenderer>().Count(cell => cell.Model is not null) > 2).Sees("Only a VIP can receive").Shows("gift-selector");
        // Takes a shoe from the outfit she is really wearing, so the check does not depend on what
        // new players are dressed in.
        var worn = anna.StoredOutfitOf(anna).First(item => item.Contains("shoe"));
        anna.Finds(() => IsGrey(worn) == true).Clicks(worn).Sees("wearing or using").Clicks("OK").Clicks("tag_emote").Clicks("Wave").Sees("from the start").Clicks("OK");
        anna.Finds(() => Verdict(DiamondDress) == "ItemCostsDiamonds" && Verdict(BoysJacket) == "CanBeGivenAway, for the other gender");
        // The messages are tried from harmless to serious: a rude word is masked, a long number is
        // turned down, and her own password gets a warning before it is masked. Markup is allowed,
        // but Benny must later read the tags as plain text.
        anna.Clicks("tag_garment").Clicks(Hoodie).Types("For you, idiot", into: MessageBox).Clicks("Send").Sees("For you, #####").Shows("gift-filtered");
        anna.Types("Call 0171 1234567", into: MessageBox).Clicks("Send").Sees("Leave out long numbers").Shows("gift-unsafe").Presses(Key.Escape);
        anna.Types($"It is {Player.Password}", into: MessageBox).Clicks("Send").Sees("looks like your password").Shows("gift-password").Clicks("I understand").Sees("It is ###");
        anna.Types("For me", into: MessageBox).Clicks("Send").Sees("will go to Benny").Shows("gift-confirmation").Presses(Key.Escape);
        anna.Types("<b>For you</b>", into: MessageBox).Clicks("Send").Sees("will go to Benny");

        // The gift goes through but its answer is lost, and Confirm is hit twice in one frame
        // besides. Neither may send a second hoodie.
        town.Backend.LoseAnswerOnce("mutation GiveGifts");
        anna.ExpectsErrors("GiveGiftEdgeRequest").ClicksTwiceInOneFrame("Confirm").Sees("on its way to Benny").Waits(0.5).Picture("gift-banner");
        anna.Has(0, Hoodie).DoesNotSee("on its way").OpensProfileOf(annaId).Clicks("My gifts").Sees("No gift is waiting").Shows("gift-centre-empty");
        anna.Clicks("Sent").Sees("To Benny").Shows("gift-centre-sent").Clicks("View").Sees("You sent a gift").Finds(() => ShowsItem()).Shows("gift-sent");
        // While it is wrapped, the hoodie is out of Anna's hands and not yet in Benny's, so
        // neither of them may own it.
        Assert.DoesNotContain(Hoodie, town.Backend.ItemsOf(annaId).Concat(town.Backend.ItemsOf(bennyId)));

        benny.StartsTheGame().StandsIn().Finds(() => GiftCenterNotificationController.Instance.IsShowingNotifications()).Shows("gift-badge");
        benny.Clicks("Gifts").Sees("From Anna").Shows("gift-centre-new").Clicks("Open").Sees("You got a gift").Sees("<b>For you</b>").Shows("gift-wrapped");
        // The same loss on the receiving side: the gift is opened, the answer does not arrive, and
        // Benny must still end up with one hoodie and see it.
        town.Backend.LoseAnswerOnce("mutation OpenGift");
        benny.UnwrapsTheGift().Sees("Say thanks").Finds(() => ShowsItem()).Has(1, Hoodie).Shows("gift-opened");
        benny.Clicks("Say thanks").Finds(() => Messenger.IsOpenWith(annaId)).Clicks("Close");
        benny.Sees("No gift is waiting").DoesNotSee("Say thanks").Finds(() => !GiftCenterNotificationController.Instance.IsShowingNotifications());
        benny.Clicks("Received").Sees("From Anna").Clicks("Close gifts");

        benny.OpensProfileOf(annaId).Clicks("Give a gift").Clicks("Pick a gift").Clicks(Hoodie).Clicks("Send").Clicks("Give it").Sees("pass it on in").Shows("gift-wait");
        Assert.Single(town.Backend.ItemsOf(bennyId), Hoodie);
        // Counts over the whole backend, not just for the two players, so a copy left with anybody
        // else would be noticed.
        Assert.Equal(1, town.Backend.CountLastingItems()[Hoodie]);
    }

    [Fact]
    public void Carla_has_nothing_to_give_before_she_has_bought_something_and_no_words_for_who_reads_none()
    {
        var carla = town.Registered("Carla");
        // She does own a chair, yet the selector must send her to the shop. The hint is thus
        // tested against a thing that cannot be given, not against an empty wardrobe.
        Equip(carla, "chair_heart");
        var dora = town.Backend.AddLookalike(carla.ProfileId, "Dora");
        // Closes the gift with a message in it. It must be there again when the window is opened
        // for the same receiver.
        carla.OpensProfileOf(dora).Clicks("Give a gift").Types("For the nicest", into: MessageBox).Clicks("Close the gift");
        carla.OpensProfileOf(dora).Clicks("Give a gift").Sees("For the nicest").Sees("You can give 3 gifts today").Clicks("Pick a gift").Sees("in the shop first").Shows("gift-nothing").Speaks("de_de").Sees("im Laden").Shows("gift-nothing-de");
        carla.Clicks("Back to the gift").DoesNotSee("im Laden").Types("Für dich", into: MessageBox).Speaks("en_us");
        // The mute comes while the window is open with a message typed. The text has to go, but
        // the gift can still be sent without words.
        town.Backend.Sanction(carla.ProfileId, "muteforminutes", TimeSpan.FromHours(3));
        carla.Sees("No chat for").Presses(Key.Escape).Sees("Send your gift without a message").DoesNotSee("Für dich").Shows("gift-muted").Clicks("Close the gift");

        carla.OpensProfileOf(town.Backend.AddLookalike(carla.ProfileId, "Emil", isGuest: true)).Clicks("Give a gift").Sees("your gift goes without words").Shows("gift-without-words");
    }

    [Fact]
    public void Anna_gives_ice_creams_until_the_day_is_used_up_and_Benny_opens_one_from_its_card()
    {
        var (anna, benny) = (town.Registered("Anna", onPhone: true), town.Registered("Benny"));
        var bennyId = benny.ProfileId;
        Equip(anna, IceCream, IceCream, IceCream, IceCream, IceCream);
        town.Backend.Befriend(anna.ProfileId, bennyId);
        anna.OpensProfileOf(bennyId).Speaks("de_de").Clicks("Give a gift").Sees("heute 3 Geschenke");
        anna.Clicks("Pick a gift").Clicks("tag_handheld").PointsAt(IceCream).Shows("gift-selector-de").Clicks(IceCream);
        anna.Types("Lass es dir schmecken", into: MessageBox).Shows("gift-send-de").Clicks("Senden").Sees("Für Benny").Shows("gift-confirmation-de");

        // First a real failure, then a double click on the second try. Of five ice creams four
        // must be left: the failure costs none and the double click one.
        town.Backend.Fail("mutation GiveGifts");
        anna.ExpectsErrors("GiveGiftEdgeRequest").Clicks("Confirm").Sees("schiefgegangen").Clicks("OK").ClicksTwiceInOneFrame("Confirm").Sees("unterwegs zu Benny").Has(4, IceCream);

        benny.Finds(() => Controllers.Get<ActivityBarController>().ActivityBarItemModels.Values.Any(friend => friend.GetActivityType() == ActivityType.GIFT_RECEIVED));
        // Twenty roses arrive after Anna's gift and lie in front of it. "Claim" on her card must
        // still open hers and not the newest.
        town.Backend.AddGifts(giverId: null, bennyId, [.. Enumerable.Repeat("rose", 20)]);
        benny.Clicks("Friend on the bar").Sees("Anna has sent you a gift").Clicks("Claim").Sees("From Anna").Sees("Lass es dir schmecken").Shows("gift-from-card");
        benny.UnwrapsTheGift().Sees("Say thanks").Finds(() => ShowsItem()).Has(1, IceCream).Shows("gift-opened-wide").Presses(Key.Escape).DoesNotSee("Say thanks");

        // One gift was sent above, so the loop adds the second and third. That uses up the day's
        // three and leaves two of the four ice creams.
        for (var given = 1; given < 3; given++)
            anna.GivesAway(IceCream, bennyId);
        anna.Clicks("Give a gift").Sees("morgen").Shows("gift-limit-de").Clicks("OK").DoesNotSee("Etwas schenken").Has(2, IceCream);
    }

    [Fact]
    public void Nobody_is_asked_to_thank_who_has_blocked_him_or_whom_he_has_blocked()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var carla = town.Backend.AddLookalike(anna.ProfileId, "Carla");
        town.Backend.AddGifts(anna.ProfileId, benny.ProfileId, Hoodie);
        town.Backend.AddGifts(carla, benny.ProfileId, Hoodie);
        // The first name is the one who blocks. Anna has blocked Benny and Benny has blocked
        // Carla, which covers both directions with one gift each.
        town.Backend.Block(anna.ProfileId, benny.ProfileId);
        town.Backend.Block(benny.ProfileId, carla);

        // The gifts were put straight into the backend, so he needs a new connection to hear of
        // them.
        benny.LosesTheLine().Clicks("Gifts").Sees("From Anna");
        // The number is both the round and the count of hoodies he must own after it. Both gifts
        // can be kept, but neither may ask for thanks.
        foreach (var opened in (int[])[1, 2])
            benny.Clicks("Open").UnwrapsTheGift().Has(opened, Hoodie).Finds(() => ShowsItem()).DoesNotSee("Say thanks").Presses(Key.Escape).DoesNotSee("You got a gift");
    }

    [Fact]
    public void Benny_pages_through_many_gifts_and_tries_again_what_has_failed()
    {
        var benny = town.Registered("Benny");
        var bennyId = benny.ProfileId;
        var carla = town.Backend.AddLookalike(bennyId, "Carla");
        // The gift without a giver is added first and is therefore the oldest, behind Carla's 29.
        // Together they make the 30 rows counted below.
        town.Backend.AddGifts(giverId: null, bennyId, Hoodie);
        town.Backend.AddGifts(carla, bennyId, [.. Enumerable.Repeat(IceCream, 29)]);

        // He hears of them when his connection is back.
        benny.LosesTheLine().Finds(() => GiftCenterNotificationController.Instance.IsShowingNotifications());
        benny.Clicks("Gifts").Sees("From Carla");
        // Fails a single time, so the first click on "Sent" shows the error and the second must
        // load the list.
        town.Backend.FailOnce("query GetGiftHistory", status: 400);
        benny.ExpectsErrors("GetGiftHistoryEdgeRequest", "OpenGiftEdgeRequest").Clicks("Sent").Sees("Something went wrong").Clicks("Sent").Sees("from level 8");
        benny.Does(() =>
        {
            Controllers.Get<GiftsControllerOverride>().GivenGiftEventReceived();
            return Task.CompletedTask;
        }).Waits(1).Sees("from level 8");
        benny.Clicks("Received").Sees("nothing here yet").Clicks("New").Sees("From Carla").PointsAt(640, 450);
        // The wheel turns once per attempt until the oldest gift comes into view. Null means done;
        // any other text says what is still missing.
        benny.Until(() => benny.TurnsTheWheel(-5).Texts.Any(text => text.Contains("who has left")) ? null : "does not reach the oldest gift");
        benny.Finds(() => Rows().ModelsCount == 30).Shows("gift-centre-many");

        town.Backend.FailOnce("mutation OpenGift", status: 400);
        // A failed opening must close the box and hand nothing over. The gift stays waiting, so
        // the next line opens the same one and gets the hoodie.
        OpensTheOldest(benny).UnwrapsTheGift().Sees("Something went wrong").Clicks("OK").DoesNotSee("You got a gift").Has(0, Hoodie);
        OpensTheOldest(benny).UnwrapsTheGift().Finds(() => ShowsItem()).Has(1, Hoodie).DoesNotSee("Say thanks").Shows("gift-from-nobody").Presses(Key.Escape);

        // Two whole pages of the history have nothing that he has opened.
        benny.ResizesTheWindow(900, 900).Clicks("Received").Sees("who has left").Shows("gift-centre-square");

        // The game has no such thing in its catalogue any more, but viewing the gift must still
        // show some picture.
        town.Backend.AddGifts(bennyId, carla, "sold_no_more");
        benny.Clicks("Sent").Sees("To Carla").Clicks("View").Finds(() => ShowsItem()).Shows("gift-unknown");
    }

    [Fact]
    public void The_host_says_one_thing_after_the_other_and_a_tap_ends_a_banner_that_leads_somewhere()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().Does(() =>
        {
            var host = Controllers.Get<HostNotificationPopupHandler>();
            host.IsPause = true;
            host.Open(Notice("Benny", HostNotificationDispatchType.DailyQuest));
            host.Open(Notice("Carla", HostNotificationDispatchType.None));
            host.IsPause = false;
            // The pause is lifted a second time while Benny's banner is already on its way. That
            // must not bring out Carla's on top of it.
            host.IsPause = false;
            return Task.CompletedTask;
        });

        // A banner has slid in completely when its X is 0. The texts are checked after that, when
        // one of the two must be showing alone.
        anna.Finds(() => App.Scenes.FindAll<HostNotificationView>().Any(view => view.Container.AnchoredPosition.X == 0)).Sees("to Benny").DoesNotSee("to Carla");
        anna.Clicks("Follow the banner").Sees("to Carla").DoesNotSee("to Benny");

        static HostNotificationData Notice(string name, HostNotificationDispatchType leadsTo) => new()
        {
            Locale = "VYX2_GIFTS_GIFTSENTNOTIFICATION", FormatItems = [name], HostImage = "img_host_notification_giftsent", TimeToExist = 600, DispatchType = leadsTo,
        };
    }

    private static ItemList Rows() => Managers.UIManager.GetInstance<ItemListUI>("gifts")!.GetItemList()!;

    /// <summary>
    /// Takes the last of the first 30 waiting gifts, which is the oldest as long as no more than 30
    /// are waiting. The box is opened directly, without scrolling to its row.
    /// </summary>
    private static Player OpensTheOldest(Player player) => player.Does(async () =>
    {
        var waiting = await Services.GiftsService.CheckGifts(30, cursor: null, default);
        OpenGiftBoxPopup.Open(waiting!.GiftPages[^1], "Back");
    });

    /// <summary>
    /// Gives null while the player's things or the rules are still loading, so that Finds tries
    /// again; reading Result does not block once the task has completed. The jacket gives
    /// "CanBeGivenAway, for the other gender": the reason and the gender are two separate answers.
    /// A thing she does not own makes First throw.
    /// </summary>
    private static string? Verdict(string itemId)
    {
        if (Player.OwnThings() is not { IsCompletedSuccessfully: true } owned || GiftSelectionRules.Instance is not { } rules)
            return null;

        var item = (VYXItemRelation)owned.Result.First(one => one.Item.Id == itemId);
        rules.CanItemBeGivenAway(item, out var reason);
        return rules.ItemIsOppositeGenderOfReceiver(item) ? $"{reason}, for the other gender" : $"{reason}";
    }

    /// <summary>
    /// Three answers: null when no cell shows the thing, otherwise whether its grey cover is
    /// visible. Compare with true or false, since null fits neither.
    /// </summary>
    private static bool? IsGrey(string itemId) =>
        App.Scenes.FindAll<GiftInventoryItemRenderer>().FirstOrDefault(cell => cell.GetItemRelation()?.ItemId == itemId)?.GetComponentById("grey")!.Visible;

    private static bool CanSend() => Managers.UIManager.GetInstance<ButtonUI>("send")!.Button.IsInteractable;

    /// <summary>
    /// The picture must be visible, not just present, so a wait on this ends when the thing can
    /// really be seen.
    /// </summary>
    private static bool ShowsItem() => App.Scenes.FindAll<ImageRawUI>().Any(image => image.Name == "item picture" && image.Visible);

    /// <summary>While she is away, so that no popup greets her new level.</summary>
    private void Equip(Player player, params string[] items)
    {
        var id = player.ProfileId;
        player.ClosesTheGame();
        town.Backend.RaiseTo(id, level: 8);
        // A name given several times is granted several times: five ice creams in the list are
        // five to give away.
        foreach (var item in items)
            town.Backend.GrantItem(id, item);
        // The new start loads the level and the things granted meanwhile. The next step begins
        // when the player stands in a room.
        player.StartsTheGame().StandsIn();
    }
}
