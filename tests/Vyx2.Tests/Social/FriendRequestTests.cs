/*
 * Accepts friend requests against canned server answers and checks the quests, offers and activity
 * events that follow. Accept runs the handler and then a few frames, so the asynchronous part is
 * done before a test asserts. The constructor installs a privacy state that a test can change, and
 * starts recording quests before anything is accepted.
 */
using Vyx2.Quests;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Social;
using Zephra.Tests;

namespace Vyx2.Tests.Social;

public sealed class FriendRequestTests : FlowFixture
{
    private readonly KnownPrivacy privacy = new();
    private readonly List<string> quests;

    public FriendRequestTests()
    {
        privacy.Install();
        quests = Record<DailyQuestClientProgressEvent, string>(e => e.Type);
    }

    [Fact]
    public void A_friendship_counts_when_the_service_has_made_it()
    {
        // The quiz scene has to be the current one for the second quest, playing a quiz with a
        // friend, to be told beside the first.
        AddTemplate("MG_Quiz", """{ "components": ["MiniGameSceneContext"] }""");
        Script.Finish(Managers.SceneManager.LoadSceneFromCatalog("MG_Quiz", CancellationToken.None));

        Servers.Answer(404);
        Accept();
        Assert.Empty(quests);
        // After the 404 the relationship must not be left half made, or the second attempt would
        // start from a wrong state.
        Assert.Equal(RelationshipState.Undefined, Managers.RelationshipManager.GetRelationshipState("friend"));

        Servers.Answer(200);
        Accept();
        Assert.Equal(["random_daily_make_friend", "random_daily_play_quiz_with_friend"], quests);
        Assert.Equal("friend", Assert.Single(Managers.RelationshipManager.GetFriendsList()!).Id);
    }

    [Theory]
    [InlineData(LegalProcessState.RequiresYearOfBirth)]
    [InlineData(LegalProcessState.RequiresTermsAndConditionsAcceptedByParent)]
    public void Registration_and_the_parents_consent_come_first(LegalProcessState state)
    {
        // Either state has to stop the acceptance before a request goes out; the offer to register
        // takes its place.
        privacy.State.LegalState.State = state;
        var offers = Record<RegistrationEvent, string?>(e => e.PreRegistrationPayload?.Type);
        Accept();
        Assert.Equal(["VYX2_PREREGISTRATION_FRIENDS"], offers);
        Assert.Empty(Servers.Sent);
        Assert.Empty(quests);
    }

    [Fact]
    public void Only_friends_show_that_they_are_there()
    {
        Servers.Answer(200);
        Accept();
        // The friendship is made first, so that the handler finds "friend" among the friends when
        // the status changes.
        EventBus.Instance.Subscribe<ProfileEventHandler>();
        var shown = Record<ActivityBarEvent, string>(e => $"{e.Type} {e.ProfileId}");

        foreach (var id in (string[])["stranger", "friend"])
        {
            // Both profiles get the same name, level and status, so the friendship is the one
            // difference that can decide who is shown.
            var profile = ProfileManager.Instance.GetOrCreateProfile(id)!;
            profile.SetName(id);
            profile.Level = 3;
            profile.UpdateOnlineStatus("game");
        }

        RunFrames(3);
        Assert.Equal(["SHOW_FRIEND friend"], shown);
        Assert.Equal("friend", Assert.Single(Managers.RelationshipManager.GetFriendsList()!).Id);
    }

    private static void Accept()
    {
        new RelationshipEventHandlerOverride().Execute(new RelationshipEvent(RelationshipEventType.ACCEPT_FRIEND_REQUEST, "friend"));
        RunFrames(3);
    }
}
