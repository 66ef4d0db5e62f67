using EndToEnd.Net;
using Zephra.Core;
using Zephra.Social;

namespace EndToEnd.Social;

public sealed class FriendshipTests : IDisposable
{
    private readonly SignedInPlayer anna = new("Anna");

    public FriendshipTests()
    {
        ServiceLocator.GetInstance<IInjector>().Register<ICacheProvider, CacheProvider>();
        _ = new EventBus();
    }

    public void Dispose() => anna.Dispose();

    [Fact]
    public void Two_players_become_friends_and_part_again()
    {
        var relationships = Managers.RelationshipManager;
        var berta = anna.SignUpAnother("Berta");
        anna.Backend.Control.AllowChat(anna.ProfileId);
        anna.Backend.Control.AllowChat(berta);

        Finish(relationships.CreateFriendRequest(berta, default));
        Assert.Equal(RelationshipState.WaitingForOtherApproval, StateAfterUpdate(berta));

        anna.Become("Berta", berta);
        Assert.Equal(RelationshipState.WaitingForOwnApproval, StateAfterUpdate(anna.ProfileId));
        Assert.True(Finish(relationships.AcceptFriendRequest(anna.ProfileId)));
        Assert.Equal(RelationshipState.Approved, StateAfterUpdate(anna.ProfileId));

        anna.Become("Anna", anna.ProfileId);
        Assert.Equal(RelationshipState.Approved, StateAfterUpdate(berta));
        Assert.Equal("Berta", Assert.Single(relationships.GetFriendsList()!).Name);

        Finish(relationships.DeleteRelationship(berta, default));
        Assert.Equal(RelationshipState.Undefined, StateAfterUpdate(berta));
        Assert.Empty(relationships.GetFriendsList()!);
    }

    private static RelationshipState StateAfterUpdate(string profileId)
    {
        Finish(Managers.RelationshipManager.UpdateRelationships(default));
        return Managers.RelationshipManager.GetRelationshipState(profileId);
    }
}
