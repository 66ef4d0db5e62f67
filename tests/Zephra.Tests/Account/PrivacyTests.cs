/*
 * Checks how privacy answers from the backend become permissions and legal steps. The real service
 * and controller run against fake servers: a test queues an answer or gives it by hand to a
 * recorded request, then asks whether the player may chat. Several tests answer late or out of
 * order, because a stale answer must neither reach the next player nor undo a newer one. The
 * constructor signs a player in before each test.
 */
using Engine;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Tests.Net;

namespace Zephra.Tests;

public sealed class PrivacyTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly PrivacyService service = new(new CacheProvider(new TimeService()));
    private readonly PrivacyController privacy;

    public PrivacyTests()
    {
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("federationgateway");
        privacy = new PrivacyController(service);
        SignIn();
    }

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Chat opens for the exact values Yes and Everyone. Another value, another case such as yes,
    /// or an answer that does not name the permission at all counts as no.
    /// </summary>
    [Theory]
    [InlineData("allow_chat", "Yes", true)]
    [InlineData("allow_chat", "Everyone", true)]
    [InlineData("allow_chat", "Only Friends", false)]
    [InlineData("allow_chat", "No one", false)]
    [InlineData("allow_chat", "yes", false)]
    [InlineData("allow_comments", "Yes", false)]
    public void Only_what_is_plainly_allowed_may_be_used(string name, string value, bool mayChat)
    {
        servers.Answer(200, State(name, value));

        Assert.Equal(mayChat, MayChat());
    }

    [Fact]
    public void Those_who_hear_of_new_permissions_find_them_without_another_question()
    {
        var heard = new List<bool>();
        // Listeners ask without waiting. The pattern accepts just a task that has already finished
        // with true, so a listener that would have to ask the server again records false.
        service.PermissionsUpdated += () => heard.Add(privacy.UserIsAllowedToOpenFeature(UserPermission.Chat, default) is { IsCompleted: true, Result: true });
        servers.Answer(200, State(UserPermission.Chat, "Yes"));
        MayChat();

        // News for another login is ignored and raises no event. The news for mine turns chat off,
        // which gives the second entry, false.
        foreach (var login in (string[])["other", "mine"])
            PresenceNews.Receive("permissionChangedEvent", $$"""{"loginId": "{{login}}", "name": "allow_chat", "value": "No"}""");

        Assert.Equal([true, false], heard);
        Assert.Single(servers.Sent);
    }

    [Fact]
    public void The_next_player_does_not_inherit_an_answer_that_came_late()
    {
        var question = privacy.GetPrivacyState(default);
        // Gives the request time to go out, so that Sent[0] exists before the player signs out.
        Script.RunFrames(2);
        DataModels.Get<UserSession>().ClearIsLoggedIn();
        // The same login id signs in again, so the late answer has to be told apart by the session
        // and not by the id.
        SignIn();
        servers.Sent[0].Answer(200, State(UserPermission.Chat, "Yes"));
        Assert.ThrowsAny<OperationCanceledException>(() => Script.Finish(question));

        servers.Answer(200, State(UserPermission.Chat, "No"));
        Assert.False(MayChat());
    }

    [Fact]
    public void An_older_answer_that_comes_late_takes_back_no_permission()
    {
        // Both questions are open at once. The newer is answered first with Yes, and the older No
        // that follows must not overwrite it.
        var (before, after) = (privacy.UpdatePrivacyState(default), privacy.UpdatePrivacyState(default));
        Script.RunFrames(2);
        servers.Sent[1].Answer(200, State(UserPermission.Chat, "Yes"));
        Script.Finish(after);
        servers.Sent[0].Answer(200, State(UserPermission.Chat, "No"));
        Script.Finish(before);

        // No further answer is queued, so this has to come from the state already kept.
        Assert.True(MayChat());
    }

    [Fact]
    public void A_change_replaces_the_legal_state_and_a_refused_one_says_why()
    {
        servers.Answer(200, State(UserPermission.Chat, "Yes"));
        // Kept until the end of the test: the last line reads the changed legal state through this
        // same object.
        var state = Script.Finish(privacy.GetPrivacyState(default));
        Assert.Equal((false, LegalScheme.GDPR), (state.LegalState.IsUnderage, state.LegalState.Policy.Scheme));

        // The answer carries a legal state without permissions. It replaces the former and leaves
        // the latter, so chat stays allowed below.
        servers.Answer(200, """{"data": {"privacy": {"saveMonthOfBirth": {"success": true, "data": {"isOverage": false, "legalProcessState": "REQUIRES_PARENTAL_EMAIL"}}}}}""");
        Assert.True(Script.Finish(privacy.GetUnderageForMonthOfBirth(12, default)));

        servers.Answer(200, """{"data": {"privacy": {"saveYearOfBirth": {"success": false, "error": {"reason": "notAccepted", "message": "Too late"}}}}}""");
        // A refusal throws with the reason and message of the server and leaves the state as the
        // step before set it.
        var refusal = Assert.Throws<LegalStepRefusedException>(() => Script.Finish(privacy.GetUnderageForYearOfBirth(2000, default)));
        Assert.EndsWith("failed with reason: notAccepted and message: Too late", refusal.Message);
        Assert.Equal((LegalProcessState.RequiresParentalEmail, true), (state.LegalState.State, MayChat()));
    }

    /// <summary>
    /// The token expires at the latest possible date, so no request has to renew it first.
    /// </summary>
    private static void SignIn()
    {
        var session = DataModels.Get<UserSession>();
        (session.Login, session.Token) = (new Login { Id = "mine" }, new TokenInfo { AccessToken = "token", ExpiresAt = DateTime.MaxValue });
    }

    /// <summary>
    /// The answer of a registered adult in which just the one permission varies. The spaces between
    /// the closing braces are needed: with two dollar signs, two braces in a row would count as
    /// part of an interpolation.
    /// </summary>
    private static string State(string permission, string value) => $$"""
        { "data": { "profiles": { "me": {
          "legalState": { "isOverage": true, "legalProcessState": "COMPLETED", "legalPolicy": { "minAge": 16, "scheme": "GDPR" } },
          "permissions": [{ "name": "{{permission}}", "value": "{{value}}" }]
        } } } }
        """;

    private bool MayChat() => Script.Finish(privacy.UserIsAllowedToOpenFeature(UserPermission.Chat, default));
}
