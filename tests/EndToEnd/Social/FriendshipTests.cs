/*
 * Plays both sides of a friendship with one signed-in session that changes its player. SignUpBerta
 * creates the second account, Become decides who is speaking, and StateAfterUpdate reads how that
 * player sees the other. Requests, approvals and removals pass through the shared
 * RelationshipManager, so its data must be updated after each change of player before a state
 * means anything.
 */
using EndToEnd.Net;
using Zephra.Core;
using Zephra.Social;
using Zephra.UI;

namespace EndToEnd.Social;

public sealed class FriendshipTests : IDisposable
{
    private readonly SignedInPlayer anna = new("Anna");

    public FriendshipTests() => _ = new EventBus();

    public void Dispose() => anna.Dispose();

    [Fact]
    public void Two_players_become_friends_and_part_again()
    {
        var relationships = Managers.RelationshipManager;
        var berta = SignUpBerta();
        Finish(relationships.CreateFriendRequest(berta, default));
        Assert.Equal(RelationshipState.WaitingForOtherApproval, StateAfterUpdate(berta));

        // From here the requests are Berta's, while anna.ProfileId still gives Anna's id. The same
        // request now waits for the speaker's own approval.
        anna.Become("Berta", berta);
        Assert.Equal(RelationshipState.WaitingForOwnApproval, StateAfterUpdate(anna.ProfileId));
        Assert.True(Finish(relationships.AcceptFriendRequest(anna.ProfileId)));
        Assert.Equal(RelationshipState.Approved, StateAfterUpdate(anna.ProfileId));

        anna.Become("Anna", anna.ProfileId);
        Assert.Equal(RelationshipState.Approved, StateAfterUpdate(berta));
        Assert.Equal("Berta", Assert.Single(relationships.GetFriendsList()!).Name);

        Finish(relationships.DeleteRelationship(berta));
        // Undefined is what remains when there is no relationship between the two.
        Assert.Equal(RelationshipState.Undefined, StateAfterUpdate(berta));
        Assert.Empty(relationships.GetFriendsList()!);
    }

    [Fact]
    public void Nobody_hears_of_a_fault_because_the_question_that_he_answers_was_just_taken_back()
    {
        var (berta, told) = (SignUpBerta(), 0);
        EventBus.Instance.BindToEvent<GenericErrorPopupEvent>(_ => told++);
        Finish(Managers.RelationshipManager.CreateFriendRequest(berta, default));

        anna.Become("Berta", berta);
        Assert.Equal(RelationshipState.WaitingForOwnApproval, StateAfterUpdate(anna.ProfileId));
        // An answer held open by hand, so that the request can be withdrawn while Berta's decision
        // is still pending.
        var answer = new TaskCompletionSource<bool>();
        var decision = answer.Task.OrApologize(anna.ProfileId);
        anna.Become("Anna", anna.ProfileId);
        Finish(Managers.RelationshipManager.RemoveOutboundRelationshipRequest(berta));
        anna.Become("Berta", berta);
        // This update lets Berta's side learn of the withdrawal. It has to come before the answer
        // fails, because a popup is held back only if the question is known to be gone.
        Assert.Equal(RelationshipState.Undefined, StateAfterUpdate(anna.ProfileId));
        answer.SetResult(false);
        Assert.False(Finish(decision));
        Assert.Equal(0, told);

        // Here nothing changes between the call and its answer, so the same failure does raise the
        // popup.
        Assert.False(Finish(Task.FromResult(false).OrApologize(anna.ProfileId)));
        Assert.Equal(1, told);
    }

    private string SignUpBerta()
    {
        var berta = anna.SignUpAnother("Berta");
        anna.Backend.Control.AllowChat(anna.ProfileId);
        anna.Backend.Control.AllowChat(berta);
        return berta;
    }

    /// <summary>
    /// GetRelationshipState answers from what was last loaded. Without the update it could still
    /// give the view of the player who spoke before.
    /// </summary>
    private static RelationshipState StateAfterUpdate(string profileId)
    {
        Finish(Managers.RelationshipManager.UpdateRelationships(default));
        return Managers.RelationshipManager.GetRelationshipState(profileId);
    }
}
