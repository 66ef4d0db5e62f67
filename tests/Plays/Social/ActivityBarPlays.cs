/*
 * Plays the bar of friends in whole stories: players of one Town act in their own games, the
 * town's backend keeps or pushes what they do, and the bar's models show when it has arrived.
 * Steps are chained on a Player, and a step such as Sees, Finds or StandsIn also holds the story
 * back until the other side has caught up. Most news passes through OpensCard, which waits for an
 * activity type in the models and then clicks the friend. What is too brief to be seen from
 * outside is watched by a task that Ask starts beforehand and WaitsFor collects. Where no player
 * causes the news, a test pushes the backend event or publishes on the game's EventBus.
 */
using Engine;
using Engine.Input;
using Engine.Testing;
using Engine.UI;
using Vyx2.Hud;
using Vyx2.Rooms;
using Vyx2.Social;
using Zephra.Core;
using Zephra.Rewards;
using Zephra.Social;

namespace Plays.Social;

public sealed class ActivityBarPlays : IDisposable
{
    /// <summary>
    /// Names no particular friend. With several on the bar, a click needs skip to reach one further
    /// along.
    /// </summary>
    private const string Friend = "Friend on the bar";

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so no test meets the players or
    /// friendships of another. Dispose ends the town even after a failed assertion.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    /// <summary>
    /// Which bar this is depends on the player whose step evaluates it: inside anna.Finds it holds
    /// Anna's friends, inside benny.Finds Benny's. Read it within such a lambda, not in the body of
    /// a test.
    /// </summary>
    private static IReadOnlyDictionary<string, ActivityBarItemModel> Bar => Controllers.Get<ActivityBarController>().ActivityBarItemModels;

