/*
 * Plays errands such as registering, buying and writing while single answers are lost or refused.
 * A loss or failure is armed with LoseAnswerOnce or FailOnce ahead of the step that is to meet it,
 * and ExpectsErrors names beforehand what the player's program may report. Something done twice
 * would then show in a balance, a count of things or a list of messages. xUnit builds the class
 * anew for each test, so a town is not shared; BecomeBestFriends prepares the two players of the
 * test about words and rewards.
 */
using Engine;
using Engine.Input;
using LocalBackend;
using Plays.Social;
using Vyx2.Account;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Plays.Net;

/// <summary>At a backend that knows only what was agreed for all, comfort may be missing. But nothing hangs, is paid twice or goes wrong.</summary>
public sealed class PlainBackendPlays : IDisposable
{
    private const string Field = "Say something nice";

    /// <summary>
    /// Reckoned from today, so that it stays the year of a child of about eight: in 2030 it is
    /// 2022. It is text because it is clicked by its label.
    /// </summary>
    private static readonly string YearOfAChild = $"{DateTime.Now.Year - 8}";

    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { KnowsAdditions = false, HasSeason = true, HasResidents = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_guest_whose_first_answers_are_lost_registers_and_talks()
    {
        var benny = town.Registered("Benny");
        var anna = town.Newcomer("Anna").ExpectsErrors("CreateLoginAndProfile", "UpdateLogin", "SetYearOfBirth").Sees("Who do you want to be?");
        town.Backend.LoseAnswerOnce("mutation create");
        anna.Clicks("Girl").Clicks("Next").Types("Anna", into: "name").Clicks("That's me!").StandsIn();

        // The year "Earlier" is given and an answer lost, yet the step with the password has to
        // come. That year is kept, which is why the child's year is refused further down.
        anna.Clicks("Blocker").Clicks("Register now").Clicks("Earlier");
        town.Backend.LoseAnswerOnce("federationgateway");
        anna.Clicks("Next").Sees("type it twice").Clicks("close").DoesNotSee("type it twice");

        // A child who plays as a guest after her grown-up sister must not register as her.
        anna.ExpectsErrors("HandleCreateLoginFailed").Clicks("Blocker").Clicks("Register now").Clicks(YearOfAChild).Clicks("Next").Sees("already has an earlier year").Shows("year-stays").Clicks("OK");
        town.Backend.LoseAnswerOnce("mutation UpdateLogin");
        anna.Clicks("Blocker").Registers().Types("Hello", into: Field).Presses(Key.Enter);
        benny.Sees("Hello");
    }

    [Fact]
    public void Whoever_could_not_sign_in_right_after_choosing_a_name_still_has_it_and_her_parents_get_one_mail()
    {
        var anna = town.Newcomer("Anna").ExpectsErrors("GetTokenRequest", "HandleCreateLoginFailed", "could not sign in", "SetParentalEmail").Clicks("Girl").Clicks("Next").Types("Anna", into: "name");
        // Here the sign-in is refused, not lost. The name is typed once, so the second "That's
        // me!" below has to work with what the form still holds.
        town.Backend.FailOnce("/token", 400);

        anna.Clicks("That's me!").Clicks("OK").Clicks("That's me!").StandsIn();
        anna.Clicks("Blocker").Clicks("Register now").Clicks(YearOfAChild).Clicks("Next").Clicks("May").Clicks("Next").ChoosesPassword(Player.Password).Sees("has to say yes");
        town.Backend.LoseAnswerOnce("federationgateway");
        // One remembered login shows that the two tries at the name did not leave two.
        anna.GivesParentsAddress("mum@example.com").LogsOut().Finds(() => DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Count == 1).Clicks("Anna").GivesPassword().StandsIn();
    }

    [Fact]
    public void What_is_bought_made_and_given_is_paid_once_though_answers_are_lost()
    {
        town.Backend.AdvanceToCompetitionOf("ArtBooks");
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        town.Backend.Befriend(annaId, bennyId);

        town.Backend.LoseAnswerOnce("shoppurchase");
        // The panel is opened straight from the listing, without the way through the shop, and the
        // basket is set before it. Paying 90 once leaves 410; paying twice would leave 320.
        anna.ExpectsErrors("PurchaseItemsRequest").Does(async () =>
        {
            Managers.GlobalValuesManager.Set<CurrentBasket>(BasketManager.Instance.GetBasket("clothes"));
            var listed = await Services.Require<IManagedListingService>().GetSpecificListingsAsync(["6-girl_top_hoodie"], default);
            ClothesShopJokerPanel.Open((VYXItemRelation)listed[0]).PlaceIn(Managers.UIManager.GetLayer("Critical")!);
        }).Clicks("90").Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 410);
        Assert.Single(town.Backend.ItemsOf(annaId), item => item == "girl_top_hoodie");

        anna.ExpectsErrors("CreateUGCRequest").BeginsAPage().PutsASticker();
        town.Backend.LoseAnswerOnce("/content");

        // Where there is no daily limit, none is told.
        town.Backend.FailOnce("/dailylimits", 204);
        anna.Saves("Good morning").StandsIn().Sees("Good morning");
        // Fails at two pages as well as at none, and gives the steps below the id of the one.
        var page = Assert.Single(town.Backend.CreationsOf(annaId), one => one.Type == "ArtBooks").Id;

        // No list says that he loves it already.
        town.Backend.Love(bennyId, page);
        // The backend has counted his love before he clicks, and now an answer about it is lost
        // too. A count that stays at 1 shows that loving again adds nothing.
        town.Backend.LoseAnswerOnce($"{bennyId}/reactions");
        benny.Clicks("Studio").Clicks("Pages").Clicks("By friends").Sees("Good morning").Clicks("Love it").Finds(() => UgcRecords.Find(page)!.Reactions is [{ Count: 1, Reacted: true }]);
        benny.Clicks("Open").Sees("By Anna");

        anna.Clicks("Competitions").Clicks("Take part").Clicks("Open").Sees("Enter this");
        town.Backend.LoseAnswerOnce("/entries");
        anna.Clicks("Enter this").Sees("Good luck!");

        anna.ClosesTheGame();
        // The level rises while her game is closed, so she starts with it and need not hear of a
        // change.
        town.Backend.RaiseTo(annaId, level: 8);
        anna.StartsTheGame().Clicks("Maybe later").OpensProfileOf(bennyId).Clicks("Give a gift").Clicks("Pick a gift").Clicks("girl_top_hoodie").Types("For you", into: "Gift message").Clicks("Send").Sees("will go to Benny").Clicks("Confirm").Sees("on its way to Benny");

        benny.ExpectsErrors("OpenGiftEdgeRequest").Restarts().Clicks("Maybe later").Clicks("Gifts").Clicks("Open").Sees("You got a gift");
        town.Backend.LoseAnswerOnce("mutation OpenGift");
        benny.UnwrapsTheGift().Sees("Say thanks").Has(1, "girl_top_hoodie");
    }

