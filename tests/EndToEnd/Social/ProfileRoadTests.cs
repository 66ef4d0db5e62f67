/*
 * Follows a player's profile through the real request classes against a local backend: sign-in,
 * names, search, membership, sanctions and achievements. The constructor sets up the event bus and
 * refreshes the login before each test. Tests send a request through Send or go through a manager,
 * then compare the answer with the shared profile objects, which the calls update in place. Pass
 * moves time on for backend and game together, so that memberships and mutes can run out.
 */
using EndToEnd.Net;
using Engine;
using Zephra.Account;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace EndToEnd.Social;

public sealed class ProfileRoadTests : IDisposable
{
    private readonly SignedInPlayer player = new("Anna");

    public ProfileRoadTests()
    {
        _ = new EventBus(ServiceLocator.GetInstance<IInjector>());
        // The later requests depend on this login, so a failed refresh stops the test here and not
        // at some later point.
        Assert.True(Finish(Services.LoginService.RefreshToken(player.Session.Token!.RefreshToken, player.ProfileId).TrySend(default))!.Success);
    }

    private static ProfileManager Players => ProfileManager.Instance;

    public void Dispose()
    {
        // Makes each test fail if the backend noted a fault that nobody ordered. Failures asked
        // for with FailOnce do not count.
        Assert.Empty(player.Backend.Control.UnexpectedFailures);
        player.Dispose();
    }

    [Fact]
    public void A_new_player_finds_his_name_his_coins_and_no_avatar()
    {
        Assert.True(Finish(Services.Instance.InitializeServicesAsync(default)));
        var own = player.Session.Profile!;

        Assert.True(Send(Services.ProfileService.GetAggregatedProfile(player.ProfileId)));
        Assert.Equal(("Anna", false), (own.Name, own.IsMember));
        Assert.True(DataModels.Get<Wallet>().GetAmount("soft") > 0);

        var loginId = player.Session.Login!.Id;
        // The request fills the profile object the session already holds and makes no second one,
        // so what was read into it is seen everywhere.
        Assert.Same(own, Send(new GetProfilesForLoginRequest(loginId, 100, 1, "GB"))!.Value!.Single());
        // The country narrows the list: a profile from GB is not returned for DK.
        Assert.Empty(Send(new GetProfilesForLoginRequest(loginId, 100, 1, "DK"))!.Value!);
        Assert.Equal(("GB", loginId), (own.Country, own.Login));
        // A new player has no attributes yet, and this is told by an exception of its own, not by
        // an empty answer.
        Assert.Throws<NoProfileForGameServiceException>(() => Send(new GetProfileAttributesRequest(player.ProfileId)));
        Assert.Equal(5, Finish(new PermissionsService().GetTrustLevel(default)));
        Assert.Equal(1, Finish(Players.GetProfileLevelFromCacheOrService(player.ProfileId, default))!.Level);
    }

    [Fact]
    public void A_text_is_looked_at_before_others_read_it()
    {
        // Added before the services are initialised, so that it is initialised along with them.
        Services.Instance.Add(new UgcService());
        Assert.True(Finish(Services.Instance.InitializeServicesAsync(default)));

        Assert.False(Finish(UgcManager.PreCheckText("A nice day", default))!.HasFilteredData());
        // The six letters of the word become six signs, and the rest of the text stays as it was.
        Assert.Equal("You are ######!", Finish(UgcManager.PreCheckText("You are stupid!", default))!.GetFilteredText());
    }

    [Fact]
    public void A_name_is_asked_for_as_it_was_typed()
    {
        var taken = Send(Services.ProfileService.GetProfileNameAvailability("Anna", "en-GB"))!;
        // A taken name is no error: the request succeeds and the name is allowed, only not
        // available.
        Assert.Equal((true, true, false), (taken.Success, taken.IsAllowed, taken.IsAvailable));
        // The text must arrive as one name, with its "&" escaped. Split into two parameters it
        // would be judged as a plain name and allowed.
        Assert.False(Send(Services.ProfileService.GetProfileNameAvailability("Anna&name=Berta", "en-GB"))!.IsAllowed);

        // A suggestion that comes with a taken name must itself be free.
        var free = taken.NameSuggestions!.GetNextName();
        Assert.True(Send(Services.ProfileService.GetProfileNameAvailability(free, "en-GB"))!.IsAvailable);
        Assert.NotEmpty(Send(Services.ProfileService.GetNameSuggestionRequest("en-GB"))!.GetUserNameSuggestion());
    }