    /// <summary>
    /// One long story in which each stage needs the one before: the parents' yes makes the
    /// friendship possible, and the friendship carries the message, the label, the invitations, the
    /// gift and the VIP news. The block comes last because it takes the friend off the bar.
    /// </summary>
    [Fact]
    public void What_a_friend_does_comes_as_a_bubble_and_a_card_until_she_is_blocked()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Child("Benny", onPhone: true));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);

        anna.Does(() => Managers.RelationshipManager.CreateFriendRequest(bennyId, default));
        OpensCard(benny, "FriendRequestReceived").Sees("Anna wants to be your friend").Shows("bar-friend-request");
        // Benny is a child, so his first Yes leads to the question for his parents. "Later" must
        // leave the request on the bar, for the same card is opened and answered again once they
        // have agreed.
        benny.Clicks(Friend).Waits(0.5).Sees("Anna wants to be your friend").Clicks("Yes").Sees("To make friends, you need a yes").Clicks("Later").DoesNotSee("To make friends");
        town.Backend.AcceptTermsAsParent(bennyId);
        benny.Sees("Your parents said yes!").Clicks("OK").Clicks(Friend).Sees("Anna wants to be your friend").Clicks("Yes");
        anna.Sees("VIP shop").Clicks(Friend).Sees("Show profile").Sees("Invite").Shows("bar-menu").Clicks("Write");

        anna.Clicks("Write a message").Types("Are you coming to the beach?").Presses(Key.Enter).Clicks("Close");
        // The badge counts Anna's one unread message. After Benny's reply the expected count is
        // null, which means no badge, not a zero.
        benny.Counts("Conversations", "1").Picture("bar-bubble");
        OpensCard(benny, "ChatMessageReceived").Sees("to the beach?").Shows("bar-message").Clicks("Open chat");
        benny.Clicks("Write a message").Types("Yes!").Presses(Key.Enter).Counts("Conversations", null).Clicks("Close");

        // Benny's reply has to be on Anna's bar before he asks for the label. Coming later, it
        // could take the place of the request, and OpensCard would wait for a type that is no
        // longer in front.
        anna.Finds(() => Bar[bennyId].GetActivityType() == "ChatMessageReceived");
        benny.Does(() => Managers.RelationshipManager.RequestSpecialLabel(annaId, FriendLabels.BestFriends, default));
        OpensCard(anna, "BestFriendRequestActivityType").Sees("Benny wants to be your best friend").Shows("bar-best-friend").Clicks("Yes").DoesNotSee("your best friend");
        // Anna's yes has reached Benny when a label has no request pending any more. A null list
        // compares as not true, so the wait simply goes on until the labels are loaded.
        benny.Finds(() => Bar[annaId].Profile.LabelRelationObjects?.Exists(label => label.SpecialRelationRequestState == SpecialRelationRequest.None) == true);

        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach").Clicks(Friend).Clicks("Invite");
        OpensCard(benny, "InviteToClientRoomReceived").Sees("Come and join me").Sees("Beach").Shows("bar-invitation").Clicks("Let's go!").StandsIn("basic_beach");
        anna.Clicks(Friend).Clicks("Invite").Sees("Benny is here already.");

        benny.Does(() => ChatRoomManager.Instance.RequestRoom("basic_plaza", default)).StandsIn("basic_plaza");
        // Sends three invitations, 0 to 2, without looking at a reply. The next one must be
        // refused, and the condition asks for the friend's place as well, so that the message
        // appears while she is still on the bar.
        for (var invitation = 0; invitation < 3; invitation++)
            anna.Clicks(Friend).Clicks("Invite");
        anna.Clicks(Friend).Clicks("Invite").Finds(() => Eye.TextsWith(text => text.Contains("We could not invite Benny")).Any() && Aim.At(Friend, 0).Place != null, "the message beside her").Shows("bar-invited-often");
        // Benny leaves the card closed and walks to the beach by himself. Being where the
        // invitation leads must be enough to clear it.
        benny.Finds(() => Bar[annaId].GetActivityType() == "InviteToClientRoomReceived").Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default));
        benny.StandsIn("basic_beach").Finds(() => !Bar[annaId].HasActivity);

        // In a raw string with two dollar signs, single braces are plain JSON and double braces
        // insert a value. The event is pushed directly, so the card is tested without a real gift
        // changing hands.
        town.Backend.Push(annaId, "giftGivenEvent", $$"""{ "giverProfileId": "{{bennyId}}", "receiverProfileId": "{{annaId}}" }""");
        // The click goes to a bare point, not to a named control, and must still close the card.
        OpensCard(anna, "GiftReceived").Sees("Benny has sent you a gift").Shows("bar-gift").ClicksAt(640, 690).DoesNotSee("sent you a gift");
        town.Backend.Push(annaId, "friendBecomesVipEvent", $$"""{ "profileId": "{{bennyId}}", "lastTierExpiry": "2999-01-01T00:00:00Z" }""");
        OpensCard(anna, "VIPCelebrationReceived").Sees("is a VIP now").Shows("bar-vip").Clicks("Become a VIP").DoesNotSee("is a VIP now");

        benny.OpensProfileOf(annaId).Clicks("Report player").ChoosesToBlock(anna).Clicks("Close profile");
        benny.DoesNotSee(Friend);
        // News of a blocked friend must not bring her back. The first wait proves that Benny's
        // game has taken in the event, since Anna's profile is now a member's; without it the
        // empty bar could be seen before the event had come.
        town.Backend.Push(bennyId, "friendBecomesVipEvent", $$"""{ "profileId": "{{annaId}}", "lastTierExpiry": "2999-01-01T00:00:00Z" }""");
        benny.Finds(() => ProfileManager.Instance.GetOrCreateProfile(annaId)!.IsMember).Finds(() => Bar.Count == 0);
    }

    /// <summary>
    /// Follows one invitation through everything that might lose it: a closed card, a later gift, a
    /// broken connection, a move of the friend, a failed journey and a crash. It ends when Benny
    /// stands where Anna is.
    /// </summary>
    [Fact]
    public void An_invitation_waits_behind_later_news_and_leads_to_where_the_friend_has_gone()
    {
        const string Invitation = "InviteToClientRoomReceived";
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        town.Backend.Befriend(annaId, bennyId);
        // Lets Anna enter the VIP club later on. Benny gets no such grant, which is why the same
        // invitation cannot take him there.
        town.Backend.GrantVip(annaId, TimeSpan.FromDays(9));
        GoesTo(benny, "basic_beach");
        anna.Clicks(Friend).Clicks("Invite").Sees("You have invited Benny");

        // Escape closes the card without an answer. The invitation stays behind the gift that
        // follows and must be in front again once the gift's card has been closed too.
        OpensCard(benny, Invitation).Sees("Come and join me").Presses(Key.Escape).DoesNotSee("Come and join me");
        town.Backend.Push(bennyId, "giftGivenEvent", $$"""{ "giverProfileId": "{{annaId}}", "receiverProfileId": "{{bennyId}}" }""");
        OpensCard(benny, "GiftReceived").Sees("sent you a gift").Presses(Key.Escape).DoesNotSee("sent you a gift");
        benny.Finds(() => Bar[annaId].GetActivityType() == Invitation, "the invitation").Shows("bar-invitation-waits");
        // The watch has to start before Anna's line breaks, because it looks for her disappearance
        // first. Started afterwards, it could miss the gap and wait for a second one that does not
        // come.
        var isStillInvited = benny.Ask(() => SeesInvitationAfterBreakOf(annaId));
        anna.LosesTheLine();
        Assert.True(benny.WaitsFor(isStillInvited));

        GoesTo(anna, "basic_forest").BeginsAPage();
        // Listens for the camera before the journey begins, so that an event sent right on arrival
        // is not missed. The card must name the Forest, where Anna is now, not the Beach from
        // which she invited.
        var sight = benny.Clicks(Friend).Sees("Forest").Shows("bar-invitation-moved").Ask(() => UntilTheCameraShowsSomebody());
        anna.Clicks("Back").StandsIn("basic_forest").Clicks("Close").DoesNotSee("Best this week");
        benny.Clicks("Let's go!").StandsIn("basic_forest").WaitsFor(sight);
        benny.Shows("invited-to-friend").Finds(() => !Bar[annaId].HasActivity);

        // A way that breaks off, and one that ends where she has just left, can be taken again.
        GoesTo(benny, "basic_beach");
        anna.Clicks(Friend).Clicks("Invite").Sees("You have invited Benny");
        // The expected error is announced before the failure is ordered, so that it is known by
        // the time the journey breaks off.
        benny.ExpectsErrors("eservation").Finds(() => Bar[annaId].GetActivityType() == Invitation);
        town.Backend.Fail("/reservations");
        benny.Clicks(Friend).Clicks("Let's go!").Sees("We could not take you there").Clicks("OK");
        // Withdraws the ordered failure, so that the next attempt tests the kept invitation and
        // not the same error again.
        town.Backend.CancelOrderedFailures();
        benny.Clicks(Friend).Clicks("Let's go!").DoesNotSee("Let's go!");
        // Anna must leave while Benny is still on his way. The step before waits for the card to
        // close, not for his arrival; if he met her in the forest, the invitation would count as
        // used and the next click would have nothing to follow.
        GoesTo(anna, "basic_vip_club");
        benny.StandsIn("basic_forest").Clicks(Friend).Clicks("Let's go!").Sees("You can't go there").Clicks("OK");
        GoesTo(anna, "basic_plaza");
        benny.Clicks(Friend).Sees("Plaza").Clicks("Let's go!").StandsIn("basic_plaza").Finds(() => !Bar[annaId].HasActivity);

        // It is there again after a crash, but only until he has come.
        GoesTo(anna, "basic_beach").Clicks(Friend).Clicks("Invite").Sees("You have invited Benny");
        benny.Finds(() => Bar[annaId].GetActivityType() == Invitation).Waits(6).IsKilled().StartsTheGame().StandsIn().Clicks(Friend).Sees("Beach").Clicks("Let's go!").StandsIn("basic_beach");
        // A bar that has just been filled might have no activity yet, and the check would pass too
        // early. The pause gives an invitation that was wrongly kept time to show itself.
        benny.ClosesTheGame().StartsTheGame().StandsIn("basic_beach").Sees(Friend).Waits(2).Finds(() => !Bar[annaId].HasActivity, "an invitation to where she is");

        // Asks for the room directly instead of using the map, and returns after the arrival, so
        // that the next step can rely on where the player stands.
        static Player GoesTo(Player player, string room) => player.Does(() => ChatRoomManager.Instance.RequestRoom(room, default)).StandsIn(room);
    }

    /// <summary>
    /// Gustav is a guest and no friend of Anna's, so an event puts him on her bar. "Write" must end
    /// in the notice, with no message box left behind it.
    /// </summary>
    [Fact]
    public void Who_reads_no_messages_cannot_be_written_to_from_the_bar()
    {
        var (anna, guest) = (town.Registered("Anna"), town.Newcomer("Gustav").SignsUp());

        ShowsOnTheBar(anna, guest.ProfileId).Clicks(Friend).Clicks("Write").Sees("Gustav can't get messages yet").Clicks("OK").DoesNotSee("Write a message");
    }

    [Fact]
    public void Only_friends_are_on_the_bar_again_after_it_was_hidden()
    {
        var (anna, benny, cleo) = (town.Registered("Anna"), town.Registered("Benny"), town.Registered("Cleo"));
        var (annaId, bennyId, cleoId) = (anna.ProfileId, benny.ProfileId, cleo.ProfileId);
        town.Backend.Befriend(annaId, bennyId);
        cleo.Does(() => Managers.RelationshipManager.CreateFriendRequest(annaId, default));
        // Both must be on the bar before it is hidden: Benny as a friend, Cleo through her open
        // request. Otherwise Cleo's absence afterwards might just mean that she had not arrived
        // yet.
        anna.Finds(() => Bar.ContainsKey(bennyId) && Bar.ContainsKey(cleoId));

        Asks(ActivityBarEventType.HIDE_ACTIVITY_BAR).DoesNotSee(Friend);
        Asks(ActivityBarEventType.SHOW_ACTIVITY_BAR).Sees(Friend).Finds(() => Bar.ContainsKey(bennyId) && !Bar.ContainsKey(cleoId));

        // Does expects a task, but publishing gives none to wait for. The completed task says that
        // the wish is sent; the Sees or DoesNotSee behind it waits for the effect.
        Player Asks(ActivityBarEventType wish) => anna.Does(() =>
        {
            EventBus.Instance.Publish(new ActivityBarEvent(wish));
            return Task.CompletedTask;
        });
    }

    [Fact]
    public void A_star_flies_to_a_friend_who_greets_back()
    {
        var (anna, benny) = (town.Registered("Anna").WalksTo(-1.5f, 4.75f), town.Registered("Benny", onPhone: true));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);

        // The flight is short and gone before the star's count is checked, so a task in Anna's own
        // game looks for it. It must be running before the greeting is sent.
        var flight = anna.Ask(() => WatchForFlight());
        anna.Clicks(Friend).Clicks("Show profile").Clicks("Greet").Sees("Star Greeting").Shows("greetings").Clicks("Send greeting");
        anna.DoesNotSee("Star Greeting").WaitsFor(flight);
        anna.Finds(() => App.Scenes.Find<FlyingGreeting>() == null).Sees("20 / 400");
        // Reads the backend once, without waiting. It therefore stands behind the new count on
        // Anna's screen, which shows that the greeting has gone through.
        Assert.Equal(8, town.Backend.BalanceOf(anna.ProfileId, "hard"));
        anna.Clicks(Friend).Clicks("Show profile").Clicks("Greet").Clicks("Countdown").Sees("every 15 minutes").Shows("greeting-upsell");
        // Escape must close the explanation alone. The greetings beneath it stay open and need a
        // Close of their own, and the profile another.
        anna.Presses(Key.Escape).DoesNotSee("every 15 minutes").Waits(0.5).Sees("Star Greeting").Clicks("Close").DoesNotSee("Star Greeting").Clicks("Close profile");

        OpensCard(benny.Sees("25 / 400"), "GreetingReceived").Sees("Anna has sent you a Star Greeting").Sees("Greet back").Shows("greeting-card");
        benny.Clicks("Greet back").Sees("Anna can get Party Greetings from level 3").Shows("greetings-phone").Clicks("Send greeting");
        // Anna's star greeting is still counting down from the one she sent first, so her card
        // offers the countdown, not a greeting in return. The autograph further down is a
        // separate, free greeting and can be given back at once.
        OpensCard(anna, "GreetingReceived").Sees("Benny has sent you").Clicks("Countdown").Sees("every 15 minutes").Shows("greeting-card-upsell");

        benny.DoesNotSee("Send a greeting").Clicks(Friend).Clicks("Show profile").Clicks("Greet").Clicks("Countdown").Sees("every 15 minutes").Shows("greeting-upsell-phone");
        benny.Presses(Key.Escape).DoesNotSee("every 15 minutes").Clicks("Send free greeting");
        OpensCard(anna, "GreetingReceived").Sees("Benny has given you an autograph").Clicks("Give one back");
        // Benny has already used his free greeting, so the chain ends here: his card shows a
        // countdown where Anna's had the button.
        OpensCard(benny, "GreetingReceived").Sees("Anna has given you an autograph").Sees("Countdown");
    }

    [Fact]
    public void What_a_friend_asks_can_be_answered_on_the_stage_of_the_contest()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        town.Backend.Befriend(annaId, bennyId);
        // Both must stand on the contest's stage before anything is asked, since the test is about
        // cards that open there and not in a room.
        foreach (var player in (Player[])[anna, benny])
            player.Clicks("World Map").Clicks("Mini-games").Clicks("Dress-up contest").Sees("Waiting for more players …");

        benny.Does(() => Managers.RelationshipManager.RequestSpecialLabel(annaId, FriendLabels.BestFriends, default));
        OpensCard(anna, "BestFriendRequestActivityType").Sees("Benny wants to be your best friend").Sees("Invite").Shows("bar-contest");

        // While players dress, the chat and with it the bar give way. What is not answered yet is asked again afterwards.
        Chats(false).DoesNotSee("your best friend");
        // The argument is evaluated first: the chat comes back, and then OpensCard waits until the
        // unanswered request is in the models again.
        OpensCard(Chats(true), "BestFriendRequestActivityType").Clicks("Yes").DoesNotSee("your best friend");
        anna.Does(() => Managers.RelationshipManager.RequestSpecialLabel(bennyId, FriendLabels.SweetHearts, default));
        OpensCard(benny, "SweetHeartRequestActivityType").Sees("your sweetheart").Shows("bar-contest-phone").Clicks("Yes").DoesNotSee("your sweetheart");

        Player Chats(bool isOn) => anna.Does(() =>
        {
            EventBus.Instance.Publish(new ToggleChatInputEvent(isOn));
            return Task.CompletedTask;
        });
    }

    /// <summary>
    /// New arrivals go to the front, so with seven players Berta, the first to come, has been
    /// pushed out of sight. Sliding on shows her and hides Hanna, the latest.
    /// </summary>
    [Fact]
    public void A_full_bar_slides_to_its_last_player_and_back_for_news_and_leaving_drops_who_still_loads()
    {
        const string further = "Further on the bar", earlier = "Earlier on the bar";
        var anna = town.Registered("Anna");
        foreach (var name in (string[])["Berta", "Carla", "Dora", "Elsa", "Frida", "Greta", "Hanna"])
            ComesOnline(name).Sees(name);

        anna.DoesNotSee("Berta").Shows("bar-full").Clicks(further).Sees("Berta").DoesNotSee("Hanna").Shows("bar-slid");
        anna.Clicks(Friend, skip: 2).Sees("Show profile").Shows("bar-slid-menu").ClicksAt(640, 690).DoesNotSee("Show profile");
        // Waits until the content rests at exactly 0, its starting place. The wheel is then tested
        // from a settled bar and not in the middle of a slide.
        anna.Clicks(earlier).Sees("Hanna").Finds(() => App.Scenes.Find<ActivityBarScroller>()!.Get<ScrollView>()!.Content!.AnchoredPosition.X == 0f);
        anna.PointsAt(Friend).TurnsTheWheel(-10).Sees("Berta");
        // The wheel has just moved the bar to Berta at its end. Ida's arrival must bring it back
        // to the front, which hides Berta again.
        ComesOnline("Ida").Sees("Ida").DoesNotSee("Berta");

        ComesOnline("Jette").Sees("Jette").ResizesTheWindow(540, 960).Sees("Elsa").Shows("bar-full-high").Clicks(further).Sees("Berta");

        var lateId = town.Backend.AddLookalike(anna.ProfileId, "Julia");
        // All three events go out in one step. Julia has not been shown before, so her profile is
        // still to be loaded when the logout comes, and she is asked for once more right after it.
        // Neither request may put her on the emptied bar.
        anna.Does(() =>
        {
            EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_FRIEND, lateId));
            EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT));
            EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_FRIEND, lateId));
            return Task.CompletedTask;
        }).Sees("Hello again!").Finds(() => Bar.Count == 0);
        // Sends a request at the moment of quitting and does not wait for it. Closing the game
        // must get along with a request that nobody will collect.
        anna.Does(() =>
        {
            App.Lifecycle.Quitting += () => new GetProfileExperienceRequest(lateId).TrySend(CancellationToken.None).Detach("A request at the very end");
            return Task.CompletedTask;
        }).ClosesTheGame();

        Player ComesOnline(string name) => ShowsOnTheBar(anna, town.Backend.AddLookalike(anna.ProfileId, name));
    }

    /// <summary>
    /// Puts a profile on the bar by event, whether or not it is a friend's. The tests use it for a
    /// guest and for lookalikes who have no game of their own.
    /// </summary>
    private static Player ShowsOnTheBar(Player player, string profileId) => player.Does(() =>
    {
        EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_FRIEND, profileId));
        return Task.CompletedTask;
    });

    /// <summary>
    /// The first indicator event decides the result: true for Clicked, false for another type.
    /// Later events change nothing, because TrySetResult ignores them where SetResult would throw.
    /// </summary>
    private static Task<bool> UntilTheCameraShowsSomebody()
    {
        var isShown = new TaskCompletionSource<bool>();
        EventBus.Instance.BindToEvent<OffScreenIndicatorEvent>(e => isShown.TrySetResult(e.Type == OffScreenIndicatorEventType.Clicked));
        return isShown.Task;
    }

    /// <summary>
    /// Looks for two changes in order, gone and then back. A check for her presence alone would be
    /// met by the old entry before the break, and would say nothing about what was restored.
    /// </summary>
    private static async Task<bool> SeesInvitationAfterBreakOf(string friendId)
    {
        await App.Loop.Until(() => !Bar.ContainsKey(friendId));
        await App.Loop.Until(() => Bar.ContainsKey(friendId));
        return Bar[friendId].GetActivityType() == "InviteToClientRoomReceived";
    }

    private static async Task<bool> WatchForFlight()
    {
        await App.Loop.Until(() => App.Scenes.Find<FlyingGreeting>() is not null);
        return true;
    }

    /// <summary>
    /// Waits until some friend on the bar has this activity in front, then clicks. The click does
    /// not choose that friend, so the helper suits a bar on which a plain click reaches the one
    /// with the news.
    /// </summary>
    private static Player OpensCard(Player player, string activityType) =>
        player.Finds(() => Bar.Values.Any(friend => friend.GetActivityType() == activityType)).Clicks(Friend);
}
