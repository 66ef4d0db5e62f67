using Engine;
using Engine.Input;
using Vyx2.Social;
using Zephra.Core;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Social;

public sealed class GiftPlays : IDisposable
{
    private const string Hoodie = "girl_top_hoodie";
    private const string Jacket = "girl_jacket_denim";
    private const string IceCream = "icecream";
    private const string MessageBox = "Gift message";

    private readonly Town town = new();

    /// <summary>The day's gifts are counted until midnight.</summary>
    public GiftPlays()
    {
        if (town.Backend.Now.UtcDateTime.TimeOfDay > new TimeSpan(23, 45, 0))
            town.Backend.AdvanceClock(TimeSpan.FromMinutes(16));
    }

    public void Dispose() => town.Dispose();

    [Fact]
    public void Annas_hoodie_reaches_Benny_once_though_he_is_away_and_answers_are_lost()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        benny.Finds(() => GiftCenterNotificationController.Instance.GiftCenterButton is { SceneObject.ActiveSelf: false }).ClosesTheGame();
        town.Backend.Befriend(annaId, bennyId);
        town.Backend.Reward(bennyId, fame: 100);
        Equip(anna, Hoodie, Jacket);

        anna.OpensProfileOf(bennyId).Clicks("Give a gift").Sees("You can give 3 gifts today").Finds(() => !CanSend()).Shows("gift-empty");
        anna.Clicks("Pick a gift").PointsAt(Hoodie).Shows("gift-selector");
        var worn = town.Backend.ItemsOf(annaId).First(item => item.Contains("top_") && item != Hoodie);
        anna.Clicks(worn).Sees("wearing or using").Clicks("OK").Clicks("tag_emote").Clicks("Wave").Sees("from the start").Clicks("OK");
        anna.Clicks("tag_garment").Clicks(Hoodie).Types("For you, idiot", into: MessageBox).Clicks("Send").Sees("For you, #####").Shows("gift-filtered");
        anna.Types("For me", into: MessageBox).Clicks("Send").Sees("will go to Benny").Shows("gift-confirmation").Presses(Key.Escape);
        anna.Types("<b>For you</b>", into: MessageBox).Clicks("Send").Sees("will go to Benny");

        town.Backend.LoseAnswerOnce("edgegifts");
        anna.ExpectsErrors("GiveGiftEdgeRequest").ClicksTwiceInOneFrame("Confirm").Sees("on its way to Benny").Waits(0.5).Picture("gift-banner");
        anna.Has(0, Hoodie).DoesNotSee("on its way").OpensProfileOf(annaId).Clicks("My gifts").Sees("No gift is waiting").Shows("gift-centre-empty");
        anna.Clicks("Sent").Sees("To Benny").Shows("gift-centre-sent").Clicks("View").Sees("You sent a gift").Finds(() => ShowsItem()).Waits(1).Shows("gift-sent");
        Assert.DoesNotContain(Hoodie, town.Backend.ItemsOf(annaId).Concat(town.Backend.ItemsOf(bennyId)));

        benny.StartsTheGame().StandsIn().Finds(() => GiftCenterNotificationController.Instance.IsShowingNotifications()).Shows("gift-badge");
        benny.Clicks("Gifts").Sees("From Anna").Shows("gift-centre-new").Clicks("Open").Sees("You got a gift").Sees("<b>For you</b>").Shows("gift-wrapped");
        town.Backend.LoseAnswerOnce("edgegifts");
        benny.UnwrapsTheGift().Sees("Say thanks").Finds(() => ShowsItem()).Has(1, Hoodie).Shows("gift-opened");
        benny.Clicks("Say thanks").Finds(() => Messenger.IsOpenWith(annaId)).Clicks("Close").Clicks("Close the box");
        benny.Sees("No gift is waiting").Finds(() => !GiftCenterNotificationController.Instance.IsShowingNotifications());
        benny.Clicks("Received").Sees("From Anna").Clicks("Close gifts");

        benny.OpensProfileOf(annaId).Clicks("Give a gift").Clicks("Pick a gift").Clicks(Hoodie).Clicks("Send").Clicks("Give it").Sees("pass it on in").Shows("gift-wait");
        Assert.Single(town.Backend.ItemsOf(bennyId), Hoodie);
        Assert.Equal(1, town.Backend.CountLastingItems()[Hoodie]);
    }

    [Fact]
    public void Anna_gives_ice_creams_until_the_day_is_used_up_and_Benny_opens_one_from_its_card()
    {
        var (anna, benny) = (town.Registered("Anna", onPhone: true), town.Registered("Benny"));
        var bennyId = benny.ProfileId;
        town.Backend.Befriend(anna.ProfileId, bennyId);
        Equip(anna, IceCream, IceCream, IceCream, IceCream, IceCream);
        anna.OpensProfileOf(bennyId).Speaks("de_de").DoubleClicks("Give a gift").Sees("heute 3 Geschenke");
        anna.Clicks("Pick a gift").Clicks("tag_handheld").PointsAt(IceCream).Shows("gift-selector-de").Clicks(IceCream);
        anna.Types("Lass es dir schmecken", into: MessageBox).Shows("gift-send-de").Clicks("Senden").Sees("geht an Benny").Shows("gift-confirmation-de");

        town.Backend.FailOnce("edgegifts");
        anna.ExpectsErrors("GiveGiftEdgeRequest").Clicks("Confirm").Sees("schiefgegangen").Clicks("OK").ClicksTwiceInOneFrame("Confirm").Sees("unterwegs zu Benny").Has(4, IceCream);

        benny.Finds(() => Controllers.Get<ActivityBarController>().ActivityBarItemModels.Values.Any(friend => friend.GetActivityType() == ActivityType.GIFT_RECEIVED));
        benny.Clicks("Friend on the bar").Sees("Anna has sent you a gift").Clicks("Claim").Sees("From Anna").Sees("Lass es dir schmecken").Shows("gift-from-card");
        benny.UnwrapsTheGift().Sees("Say thanks").Finds(() => ShowsItem()).Has(1, IceCream).Shows("gift-opened-wide").Presses(Key.Escape).DoesNotSee("Say thanks");

        for (var given = 1; given < 3; given++)
            anna.GivesAway(IceCream, bennyId);
        anna.Clicks("Give a gift").Sees("morgen").Shows("gift-limit-de").Clicks("OK").DoesNotSee("Etwas schenken").Has(2, IceCream);

        town.Backend.FailOnce("edgegifts", status: 400);
        benny.ExpectsErrors("edgegifts").Clicks("Gifts").Sees("Something went wrong").Clicks("New").Sees("From Anna");
        town.Backend.FailOnce("edgegifts", status: 400);
        benny.Clicks("Open").UnwrapsTheGift().Sees("Something went wrong").Clicks("OK").DoesNotSee("You got a gift");
        benny.Clicks("Open").UnwrapsTheGift().Has(2, IceCream);
    }

    private static bool CanSend() => Managers.UIManager.GetInstance<ButtonUI>("send")!.Button.IsInteractable;

    private static bool ShowsItem() => App.Scenes.FindAll<ImageRawUI>().Any(image => image.Name == "item picture" && image.Visible);

    /// <summary>While she is away, so that no popup greets her new level.</summary>
    private void Equip(Player player, params string[] items)
    {
        var id = player.ProfileId;
        player.ClosesTheGame();
        town.Backend.Reward(id, fame: 100);
        foreach (var item in items)
            town.Backend.GrantItem(id, item);
        player.StartsTheGame().StandsIn();
    }
}
