/*
 * Plays friendship between several games: finding, asking, accepting, blocking, and the limits for
 * guests and for children whose parents must agree. One player acts and the other's badge, list or
 * relationship state is awaited, so each step starts from what both sides know. The backend
 * prepares what no player does on screen, such as a parent's answer, a VIP grant or a slow reply.
 * State that a window does not show is read from RelationshipManager inside the player's own game.
 */
using Engine;
using Engine.Input;
using Vyx2.Quests;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;

namespace Plays.Social;

public sealed class FriendPlays : IDisposable
{
    private const string Chat = "Say something nice";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    /// <summary>
    /// Runs the whole way from an empty list to a friend's presence. The first request is withdrawn
    /// on purpose: Ben's badge must go from 1 to nothing before the second one brings it back.
    /// </summary>
    [Fact]
    public void Ann_finds_Ben_asks_him_and_sees_him_go_and_come()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));

        ann.Clicks("Friends").Sees("No friends here yet").Shows("friends-none");
        ann.Clicks("Search").Sees("Who are you looking for?").Types("Zorro", into: "Search...").Presses(Key.Enter).Sees("Nobody has a name that starts like that");
        // A field is found by the text it shows. After the first search it reads "Zorro" and no
        // longer "Search...", so the next text has to be typed into "Zorro".
        ann.Types("Ben", into: "Zorro").Clicks("Find").Sees("Send request").Shows("friends-found").Clicks("Send request").Sees("Cancel request");
        ben.Counts("Friends", "1");
        ann.Clicks("Cancel request").Sees("Send request");
        ben.Counts("Friends", null);
        ann.Clicks("Send request");

        ben.Counts("Friends", "1").Clicks("Friends").Sees("Accept request").Counts("Requests", "1").Shows("friends-received");
        // "Friends" is on the screen twice once the window is open, and skip: 1 takes the second.
        // Ann does the same below.
        ben.Clicks("Accept request").Sees("Nobody is waiting").Counts("Requests", null).Clicks("Friends", skip: 1).Sees("Online");
        ann.Clicks("Friends", skip: 1).Sees("Online").Sees("Benny");

        ben.ClosesTheGame();
        ann.Sees("Offline").Clicks("Here now").Sees("None of your friends");
        ben.StartsTheGame();
        ann.Sees("Online").Sees("Benny");
    }

    /// <summary>
    /// Ann's block is tried against everything that might undo it: Ben's own block and its end, a
    /// new connection, a fresh load of the relationships and a restart. After most of these
    /// SaysUnheard proves in the chat that it still holds.
    /// </summary>
    [Fact]
    public void A_block_works_at_once_and_lasts_until_Ann_asks_again()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annId, benId) = (ann.ProfileId, ben.ProfileId);
        // Message, friendship and creation are laid down first, so that the block has something to
        // act on in each place: the unread badge, the list and bar, and the notice about shared
        // creations.
        town.Backend.AddMessages(benId, annId, "Unread");
        town.Backend.Befriend(annId, benId);
        town.Backend.AddCreation(annId, "Looks", "The two of us", [1], benId);
        ann.Sees("Friend on the bar").Counts("Conversations", "1").Clicks("Friends").Sees("Online");

        ann.OpensProfileOf(benId).Clicks("Report player").ChoosesToBlock(ben).Clicks("Close profile").Counts("Conversations", null);
        ann.Sees("No friends here yet").Clicks("Blocked").Sees("Send request").Shows("friends-blocked").Clicks("Close");
        ann.Sees("Benny is in some of your creations. Until you take Benny out, only you can see them.").Shows("friends-blocked-in-creations").Clicks("OK");
        ann.Sees(Chat).DoesNotSee("Friend on the bar");
        // The other side of the block: Ben's list is empty and Ann looks offline to him, although
        // her game is running.
        ben.Finds(() => Managers.RelationshipManager.GetFriendsList()!.Count == 0 && !ProfileManager.Instance.GetOrCreateProfile(annId)!.IsOnline);
        SaysUnheard("Boo");

        // His block in turn, and its end, must not lift hers.
        ben.OpensProfileOf(annId).Clicks("Report player").ChoosesToBlock(ann).Clicks("Close profile").Finds(() => Managers.RelationshipManager.IsBlockedBySelf(annId));
        ben.Does(() => Managers.RelationshipManager.UnblockProfile(annId));
        // Starts listening before the line is cut. If the new sign-in came first, the wait would
        // look for another one that nobody causes.
        var back = ann.Ask(NextAuthentication);
        ann.LosesTheLine().WaitsFor(back);
        ann.Does(() => Managers.RelationshipManager.UpdateRelationships(default));
        SaysUnheard("Still here");

        ann.Restarts().StandsIn().Finds(() => Managers.RelationshipManager.IsBlockedBySelf(benId));
        SaysUnheard("Me again");

        // Ending the block from this list also asks for friendship, which is why Ben's badge shows
        // one request afterwards.
        ann.Clicks("Friends").Clicks("Blocked").Clicks("Send request").Sees("be friends with Benny again").Shows("friends-unblock").Clicks("Yes").Sees("You have not blocked anybody");
        ben.Counts("Friends", "1");
        ann.Clicks("Close").Sees(Chat);
        ben.Types("Sorry", into: Chat).Presses(Key.Enter);
        // Lets Ann's requests run out here. Block below takes "no request under way" as its sign
        // of success, so it should start from quiet.
        ann.Sees("Sorry").Finds(() => !HttpRequest.IsAnyUnderWay);

        // Whom she has unblocked may still have blocked her.
        ben.Does(() => Block(annId));
        // Ben's block makes the friend request impossible but not the end of Ann's own block. She
        // must hear that he is unblocked, not that something failed.
        ann.Does(() => Block(benId)).Clicks("Friends").Clicks("Blocked").Clicks("Send request").Clicks("Yes").Sees("Benny is unblocked").DoesNotSee("Something went wrong").Shows("friends-unblocked-in-vain").Clicks("OK");
        ann.Sees("You have not blocked anybody");

        // BlockProfile gives nothing to wait for, so the end is taken from the requests: once none
        // is under way, the block has been answered and the next step may build on it.
        static Task Block(string id)
        {
            Managers.RelationshipManager.BlockProfile(id);
            return App.Loop.Until(() => !HttpRequest.IsAnyUnderWay);
        }

        // Her own line comes back behind his.
        void SaysUnheard(string line)
        {
            // She may come straight from a lost line or a restart, so she has to be back in the
            // room before anybody speaks.
            ann.StandsIn();
            ben.Types(line, into: Chat).Presses(Key.Enter).Sees(line);
            // The length makes each answer different: "Boo" gives "Lalala 3", "Still here" gives
            // "Lalala 10" and "Me again" gives "Lalala 8". An answer left in the chat from an
            // earlier round can therefore not satisfy the wait.
            var answer = $"Lalala {line.Length}";
            ann.Types(answer, into: Chat).Presses(Key.Enter);
            ben.Sees(answer);
            // Checked when her later answer is on her screen. Had his line been let through, it
            // would have arrived before that, so its absence now means something.
            Assert.DoesNotContain(ann.Sees(answer).Texts, text => text.Contains(line, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void The_full_screen_browser_follows_requests_and_says_when_it_finds_nobody()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        var annId = ann.ProfileId;
        town.Backend.GrantVip(ben.ProfileId, TimeSpan.FromDays(3));
        town.Backend.AddProfiles(ben.ProfileId, ["Berta", "Bertram Sommerfugl"]);
        town.Backend.GrantVip(annId, TimeSpan.FromDays(3));
        ben.Does(() => Managers.RelationshipManager.CreateFriendRequest(annId, default));
        // VIP status and request were set up behind her game's back, so she starts it again. The
        // wait for the badge keeps later pictures from being taken while it still loads.
        ann.Restarts().StandsIn().Counts("Friends", "1").Finds(() => App.Scenes.Find<VipBadge>() is { } badge && badge.IsLoaded());

        ann.Clicks("Profile").Clicks("My friends").Sees("Accept request").Shows("friends-list-received");
        ann.Clicks("Accept request").DoesNotSee("Accept request").Clicks("Friends tab").Sees("Online").Shows("friends-list");
        ann.Clicks("Search tab").Types("Zorro", into: "Search...").Presses(Key.Enter).Sees("Nobody has a name that starts like that").Shows("friends-list-nobody");
        // Names are matched by their beginning: "Bertr" leaves Bertram alone, while the shorter
        // "Be" below must bring Berta as well. The message for no result has to go as soon as the
        // text changes.
        ann.Types("Bertr", into: "Zorro").DoesNotSee("Nobody has a name that starts like that").Clicks("Find").Clicks("Send request").Sees("Cancel request");
        ann.Types("Be", into: "Bertr").Presses(Key.Enter).Sees("Berta").Shows("friends-list-found");
        ann.ResizesTheWindow(540, 960).Shows("friends-list-phone");
        ann.Clicks("Requests tab").Clicks("Sent").Sees("Bertram").Clicks("Cancel request").DoesNotSee("Bertram").Presses(Key.Escape).DoesNotSee("Requests tab");
        ann.Clicks("Friends").Sees("Here now").Sees("Online").Shows("friends-vip").Presses(Key.Escape).DoesNotSee("Here now");
    }

    /// <summary>
    /// A guest may open the window, search and find Benny. The offer to register comes at the
    /// request itself.
    /// </summary>
    [Fact]
    public void A_guest_is_offered_to_register()
    {
        var guest = town.Newcomer("Gusta").SignsUp().StandsIn();
        town.Backend.AddProfiles(guest.ProfileId, ["Benny"]);

        guest.Clicks("Friends").Sees("Register to make friends").Clicks("Search").Types("Ben", into: "Search...").Presses(Key.Enter).Clicks("Send request");

        guest.Sees("Choose a name and a password to make friends.").Sees("Register now");
    }

    /// <summary>
    /// Mette's request passes through three states: waiting for her parents, allowed, and refused
    /// for a later one. Each is checked on the bar and in a list, because both must offer the same
    /// choices.
    /// </summary>
    [Fact]
    public void A_childs_yes_to_a_friend_waits_for_her_parents_and_nothing_calls_her_to_it_until_they_agree()
    {
        var (lea, mette) = (town.Registered("Lealotta"), town.Cast(Kind.WaitingChild, "Mettemoon"));
        var (leaId, metteId) = (lea.ProfileId, mette.ProfileId);
        // Lea asks twice, once from the profile and once from the search, and must get the same
        // explanation both times. The first request is withdrawn so that the second can be sent.
        lea.OpensProfileOf(metteId).Clicks("Add friend").Sees("Mettemoon can't add friends yet").Shows("friend-asked-waits").Clicks("OK").Clicks("Withdraw request").Clicks("Close profile");
        lea.Clicks("Friends").Clicks("Search").Types("Mette", into: "Search...").Presses(Key.Enter).Clicks("Send request").Sees("Mettemoon can't add friends yet").Clicks("OK");

        // The state shows that the request has arrived. The pause then gives a wrong badge time to
        // appear, since a missing one would otherwise prove little.
        mette.Finds(() => Managers.RelationshipManager.GetRelationshipState(leaId) == RelationshipState.WaitingForOwnApproval).Waits(1).Counts("Friends", null);
        mette.Clicks("Friend on the bar").Sees("Lealotta wants to be your friend").Clicks("Invite").Sees("You can only invite friends, and Lealotta is not one yet.").Shows("invite-stranger");
        mette.Clicks("Friend on the bar").Clicks("Yes").Sees("To make friends, you need a yes").Shows("friend-asks-child").Presses(Key.Escape);
        mette.Clicks("Friend on the bar").Sees("Your parents still have to say yes").Shows("friend-waits-on-bar");
        town.Backend.ExpireParentsLinks(metteId);
        mette.Clicks("Yes").Clicks("Send").Sees("As soon as they say yes").Clicks("OK").DoesNotSee("As soon as they say yes").Presses(Key.Escape);
        // The request is in the list without being counted. Accepting is not possible yet, but
        // rejecting is, as that needs no parent.
        mette.Clicks("Friends").Sees("E-mail for your parents").Counts("Requests", null).Clicks("Requests").Sees("Lealotta").Sees("Your parents still have to say yes").DoesNotSee("Accept request").Sees("Reject request").Shows("friend-waits-in-list");
        mette.OpensProfileOf(leaId).Sees("Your parents still have to say yes").Shows("friend-waits-on-profile");

        town.Backend.AcceptTermsAsParent(metteId);
        // The open profile must change by itself when the parents agree. The request is counted
        // from now on, and accepting it also starts the quest for making friends.
        mette.Sees("Accept").Clicks("Close profile").Counts("Friends", "1").Counts("Requests", "1").Clicks("Accept request").Sees("Nobody is waiting").Finds(() => QuestManager.GetQuestOrNullIfNotFound(Make10FriendsQuestsController.QUEST_ID) is { IsActive: true }).Presses(Key.Escape);

        town.Backend.RefuseAsParent(metteId);
        // The refusal comes after one friendship was allowed, so a new request is needed to show
        // it. Benita's can be rejected but offers no Yes.
        town.Backend.AskForFriendship(town.Backend.AddLookalike(leaId, "Benita"), metteId);
        mette.Sees("take a break from chat").Clicks("OK").DoesNotSee("take a break from chat");
        mette.Clicks("Friend on the bar").Sees("Benita wants to be your friend").Sees("Your parents would like you to wait").DoesNotSee("Yes").Shows("friend-refused-on-bar").Presses(Key.Escape);
        mette.Clicks("Profile").Clicks("My friends").Clicks("Requests tab").Sees("Reject request").Sees("Your parents would like you to wait").DoesNotSee("Accept request").Shows("friend-refused-in-list");
    }

    [Fact]
    public void A_greeting_and_a_yes_trouble_nobody_after_their_player_has_signed_out()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annId, benId) = (ann.ProfileId, ben.ProfileId);
        ann.Does(() => Managers.RelationshipManager.CreateFriendRequest(benId, default));
        ben.Counts("Friends", "1").OpensProfileOf(annId).Clicks("Greet").Sees("Star Greeting");

        // Delays the answers by two seconds, so that the greeting and the acceptance are both
        // still open when Ben signs out.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(2));
        ben.Clicks("Send greeting").Does(() =>
        {
            EventBus.Instance.Publish(new RelationshipEvent(RelationshipEventType.ACCEPT_FRIEND_REQUEST, annId));
            return Task.CompletedTask;
        }).LogsOut();

        // Shows that the acceptance counted although Ben was gone before its answer came.
        ann.Finds(() => Managers.RelationshipManager.GetRelationshipState(benId) == RelationshipState.Approved);
        // Three seconds outlast the delay of two. The late answers thus reach the signed-out game
        // while the test is still running.
        ben.Waits(3);
    }

    /// <summary>
    /// Other presence events pass by without effect, because &amp;&amp; stops before the result is
    /// set. The discard is needed as a comparison alone cannot be the body of a lambda that returns
    /// nothing.
    /// </summary>
    private static Task<bool> NextAuthentication()
    {
        var authenticated = new TaskCompletionSource<bool>();
        EventBus.Instance.BindToEvent<PresenceEvent>(e => _ = e.Type == PresenceEventType.AUTHENTICATION_SUCCESS && authenticated.TrySetResult(true));
        return authenticated.Task;
    }
}