    [Fact]
    public void Words_greetings_codes_and_rewards_arrive_once_though_answers_are_lost()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        BecomeBestFriends(anna, benny);
        town.Backend.AddItemCollects(annaId, "weekly_gift_collects", "headwear_beret");
        anna.ExpectsErrors("CreateConversationRequest", "SendMessageRequest", "SendGreetingRequest", "RedeemCodeRequest", "ClaimItemCollectsRequest");

        anna.Clicks("Profile").Clicks("Edit status").Types("Hello", into: "Status text");
        town.Backend.LoseAnswerOnce("/attributes");
        anna.Clicks("Post").DoesNotSee("Cancel").Sees("Hello").Clicks("Close profile");

        anna.Does(async () => Messenger.Open((await Profile.LoadProfileAsync(bennyId, default))!, "Back"));
        town.Backend.LoseAnswerOnce("/v1/conversations");
        town.Backend.LoseAnswerOnce("/history");
        anna.Types("Hello", into: "Write a message").Presses(Key.Enter);
        MessengerPlays.HasRead(anna, "Hello");
        // The same word again on purpose: two equal messages sent by hand must both stay, while
        // one repeated after a lost answer must not appear twice. The text alone cannot tell these
        // cases apart.
        anna.Types("Hello", into: "Write a message").Presses(Key.Enter);
        MessengerPlays.HasRead(anna, "Hello", "Hello");
        // This time the message is refused. Her words have to remain on the screen, and "Send"
        // then brings them once.
        town.Backend.FailOnce("/history", 500);
        anna.Types("Are you there?", into: "Write a message").Presses(Key.Enter).Sees("message didn't arrive").Clicks("OK").Sees("Are you there?").Clicks("Send");
        MessengerPlays.HasRead(anna, "Hello", "Hello", "Are you there?");

