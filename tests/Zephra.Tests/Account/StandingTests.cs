/*
 * Checks what AccountGate lets a player do, and which line explains it when he may not. The answer
 * depends on the legal state held by KnownPrivacy, on the sanction of the profile and on the
 * server time, and the tests set all three directly. AccountGate is static and reads these at each
 * question, so a test changes one and asks again. To see events, a test creates an event bus,
 * binds to it and runs frames.
 */
using System.Globalization;
using Engine;
using Zephra.Account;
using Zephra.Core;
using Zephra.Social;
using Zephra.Tests.Net;
using State = Zephra.Account.LegalProcessState;

namespace Zephra.Tests;

public sealed class StandingTests : IDisposable
{
    /// <summary>
    /// Each test starts at this moment and moves the server clock from it, so none has to wait for
    /// real time.
    /// </summary>
    private static readonly DateTime Now = new(2027, 1, 4, 12, 0, 0, DateTimeKind.Utc);

    private readonly Runtime runtime = new();
    private readonly KnownPrivacy privacy;
    private readonly Profile player;

    public StandingTests()
    {
        RecordingLog.Install();
        GoTo(Now);
        privacy = new KnownPrivacy().Install();
        var session = DataModels.Get<UserSession>();
        (session.Login, session.Token) = (new Login { Id = "mine" }, new TokenInfo { AccessToken = "token", ExpiresAt = DateTime.MaxValue });
        session.Profile = player = new Profile("anna") { Login = "mine" };
    }

    /// <summary>
    /// The very object that the privacy service hands out, so setting a value here changes the next
    /// answer of the gate.
    /// </summary>
    private UserLegalState Law => privacy.State.LegalState;

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Chat depends on the step, while buying stays open at each of these steps. A line to show
    /// exists exactly when chat is not allowed.
    /// </summary>
    [Theory]
    [InlineData(State.Completed, Standing.Allowed)]
    [InlineData(State.RequiresTermsAndConditionsAcceptedNowOfAge, Standing.Unfinished)]
    [InlineData(State.RequiresParentalEmail, Standing.NotAsked)]
    [InlineData(State.RequiresTermsAndConditionsAcceptedByParent, Standing.Waiting)]
    public void Each_step_of_the_registration_has_its_answer(State step, Standing expected)
    {
        Law.State = step;

        Assert.Equal(expected, AccountGate.StandingFor(Wish.Chat));
        Assert.True(AccountGate.IsOpen(Wish.Buy));
        Assert.Equal(expected != Standing.Allowed, AccountGate.LineFor(Wish.Chat) is not null);
    }

    [Fact]
    public void A_link_to_the_parents_and_their_no_last_only_for_their_time()
    {
        (Law.State, Law.ParentsAskedUntil) = (State.RequiresTermsAndConditionsAcceptedByParent, Now.AddDays(7));
        // The link lasts seven days: on day 6 the parents are still awaited, on day 8 the player
        // counts as not having asked.
        Assert.Equal([Standing.Waiting, Standing.NotAsked], AnswersOn(6, 8));

        (Law.State, Law.ParentsRefusedUntil) = (State.RequiresParentalEmail, Now.AddDays(28));
        // Their no lasts 28 days: on day 27 it still holds, and on day 29 he may ask again.
        Assert.Equal([Standing.Refused, Standing.NotAsked], AnswersOn(27, 29));
    }

    [Fact]
    public void Who_shows_an_answer_hears_of_each_change_also_when_time_has_made_it()
    {
        var lines = new List<string?>();
        new EventBus().BindToEvent<StandingEvent>(_ => lines.Add(AccountGate.LineFor(Wish.Comment)?.Key));
        _ = AccountGate.Follow();
        Script.RunFrames(2);
        // Starting to follow is no change, so nothing is announced yet.
        Assert.Empty(lines);

        player.BeSanctioned(ProfileManager.ProfileSanction.Muted, 180);

        // Neither a warning nor a new connection, after which the backend has to be asked again, ends it.
        player.BeSanctioned(ProfileManager.ProfileSanction.OneTimeEvent, 0);
        player.Sanction = ProfileManager.ProfileSanction.Undefined;
        Script.RunFrames(2);
        // Muting stops what others would read but leaves friends alone.
        Assert.Equal((Standing.Muted, Standing.Allowed), (AccountGate.StandingFor(Wish.ShowPage), AccountGate.StandingFor(Wish.Friends)));
        Assert.Equal("ZEP_STANDING_KEPT", AccountGate.LineFor(Wish.ShowPage)?.Key);
        // Of the 180 minutes, 9.5 are left, so the line changes from hours to minutes though
        // nobody touched the sanction. At 181 minutes it is over and the line is null.
        GoTo(Now.AddMinutes(170.5));
        Script.RunFrames(2);
        GoTo(Now.AddMinutes(181));
        Script.RunFrames(2);
        Law.State = State.RequiresParentalEmail;
        Script.RunFrames(2);

        // One entry for each change of the line. The warning and the undefined sanction in between
        // have added none.
        Assert.Equal(["ZEP_STANDING_MUTED_HOURS", "ZEP_STANDING_MUTED_MINUTES", null, "ZEP_STANDING_WRITE_CHILD"], lines);
    }

    [Fact]
    public void A_click_names_what_it_was_for()
    {
        var offers = new List<Wish?>();
        new EventBus().BindToEvent<RegistrationEvent>(e => offers.Add(e.PreRegistrationPayload?.Wish));

        player.Sanction = ProfileManager.ProfileSanction.None;
        Assert.True(Script.Finish(AccountGate.Pass(Wish.Status, default)));
        // As a guest he is turned away and offered registration, and the offer carries the wish he
        // clicked. The click that passed before made no offer.
        DataModels.Get<UserSession>().Login!.IsGuest = true;
        Assert.False(Script.Finish(AccountGate.Pass(Wish.Status, default)));

        Assert.Equal(Wish.Status, Assert.Single(offers));
    }

    [Fact]
    public void An_answer_that_cannot_be_read_keeps_nobody_from_writing()
    {
        Environments.Discover("profilemoderationsanctions");
        // A page of HTML in place of the expected data: the gate then lets the player through.
        FakeServers.Install().Answer(200, "<html>");
        _ = new EventBus();
        player.Sanction = ProfileManager.ProfileSanction.Undefined;

        Assert.True(Script.Finish(AccountGate.Pass(Wish.Chat, default)));
    }

    /// <summary>
    /// The server time is taken as text in the R format, which has whole seconds and must not
    /// depend on the language of the machine.
    /// </summary>
    private static void GoTo(DateTime time) => CurrentServerTime.UpdateTime(time.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>
    /// Moves the clock to each day in turn and asks about friends. The clock stays at the last day
    /// afterwards.
    /// </summary>
    private static Standing[] AnswersOn(params int[] days) =>
        [.. days.Select(day =>
        {
            GoTo(Now.AddDays(day));
            return AccountGate.StandingFor(Wish.Friends);
        })];
}
