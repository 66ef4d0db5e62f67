/*
 * Checks how ProfileManager and MembershipController keep one shared Profile object per player and
 * fill it from the services. Tests queue HTTP answers on FakeServers, call a look-up through
 * Players, then compare the profile, the requests sent and what was shown. Popups collects the
 * sanction popups raised on the event bus, and Badge records what a membership renderer is told. A
 * last test covers the service registry. The state lives in global managers, which is why every
 * test starts a Machine and disposes of it.
 */
using Newtonsoft.Json.Linq;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Tests.Net;
using static Zephra.Social.ProfileManager;

namespace Zephra.Tests;

public sealed class ProfileManagerTests : IDisposable
{
    private readonly Machine machine = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly List<string> popups = [];

    public ProfileManagerTests()
    {
        Environments.Install();
        Environments.Discover("edgerelationships", "experience", "profileidentity", "profilememberships", "profilemoderationsanctions");
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "access", ExpiresAt = DateTime.MaxValue };
        // Kept as type and minutes in one string, such as "MuteForMinutes 1", so a test can
        // compare both at once.
        EventBus.Instance.BindToEvent<ShowSanctionPopupEvent>(popup => popups.Add($"{popup.Data.SanctionType} {popup.Data.MinutesRemaining}"));
    }

    private static ProfileManager Players => Managers.ProfileManager;

    public void Dispose() => machine.Dispose();

    [Fact]
    public void All_screens_hold_the_one_object_that_later_answers_fill()
    {
        // Created before any answer exists, so the later look-ups have to fill this very object
        // and not replace it.
        var held = Players.GetOrCreateProfile("anna");
        servers.Answer(200, Answer("""{"id":"anna","name":"Anna","culture":"en-GB","level":3,"avatar":{"face":"f","full":"b"},"membership":{"lastTierExpiry":"2999-01-01T00:00:00Z"}}"""));

        Assert.Same(held, Finish(Players.GetProfileFromCacheOrService("anna", default)));
        // The first answer already carried the level, so this call sends nothing.
        Assert.Same(held, Finish(Players.GetProfileLevelFromCacheOrService("anna", default)));

        Assert.Single(servers.Sent);
        // The country is the second part of the culture: en-GB gives GB.
        Assert.Equal(("Anna", "GB", 3, "f", "b", true), (held!.Name, held.Country, held.Level, held.SnapshotFaceResourcePath, held.SnapshotFullResourcePath, held.IsMember));
        Assert.Null(Players.GetOrCreateProfile(""));
    }

    [Fact]
    public void Players_are_asked_for_two_hundred_at_a_time_and_missing_ids_not_at_all()
    {
        // 450 real ids make requests of 200, 200 and 50. The null and the empty id at the end must
        // not enlarge the last one.
        var ids = Enumerable.Range(1, 450).Select(number => (string?)$"p{number}").Append(null).Append("");
        servers.Answer(200, Answer("""{"id":"p2","name":"Ben"}""")).Answer(200, Answer()).Answer(200, Answer());
        Players.GetOrCreateProfile("p1");

        var found = Finish(Players.GetProfilesFromCacheOrService(ids, default));

        Assert.Equal([200, 200, 50], servers.Sent.Select(exchange => Ids(exchange).Length));
        // p2 comes from the answer. p1 is in no answer but was created above, so it is returned
        // too, while the ids that nobody knows are left out.
        Assert.Equal(["p1", "p2"], found.Select(profile => profile.Id));

        // The one without a name is asked for again, and comes after those that are known.
        servers.Answer(200, Answer());
        Assert.Equal(["p2", "p1"], Finish(Players.GetProfilesFromCacheOrService(["p1", "p2"], default)).Select(profile => profile.Id));
        Assert.Equal(["p1"], Ids(servers.Sent[^1]));
    }

    [Fact]
    public void The_second_look_up_waits_for_the_first_and_finds_what_it_loaded()
    {
        // No answer is queued, so this look-up stays pending while the second one starts.
        var first = Players.GetProfilesFromCacheOrService(["anna"], default);
        var labels = new List<LabelRelationObject> { new() { Label = "bestFriends" } };
        var second = Players.GetProfilesFromCacheOrServer([new RelationObject { Id = "anna", LabelRelationObjects = labels }], default);
        // Single also proves that the second look-up has sent nothing of its own at this point.
        servers.Sent.Single().Answer(200, Answer("""{"id":"anna","name":"Anna"}"""));

        Assert.Same(Finish(first).Single(), Finish(second).Single());
        // The labels were handed to the second look-up, yet they appear on the profile of the
        // first, because both hold the same object.
        Assert.Same(labels, Finish(first).Single().LabelRelationObjects);
        Assert.Single(servers.Sent);
    }

    [Fact]
    public void A_lost_answer_does_not_end_the_check_for_sanctions()
    {
        var anna = Players.GetOrCreateProfile("anna")!;
        servers.Answer(403);
        // The caller is told that there is no sanction, but the profile keeps Undefined, so the
        // next check asks the service again.
        Assert.Equal(ProfileSanction.None, Finish(Players.CheckSanctions(anna, default)));
        Assert.Equal(ProfileSanction.Undefined, anna.Sanction);

        servers.Answer(200, """{"profileId":"anna","sanction":"MuteForMinutes","minutesRemaining":0}""");
        Assert.Equal(ProfileSanction.Muted, Finish(Players.CheckSanctions(anna, default)));
        // Zero remaining minutes are shown as 1.
        Assert.Equal(["MuteForMinutes 1"], popups);

        servers.Answer(204);
        Finish(Players.CheckSanctions(anna, default));
        Finish(Players.CheckSanctions(anna, default));
        // The requests are those answered with 403, 200 and 204. After the 204 the profile holds
        // None, and the last check is settled without a request; Muted and Undefined did not have
        // that effect.
        Assert.Equal((ProfileSanction.None, 3), (anna.Sanction, servers.Sent.Count));
        Assert.EndsWith("/v1/profiles/anna/sanction?includeAlert=True", servers.Urls.Last());
    }

    /// <summary>
    /// The last two numbers are the requests sent and the popups shown. A lock is applied from the
    /// news alone, helpline makes one request as well, and locksoft causes neither.
    /// </summary>
    [Theory]
    [InlineData("LockForMinutes", ProfileSanction.Locked, 0, 1)]
    [InlineData("helpline", ProfileSanction.OneTimeEvent, 1, 1)]
    [InlineData("locksoft", ProfileSanction.None, 0, 0)]
    public void A_sanction_reaches_the_player_at_once(string type, ProfileSanction expected, int requests, int shown)
    {
        var anna = Players.GetOrCreateProfile("anna")!;
        // The news names no player, so it applies to the profile of the session.
        DataModels.Get<UserSession>().Profile = anna;
        servers.Answer(204);

        PresenceNews.Receive("profileSanctionedEvent", $$"""{"sanctionType":"{{type}}","sanctionDurationMinutes":5}""");

        Assert.Equal((expected, requests, shown), (anna.Sanction, servers.Sent.Count, popups.Count));
    }

    [Fact]
    public void A_badge_goes_only_when_the_service_says_that_the_membership_is_over()
    {
        var (badge, members) = (new Badge(), new MembershipController());
        ProfileStatusRenderController.Instance.RegisterRenderer(badge);
        // The three answers serve the next three calls in this order. The date has no time zone
        // and is read as UTC.
        servers.Answer(200, """{"profileId":"anna","lastTierExpiry":"2999-01-01T00:00:00"}""").Answer(403, "closed").Answer(403);

        Assert.Equal(new DateTimeOffset(2999, 1, 1, 0, 0, 0, TimeSpan.Zero), Finish(members.GetMembership("anna", default))!.LastTierExpiry);
        Assert.Null(Finish(members.GetMembership("anna", default)));
        Assert.Empty(Finish(members.GetMembership(["anna"], default)));
        // Registering drew the badge once as false and the first answer as true. The two refusals
        // give null and an empty list but leave the badge alone.
        Assert.Equal([false, true], badge.Shown);

        servers.Answer(404, """{"error":"membershipNotFound"}""");
        // Emptied so that the check below sees only what the 404 adds. This answer is a normal
        // outcome and must not be logged as an error.
        machine.Log.Errors.Clear();
        Assert.Null(Finish(members.GetMembership("anna", default)));
        Assert.Equal([false, true, false], badge.Shown);
        Assert.Empty(machine.Log.Errors);

        servers.Answer(200, """[{"ProfileId":"anna","LastTierExpiry":"2999-01-01T00:00:00Z"}]""").Answer(200, "[]");
        Finish(members.GetMembership(["ben", "anna"], default));
        // A successful answer that leaves out a player who was asked for also ends the membership,
        // unlike the failed request above.
        Finish(members.GetMembership(["anna"], default));
        Assert.Equal([false, true, false, true, false], badge.Shown);
    }

    [Fact]
    public void A_notification_moves_the_end_of_a_membership_in_either_direction()
    {
        var (badge, members, anna) = (new Badge(), new MembershipController(), Players.GetOrCreateProfile("anna")!);
        anna.SetName("Anna");
        ProfileStatusRenderController.Instance.RegisterRenderer(badge);

        members.UpdateProfileMembership("anna", DateTimeOffset.MaxValue);
        // Held to show that the same object gets the new end date. Assigning another, expired
        // membership would not do, since a profile with a running one refuses it.
        var membership = anna.Membership;
        members.UpdateProfileMembership("anna", DateTimeOffset.MinValue);

        Assert.Same(membership, anna.Membership);
        Assert.False(anna.IsMember);
        Assert.Equal([false, true, false], badge.Shown);
    }

    [Fact]
    public void Only_players_who_lack_their_latest_logins_are_asked_for()
    {
        // Marks anna as loaded, so ben is the one player left to ask for.
        Players.GetOrCreateProfile("anna")!.SetInitialized(true);
        servers.Answer(200, """[{"id":"ben","name":"Ben","latestLogins":[{"game":"vyx2"}]}]""");

        // Anna comes first although ben was named first: players already known precede those that
        // had to be fetched.
        Assert.Equal(["anna", "ben"], Finish(Players.GetProfilesLatestLogins(["ben", "anna"], default))!.Select(profile => profile.Id));
        Assert.Equal(2, Finish(Players.GetProfilesLatestLogins(["ben", "anna"], default))!.Length);
        // Checked after both calls, so it also shows that the second one needed no request.
        Assert.Equal(["https://profileidentity/v1/profiles/ben"], servers.Urls);
        Assert.True(Players.GetOrCreateProfile("ben")!.IsOnline);
    }

    [Fact]
    public void The_registry_keeps_its_services_and_forgets_two_of_them_with_the_registered_ones()
    {
        // Taken before the reset to compare the objects afterwards.
        var (logins, profiles) = (Services.LoginService, Services.ProfileService);
        Services.Instance.Add(new Zephra.Creations.UgcService());
        Assert.NotNull(Services.UgcService);

        Services.Instance.Reset();

        Assert.Null(Services.UgcService);
        // The reset drops the registered service and the login service, whereas the profile
        // service survives as the same object.
        Assert.NotSame(logins, Services.LoginService);
        Assert.Same(profiles, Services.ProfileService);
    }

    /// <summary>
    /// Without arguments this is a valid answer that holds no profiles, which is not the same as a
    /// failed request.
    /// </summary>
    private static string Answer(params string[] profiles) => "{\"data\":{\"profiles\":[" + string.Join(',', profiles) + "]}}";

    private static string[] Ids(FakeExchange exchange) => [.. JObject.Parse(exchange.Body)["variables"]!["profileIds"]!.Select(id => (string)id!)];

    private sealed class Badge : IMembershipStatusRenderer
    {
        /// <summary>
        /// Grows with every call of RenderVip, repeated values included, so it shows how often the
        /// badge was drawn as well as how.
        /// </summary>
        public List<bool> Shown { get; } = [];

        public string GetProfileId() => "anna";

        public void RenderVip(Membership membership) => Shown.Add(membership.IsMember());
    }
}
