/*
 * Plays the special labels between friends, best friends and sweethearts, from the question
 * through its answer to its end, with several players against the backend of one Town. A play
 * registers its players, makes them friends in the backend, lets one of them ask by clicks or
 * straight through the RelationshipManager, and then waits for what the other sees or holds. The
 * managers are static, so they are reached through Does and Finds of the player whose program is
 * meant. Backend delays and failures are set just before the step they are to hit, as they touch
 * what is sent afterwards.
 */
using Engine.Input;
using Vyx2.Social;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;

namespace Plays.Social;

public sealed class LabelPlays : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each Fact, so no play meets the players or
    /// labels of another.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Ann_and_Ben_become_best_friends_and_sweethearts_until_she_chooses_Clara()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        var (annId, benId) = (ann.ProfileId, ben.ProfileId);
        town.Backend.Befriend(annId, benId);

        ann.Clicks("Friends").Sees("Online").Clicks("Friend").Clicks("Special friend").Sees("Add best friend").Shows("labels-menu");
        // The button follows the state of the label: "Add" while there is none, "Cancel" while the
        // question is open, and "Remove" once Benny has accepted.
        ann.Clicks("Add best friend").Sees("Do you want to ask Benny").Clicks("OK").Sees("Cancel best friend");

        ben.Counts("Friends", "1").Clicks("Friends").Counts("Special", "1").Clicks("Special").Sees("Best friends?").Shows("labels-request");
        ben.Clicks("Accept request").Sees("Nobody is waiting").Counts("Special", null).Clicks("Friends", skip: 1).Sees("icon_best_friend").Shows("labels-row");
        ann.Sees("Remove best friend");

        ben.Clicks("Friend").Clicks("Special friend").Clicks("Add sweetheart").Clicks("OK").Sees("Cancel sweetheart").Shows("labels-menu-phone");
        ann.Sees("Benny wants to be your sweetheart!").Shows("labels-question").Clicks("Accept").DoesNotSee("wants to be your sweetheart");
        // Ending the best friendship here leaves sweethearts as the only label, which the check
        // for an empty list after "Replace" relies on. Closing the game takes Benny offline, so
        // that "Here now" shows Clara without him.
        ben.Sees("Remove sweetheart").Clicks("Remove best friend").Clicks("OK").Sees("Add best friend").Clicks("Close profile").ClosesTheGame();

        var clara = town.Registered("Clara");
        town.Backend.Befriend(annId, clara.ProfileId);
        ann.Clicks("Close profile").Clicks("Here now").Sees("Clara").DoesNotSee("Benny").Clicks("Friend").Clicks("Special friend").Clicks("Add sweetheart");
        ann.Sees("Will it be Clara now? You and Benny stay friends").Clicks("Replace").Sees("Cancel sweetheart");
        // The pattern [] matches a list without entries but not null, so this waits until Anna's
        // program holds a list for Benny and his last label has gone from it.
        ann.Finds(() => ProfileManager.Instance.GetOrCreateProfile(benId)!.LabelRelationObjects is []);

        clara.Does(SpeakGerman).Clicks("Friends").Clicks("Lieblinge").Sees("Ein Paar?").Shows("labels-request-german").Clicks("Reject request").Sees("Niemand wartet");
        // The rejected question turns "Cancel sweetheart" back into "Add sweetheart". Benny's
        // label ended with "Replace", before Clara had answered, so Anna now has no sweetheart.
        ann.Sees("Add sweetheart");
    }

    [Fact]
    public void Benny_keeps_Clara_when_Anna_takes_her_question_back_while_he_thinks()
    {
        var (anna, benny) = MeetsBennyAndHisSweetheart();
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);

        Ask(FriendLabels.SweetHearts);
        Ask(FriendLabels.BestFriends);
        // Two questions from Anna are open. Waiting until the bar carries the later one makes sure
        // that the click opens the question about best friends.
        benny.Finds(() => Controllers.Get<ActivityBarController>().ActivityBarItemModels.Values.Any(friend => friend.GetActivityType() == "BestFriendRequestActivityType"));
        benny.Clicks("Friend on the bar").Sees("Anna wants to be your best friend");
        TakeBack(FriendLabels.SweetHearts);
        // That a dialog stays open cannot be waited for, so the second gives the withdrawal time
        // to arrive. Only the sweetheart question was taken back, and the one on the screen must
        // outlast it.
        benny.Waits(1).Sees("Anna wants to be your best friend").Clicks("Yes").DoesNotSee("wants to be");

        Ask(FriendLabels.SweetHearts);
        // Benny already has Clara, so his yes leads to a second question. The request is withdrawn
        // while that one is open, and a notice has to take its place.
        benny.Clicks("Friend on the bar").Sees("Anna wants to be your sweetheart").Clicks("Yes").Sees("Will it be Anna now?");
        TakeBack(FriendLabels.SweetHearts);
        benny.DoesNotSee("Will it be Anna now?").Sees("Anna has taken the question back").Shows("labels-taken-back").Clicks("OK");

        void Ask(string label) => anna.Does(() => Managers.RelationshipManager.RequestSpecialLabel(bennyId, label, default));

        void TakeBack(string label) => anna.Does(async () =>
        {
            // Asking returns no id here, so the request is looked up among those between the two
            // and picked by its label. First throws if no request with that label is open.
            var requests = await Services.ProfileRelationshipService.GetLabelRequestsBetweenMeAndOther(bennyId, default);
            await Managers.RelationshipManager.CancelSpecialFriendRequest(bennyId, requests!.First(request => request.LabelResourceIdentifier == label).Id, label, default);
        });
    }

    [Fact]
    public void Benny_who_asks_Anna_just_after_she_has_asked_him_has_said_yes()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        town.Backend.Befriend(annaId, bennyId);
        benny.OpensProfileOf(annaId).Clicks("Special friend").Clicks("Add sweetheart").Sees("Do you want to ask Anna");

        anna.Does(() => Managers.RelationshipManager.RequestSpecialLabel(bennyId, FriendLabels.SweetHearts, default));
        // His dialog was opened before her question came. Waiting until his program knows of it
        // makes sure that OK falls after her request, where it has to count as an answer and not
        // as a second question.
        benny.Finds(() => Managers.RelationshipManager.IsAskedFor(FriendLabels.SweetHearts, annaId)).Clicks("OK").DoesNotSee("wants to be your sweetheart");

        // The pattern wants exactly one label with no request open, on both sides. Two crossed
        // requests, or one still waiting for its answer, would not match.
        foreach (var (player, friendId) in new[] { (anna, bennyId), (benny, annaId) })
            player.Finds(() => ProfileManager.Instance.GetOrCreateProfile(friendId)!.LabelRelationObjects is [{ SpecialRelationRequestState: SpecialRelationRequest.None }]);
    }

    [Fact]
    public void Benny_is_told_that_his_yes_did_not_arrive_and_says_it_again()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        town.Backend.Befriend(annaId, bennyId);
        anna.Does(() => Managers.RelationshipManager.RequestSpecialLabel(bennyId, FriendLabels.SweetHearts, default));
        benny.Clicks("Friend on the bar").Sees("Anna wants to be your sweetheart");

        town.Backend.Fail("/labels/requests/");
        benny.ExpectsErrors("AnswerIncomingLabelRequest").Clicks("Yes").Sees("Something went wrong").Clicks("OK");
        // The request must still stand in his list after the failed answer. Nothing is called to
        // lift the failure, so it has to be over by this second yes.
        benny.Clicks("Friends").Clicks("Special").Clicks("Accept request").Sees("Nobody is waiting");
        anna.Finds(() => ProfileManager.Instance.GetOrCreateProfile(bennyId)!.LabelRelationObjects is [{ SpecialRelationRequestState: SpecialRelationRequest.None }]);
    }

    [Fact]
    public void Whoever_opens_a_profile_before_his_yes_has_arrived_can_ask_his_new_friend_for_more()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var annaId = anna.ProfileId;
        town.Backend.AskForFriendship(annaId, benny.ProfileId);
        benny.OpensProfileOf(annaId).Sees("Accept");

        // The delay starts only when the profile already shows "Accept", so it holds up his yes
        // and not the first loading. He closes and reopens the profile within those four seconds,
        // and the reopened one must still come to offer "Special friend".
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(4));
        benny.Clicks("Accept").Clicks("Close profile").OpensProfileOf(annaId);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        benny.Clicks("Special friend").Sees("Add sweetheart");
    }

    /// <summary>On a slow line, as further steps follow each yes.</summary>
    [Fact]
    public void Whoever_has_said_yes_may_leave_the_profile_at_once()
    {
        var (anna, benny) = MeetsBennyAndHisSweetheart();
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        // This question stays open until Benny picks Anna as best friend at the end, so that his
        // choice settles it instead of asking her.
        anna.Does(() => Managers.RelationshipManager.RequestSpecialLabel(bennyId, FriendLabels.BestFriends, default));

        benny.OpensProfileOf(annaId).Sees("Anna wants to be your best friend!").Clicks("Special friend").Clicks("Be my sweetheart").Sees("Will it be Anna now?");
        Leaves(benny, "Replace");
        anna.OpensProfileOf(bennyId).Sees("Benny wants to be your sweetheart!");
        Leaves(anna, "Accept");
        benny.Clicks("Profile").Clicks("Choose best friend").Sees("Pick a friend");
        Leaves(benny, "Button");

        // Two labels must be settled on each side: sweethearts, asked by Benny and accepted by
        // Anna, and best friends, asked by Anna and settled by Benny's pick.
        foreach (var (player, friendId) in new[] { (anna, bennyId), (benny, annaId) })
            player.Finds(() => ProfileManager.Instance.GetOrCreateProfile(friendId)!.LabelRelationObjects!.Count(label => label.SpecialRelationRequestState == SpecialRelationRequest.None) == 2);

        void Leaves(Player player, string yes)
        {
            town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
            // Until repeats its function until it returns null; a text is the complaint if that
            // never happens. Escape is pressed again on each try, while answers take a second,
            // until no profile is open.
            player.Clicks(yes).Until(() => player.Presses(Key.Escape).Ask(() => ProfilePopup.Instance is null) ? null : "does not get out of the profile");
            town.Backend.AnswerAfter(TimeSpan.Zero);
        }
    }

    /// <summary>Anna's friend Benny has Clara for a sweetheart, who is offline.</summary>
    private (Player Anna, Player Benny) MeetsBennyAndHisSweetheart()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        // Clara exists only in the backend, with no program of her own, and her label is set there
        // without a question or an answer.
        var claraId = town.Backend.AddLookalike(annaId, "Clara");
        town.Backend.Befriend(annaId, bennyId);
        town.Backend.Befriend(bennyId, claraId);
        town.Backend.Label(bennyId, claraId, FriendLabels.SweetHearts);
        return (anna, benny);
    }

    private static Task SpeakGerman()
    {
        // Returns without waiting for the language to be loaded, so the caller has to wait for a
        // German text.
        Managers.LocalizationManager.LoadLanguage("de_de");
        return Task.CompletedTask;
    }
}