    [Fact]
    public void Another_player_is_found_by_name_and_shown_everywhere_by_one_object()
    {
        var bertaId = player.SignUpAnother("Berta");
        player.SignUpAnother("Clara");
        Assert.True(Send(Services.ProfileService.GetAggregatedProfile(player.ProfileId)));
        player.Session.Profile!.SetCulture("en-GB");

        // Part of a name is enough and case does not matter, so "ber" finds Berta but not Clara.
        Assert.Equal(bertaId, Send(Services.ProfileService.SearchForProfiles("ber", 20, 0)).ProfileIds.Single());
        // A quotation mark counts as part of the searched text, so it finds nobody and does not
        // upset the query.
        Assert.Equal(0, Send(Services.ProfileService.SearchForProfiles("\"ber", 20, 0)).TotalCount);

        // A null id and an unknown one are passed over, and Berta alone comes back.
        var berta = Finish(Players.GetProfilesFromCacheOrService([bertaId, null, "nobody"], default)).Single();
        Assert.Equal(("Berta", "en-GB"), (berta.Name, berta.Culture));
        Finish(Players.GetProfilesLatestLogins([bertaId], default));
        // Loading the latest logins must not replace the cached profile, or views that hold the
        // old object would stop seeing changes.
        Assert.Same(berta, Players.GetOrCreateProfile(bertaId));
        Assert.True(berta.Initialized);

        Finish(Players.UpdateProfilesSnapshot([berta], default));
        // "N/A" marks a profile whose snapshot was asked for but does not exist.
        Assert.Equal("N/A", berta.SnapshotFaceResourcePath);
    }

    [Fact]
    public void A_membership_begins_lasts_through_a_lost_answer_and_ends()
    {
        var members = new MembershipController();
        // Having no membership gives null and is not logged as an error.
        Assert.Null(Finish(members.UpdateCurrentUserMembership(default)));
        Assert.Empty(player.Log.Errors);

        player.Backend.Control.GrantVip(player.ProfileId, TimeSpan.FromDays(10));
        Finish(members.UpdateCurrentUserMembership(default));
        Assert.True(player.Session.Profile!.CanTopUp);

        // A refused request says nothing about the membership, so the known one stays in force.
        player.Backend.Control.FailOnce("/memberships", 403);
        Finish(members.UpdateCurrentUserMembership(default));
        Assert.True(player.Session.Profile.IsMember);

        // Eleven days outlast the ten that were granted. The player still gets an entry in the
        // answer, and reading it takes his membership away.
        Pass(TimeSpan.FromDays(11));
        Assert.Equal(player.ProfileId, Finish(members.GetMembership([player.ProfileId], default)).Single().ProfileId);
        Assert.False(player.Session.Profile.IsMember);
    }

    [Fact]
    public void A_mute_is_told_once_the_service_can_be_reached()
    {
        var popups = new List<string?>();
        EventBus.Instance.BindToEvent<ShowSanctionPopupEvent>(popup => popups.Add(popup.Data.SanctionType));
        var own = player.Session.Profile!;
        player.Backend.Control.Sanction(player.ProfileId, "muteforminutes", TimeSpan.FromMinutes(5));

        player.Backend.Control.FailOnce("/sanction", 403);
        // While the service cannot answer, nobody is told of a mute. The next check finds it and
        // raises one popup.
        Finish(Players.CheckSanctions(own, default));
        Assert.Empty(popups);

        Assert.Equal(ProfileManager.ProfileSanction.Muted, Finish(Players.CheckSanctions(own, default)));
        Assert.Equal(["muteforminutes"], popups);

        // Six minutes outlast the five of the mute, so the next check resets the sanction to None.
        Pass(TimeSpan.FromMinutes(6));
        Finish(Players.CheckSanctions(own, default));
        Assert.Equal(ProfileManager.ProfileSanction.None, own.Sanction);
    }

    [Fact]
    public void What_a_player_achieved_is_new_to_him_once()
    {
        player.Backend.Control.GrantAchievement(player.ProfileId, "first_look");

        var achieved = Send(new GetAchievementsListRequest(player.ProfileId))!.Single(badge => badge.AchievementId == "first_look");
        Assert.Equal(("first_look", false), (achieved.AchievementId, achieved.Seen));
        Assert.True(achieved.AchievedOn > DateTime.MinValue);

        // Modifying the achievement is what marks it as seen. Listing it alone, as above, leaves
        // it new.
        Assert.True(Send(new ModifyAchievementRequest(player.ProfileId, "first_look")));
        Assert.True(Send(new GetAchievementsListRequest(player.ProfileId))!.Single(badge => badge.AchievementId == "first_look").Seen);
    }

    /// <summary>
    /// Moves both clocks by the same span, six minutes being a single step of 360 seconds. With
    /// only one moved, the game and the backend would disagree on what has expired.
    /// </summary>
    private void Pass(TimeSpan time)
    {
        player.Backend.Control.AdvanceClock(time);
        App.Loop.Step(time.TotalSeconds);
    }

    private static T? Send<T>(ServiceBaseRequest<T> request) => Finish(request.Send(CancellationToken.None));
}