        benny.ExpectsErrors("SendCommentEdgeRequest").Clicks("Studio").Clicks("Looks").Clicks("Open").Clicks("Comments").Sees("Press Enter to send it.");
        town.Backend.LoseAnswerOnce("mutation SendComment");
        // "0/140" shows that the field has been emptied, so the words below it are the comment and
        // not the draft.
        benny.Types("Ahoy!", into: "Write something nice").Presses(Key.Enter).Sees("0/140").Sees("Ahoy!");
        town.Backend.LoseAnswerOnce("mutation DeleteComment");
        benny.Clicks("Delete comment").Clicks("YES").Sees("This comment was deleted.");

        anna.Clicks("Close").OpensProfileOf(bennyId).Clicks("Greet").Sees("Star Greeting");
        town.Backend.LoseAnswerOnce("federationgateway");
        // 8 is the balance after one greeting. The second of waiting leaves room for a late
        // message of failure.
        anna.Clicks("Send greeting").Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Hard) == 8).Waits(1).DoesNotSee("went wrong").Clicks("Close");
        anna.Clicks("Report player").Clicks("Benny did something that is not okay").Clicks("Bullying or being mean").Sees("Stop being friends").DoesNotSee("0/200").Shows("report-without-explanation").Clicks("Close report").Clicks("Close profile");

        town.Backend.LoseAnswerOnce("/claim");
        // The two clicks on "Claim" are meant for different buttons. The wait for the list of
        // gifts between them keeps the second from hitting the first button again.
        anna.Clicks("Rewards").Clicks("Claim").Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() != null).Clicks("Claim");
        anna.Until(() => anna.Has("headwear_beret") ? null : "has no beret").StandsIn();

        town.Backend.LoseAnswerOnce("mutation RedeemCode");
        anna.Clicks("Settings").Clicks("Use a code").Types("WELCOME-2026", into: "code").Clicks("Get my gift").DoesNotSee("Use a code");
    }

    [Fact]
    public void Whoever_has_deleted_his_account_reads_whom_to_ask_for_it()
    {
        var anna = town.Registered("Anna").ExpectsErrors("GetTokenRequest", "RefreshTokenRequest", "RenewAuthentication", "invalidToken", "session-end-event");

        anna.Clicks("Settings").Clicks("My account").Clicks("More").Clicks("Delete account").Sees("you lose your avatar").Clicks("Delete account").Clicks("Yes, delete it");
        anna.Types(Player.Password, into: "Password").Presses(Key.Enter).Sees("before then, ask for help").Clicks("OK");
        // Even with the right password she gets an explanation and not a way in, and at this
        // backend no offer to take the account back may appear.
        anna.Sees("Hello again!").Clicks("login").Types(Player.Password, into: "password").Presses(Key.Enter).Sees("If you want it back, ask for help").DoesNotSee("Take it back");
    }

    [Fact]
    public void What_somebody_takes_from_his_backpack_is_in_his_hand()
    {
        var anna = town.Registered("Anna");
        // Given at the backend while her program runs; the restart lets it load the backpack anew.
        town.Backend.GrantItem(anna.ProfileId, "icecream");

        anna.Restarts().Clicks("Maybe later").Clicks("Backpack").Clicks("Ice cream").SeesPlaying(anna, "carry").Clicks("Close shop").Clicks("interact").SeesPlaying(anna, "interact");
    }

    [Fact]
    public void Top_players_and_the_season_open_and_a_visit_counts()
    {
        town.Backend.AdvanceToSeason("lost-echo");
        // The negative span sets the clock back. This happens before she registers, and
        // ComesToMidnight later carries the town over the end of the day.
        town.Backend.AdvanceClock(-TimeSpan.FromHours(12) - TimeSpan.FromMinutes(7));

        // The season's story may be empty.
        town.Backend.FailOnce("/metadata/seasonalquests", 204);
        var anna = town.Registered("Anna").ExpectsErrors("GetSeasonalQuestDataRequest", "has no story", "A picture of a thing in the shop");
        var annaId = anna.ProfileId;

        anna.Clicks("Profile").Clicks("Top players").Sees("Anna").Sees("#").Presses(Key.Escape).Presses(Key.Escape);
        anna.Clicks("Season bar").Sees("found: 0");

        // The next one may have none.
        town.ComesToMidnight();
        town.Backend.FailOnce("/metadata/seasonalquests", 404);
        anna.LearnsTheTime().Does(() => ChatRoomManager.Instance.RequestRoom("basic_plaza", default)).StandsIn().ClosesTheGame();

        town.Backend.RaiseTo(annaId, level: 4);
        town.Backend.GiveGoals(annaId, DailyQuestId.RandomDailyVisitHome);
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(2));
        // The visit is to count towards a goal, so she waits until the goals are loaded before she
        // sets out.
        anna.StartsTheGame().StandsIn().Finds(() => QuestsDatabase.IsUpToDate);
        // Looks through the first 50 places of the room. Those without an id fall out through
        // OfType, her own is passed over, and First throws if nobody else is there.
        var host = anna.Ask(() => Enumerable.Range(0, 50).Select(CurrentMultiplayerChatRoom.Value!.TryGetProfileId).OfType<string>().First(id => id != Current.Profile!.Id));
        anna.OpensProfileOf(host).Clicks("Home").StandsAtHome().Finds(() => QuestsDatabase.TryGetOnlineQuestData(DailyQuestId.RandomDailyVisitHome, out var visits) && visits.Progress == 1);
    }

    [Fact]
    public void A_quiz_goes_on_for_longer_than_a_minute()
    {
        var anna = town.Registered("Anna");

        anna.Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").Sees("Waiting for more players …").Does(() =>
        {
            // The name is a mark on this one stage: a stage loaded anew would not bear it. The
            // four waits below make 70 seconds, and nothing here pushes the clock.
            App.Scenes.Find<QuizController>()!.SceneObject.Name = "The first stage";
            return Task.CompletedTask;
        });
        anna.Waits(20).Waits(20).Waits(20).Waits(10).Finds(() => App.Scenes.Find<QuizController>() is { SceneObject.Name: "The first stage" });
        anna.Clicks("Leave the quiz").StandsIn();
    }

    [Fact]
    public void Whoever_goes_on_at_a_second_machine_gets_into_the_town()
    {
        var first = town.Registered("Anna");
        // A second program signs in to the same account and confirms with "OK" that it takes over;
        // the first one then has to find itself signed out.
        var second = town.Newcomer("Anna").Clicks("Log in").LogsIn("Anna").Sees("CANCEL").Clicks("OK").StandsIn();

        first.Sees("Wasn't that you?").Clicks("OK").Sees("Who wants to play?");
        second.Types("Hello", into: Field).Presses(Key.Enter).Sees("Hello");
    }

    /// <summary>
    /// Makes two registered players best friends, with an answer lost at each of the four steps:
    /// request, acceptance, offer and its acceptance. Both profiles stay open meanwhile, so each
    /// player sees the other's step come in, and both are closed at the end.
    /// </summary>
    private void BecomeBestFriends(Player anna, Player benny)
    {
        const string Failed = "Please try again";
        var (requests, labels) = ($"{anna.ProfileId}/relationships/requests", $"{anna.ProfileId}/relationships/{benny.ProfileId}/labels/requests");
        anna.ExpectsErrors("RequestRelationshipRequest", "RequestLabel").OpensProfileOf(benny.ProfileId);
        benny.ExpectsErrors("UpdateRelationshipRequest", "AnswerIncomingLabelRequest").OpensProfileOf(anna.ProfileId);

        town.Backend.LoseAnswerOnce(requests);
        anna.Clicks("Add friend").Sees("Withdraw").DoesNotSee(Failed);
        // The same path as before: Benny's acceptance concerns the requests under Anna's id.
        town.Backend.LoseAnswerOnce(requests);
        benny.Sees("Do you want to be my friend?").Clicks("Accept").Sees("Unfriend").DoesNotSee(Failed);

        anna.Clicks("Special friend").Clicks("Add best friend").Sees("Do you want to ask Benny");
        town.Backend.LoseAnswerOnce(labels);
        anna.Clicks("OK").Sees("Cancel best friend").DoesNotSee("went wrong");
        benny.Sees("Anna wants to be your best friend!");
        // The slash asks for a path that goes on behind the list, for the one request that Benny
        // answers.
        town.Backend.LoseAnswerOnce(labels + "/");
        benny.Clicks("Accept").DoesNotSee("wants to be your best friend").DoesNotSee(Failed).Clicks("Close profile");
        // Anna waits until her side shows it too, so the caller can build on the friendship for
        // both.
        anna.Sees("Remove best friend").Clicks("Close profile");
    }
}
