/*
 * Checks the life of a single service request: retries, keys for changes, sign-in, cancelling,
 * logging, and the values or exceptions that callers get. Echo is the request under test and takes
 * its result from the answer or from a delegate that may throw. Answers queued on the fake servers
 * before a call are used up in order, one per send; without one, a request stays open until the
 * test answers it through Sent. The TrySend helper finishes a call at once, while tests about
 * timing keep the task and run frames or seconds themselves.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Tests.Net;

public sealed class ServiceBaseRequestTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly FakeServers servers = FakeServers.Install();

    public ServiceBaseRequestTests() => Environments.Discover();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Server_errors_and_lost_answers_are_retried_three_times()
    {
        servers.Answer(503).Answer(0).Answer(500).Answer(503, "closed").Answer(200, "open");
        var request = new Echo();

        // The four sends use up 503, 0, 500 and 503, where 0 is a lost answer. With MaxRetries at
        // 2 the first attempt is followed by three retries, and only the last failure is logged.
        Assert.Equal("refused with 503", TrySend(request));
        Assert.Equal((4, 3, true, false), (servers.Sent.Count, request.Retries, request.Failed, request.Completed));
        Assert.Equal(["[ServiceCall] Failure in Echo. Message: 'closed'"], log.Errors);

        // The same object can be sent again: the fifth answer succeeds and sets Retries and Failed
        // back.
        Assert.Equal("open", TrySend(request));
        Assert.Equal((0, false, true), (request.Retries, request.Failed, request.Completed));
    }

    [Fact]
    public void A_repeated_request_ends_with_its_first_answer_even_if_it_is_a_refusal()
    {
        servers.Answer(503).Answer(0).Answer(500).Answer(503).Answer(0).Answer(404).Answer(200);
        var answer = Retry.UntilAnswered(new Echo(), CancellationToken.None);
        RunSeconds(10);

        // The first round takes 503, 0, 500 and 503, the second 0 and 404, which is final; the
        // queued 200 is left over.
        Assert.Equal("refused with 404", Finish(answer));
        Assert.Equal(6, servers.Sent.Count);
    }

    [Fact]
    public void The_player_hears_of_a_silent_line_once_and_of_its_end_but_not_of_one_slow_service()
    {
        var told = new List<bool>();
        new EventBus().BindToEvent<ServicesSilentEvent>(e => told.Add(e.IsSilent));
        var slow = new Echo().TrySend(CancellationToken.None);
        RunSeconds(5);
        servers.Answer(200);
        // Another request answered meanwhile shows that the line is alive, so the slow one may
        // wait ten seconds in all without the event.
        TrySend(new Echo());
        RunSeconds(5);
        Assert.Empty(told);

        _ = new Echo().TrySend(CancellationToken.None);
        _ = new Echo().TrySend(CancellationToken.None);
        // Now three requests are open and none is answered for eight seconds, but the event is
        // raised just once.
        RunSeconds(8);
        Assert.Equal([true], told);

        // A late answer to the oldest request is enough to end the silence.
        servers.Sent[0].Answer(200, "late", []);
        RunFrames(2);
        Assert.Equal("late", Finish(slow));
        Assert.Equal([true, false], told);
    }

    [Fact]
    public void A_change_keeps_its_key_until_it_is_answered_and_a_question_has_none()
    {
        servers.Answer(503).Answer(0).Answer(0).Answer(0).Answer(429).Answer(200).Answer(200).Answer(200);
        var change = new Echo { Request = { Verb = "POST" } };
        // The first round sends four times (503, 0, 0, 0), the second once (429) and the third
        // once (200), all six with one key, since neither a lost answer nor a 429 settles the
        // change. The fourth round counts as a new change with a new key.
        for (var i = 0; i < 4; i++)
            TrySend(change);
        TrySend(new Echo());

        var keys = servers.Sent.ConvertAll(exchange => exchange.RequestHeaders.GetValueOrDefault("Idempotency-Key"));
        Assert.Equal([6, 1, 1], keys.GroupBy(key => key).Select(group => group.Count()));
        Assert.Null(keys[^1]);
    }

    [Theory]
    [InlineData("POST", 0, 1)]
    [InlineData("POST", 503, 1)]
    [InlineData("GET", 0, 4)]
    public void A_service_that_knows_no_keys_gets_a_change_once(string verb, int answer, int times)
    {
        // With this bare model in place a POST carries no key, so a repeat could make the change
        // twice; it is sent once, while a GET keeps its four attempts.
        DataModels.Instance.Add(new DiscoveryDataModel(new DiscoveryService()));
        for (var i = 0; i < times; i++)
            servers.Answer(answer);

        Assert.Equal($"refused with {answer}", TrySend(new Echo { Request = { Verb = verb } }));
        Assert.Equal(times, servers.Sent.Count);
        Assert.DoesNotContain("Idempotency-Key", servers.Sent[0].RequestHeaders.Keys);
    }

    [Fact]
    public void A_request_may_forbid_another_attempt()
    {
        servers.Answer(0);

        // A value of -1 leaves just the first attempt, as 2 leaves four.
        Assert.Equal("refused with 0", TrySend(new Echo(maxRetries: -1)));
        Assert.Single(servers.Sent);
    }

    [Fact]
    public void A_refusal_is_final_and_its_log_line_keeps_what_was_sent_secret()
    {
        servers.Answer(429, "slow down");
        var request = new Echo();
        request.Request.SetBody("my password");

        Assert.Equal("refused with 429", TrySend(request));
        // The body appears by the name of its type, not by its text.
        Assert.Equal(["Request at url 'https://echo/'.\nBody: String"], log.ErrorContexts);
    }

    [Fact]
    public void Send_throws_what_TrySend_answers_with_a_value()
    {
        servers.Answer(404).Answer(404).Answer(404).Answer(429);

        Assert.Throws<ServiceNotFoundException>(() => Finish(new Echo().Send(default)));
        // Nobody is signed in, so this call is not sent and takes none of the queued answers; the
        // other four use 404, 404, 404 and 429 in order.
        Assert.Throws<ServiceException>(() => Finish(new Echo(needsAuthorization: true).Send(default)));
        Assert.Throws<TimeoutException>(() => Finish(new Echo { OnFailure = () => throw new TimeoutException() }.Send(default)));
        // TrySend turns a TimeoutException into null, but lets a TooManyRequestsException through.
        Assert.Null(TrySend(new Echo { OnFailure = () => throw new TimeoutException() }));
        Assert.Throws<TooManyRequestsException>(() => TrySend(new Echo { OnFailure = () => throw new TooManyRequestsException("", "") }));
    }

    [Fact]
    public void A_typed_failure_reaches_the_caller_unlogged_and_any_other_is_logged()
    {
        servers.Answer(200).Answer(200);

        Assert.Throws<ServiceNotFoundException>(() => TrySend(new Echo { OnSuccess = () => throw new ServiceNotFoundException() }));
        Assert.Empty(log.Exceptions);
        Assert.Throws<FormatException>(() => TrySend(new Echo { OnSuccess = () => throw new FormatException() }));
        Assert.Single(log.Exceptions);
    }

    [Fact]
    public void Without_an_address_nothing_is_sent()
    {
        var request = new Echo(url: "");

        // An empty address gives null and not the default value, which a call without a token
        // gets.
        Assert.Null(TrySend(request));
        Assert.Equal((true, -1L), (request.Failed, request.GetResponseCode()));
        Assert.Equal(["Sending Request with empty base url in class: " + typeof(Echo).FullName], log.Errors);
        Assert.Empty(servers.Sent);
    }

    [Fact]
    public void A_call_in_the_players_name_carries_his_token_or_is_not_made()
    {
        servers.Answer(200, "hello");
        var request = new Echo(needsAuthorization: true);

        Assert.Equal("never sent", TrySend(request));
        Assert.Equal((true, -1L, 0), (request.Failed, request.GetResponseCode(), servers.Sent.Count));
        Assert.Equal("[ServiceCall] Failure in Echo. HttpResponse is NULL", log.Errors.Last());

        DataModels.Get<UserSession>().Token = TokenInfo.Parse("{\"access_token\":\"abc\",\"expires_in\":3600}");
        // The 200 queued at the start is still there, as the first call sent nothing.
        Assert.Equal("hello", TrySend(request));
        Assert.Equal("Bearer abc", servers.Sent[0].RequestHeaders["Authorization"]);
    }

    [Theory]
    [InlineData("GET", false, false, true)]
    [InlineData("POST", false, false, false)]
    [InlineData("POST", false, true, true)]
    [InlineData("POST", true, false, true)]
    public void What_comes_for_a_player_who_has_signed_out_never_reaches_the_next_one(string verb, bool hasNext, bool callerLeavesWithHim, bool isDropped)
    {
        var session = DataModels.Get<UserSession>();
        SignIn();
        var answer = new Echo(needsAuthorization: true) { Request = { Verb = verb } }.TrySend(callerLeavesWithHim ? session.CancellationToken : CancellationToken.None);
        // The 503 leads to a second send before the sign-out, so the answer below belongs to a
        // request that left in the old player's name.
        servers.Sent[0].Answer(503, "", []);
        RunFrames(2);

        session.ClearIsLoggedIn();
        if (hasNext)
            SignIn();
        servers.Sent[1].Answer(200, "his", []);
        RunFrames(2);

        // The GET is dropped once he is gone. A POST ends well only if nobody has signed in since
        // and its caller does not hold the session's token, which signing out cancels.
        Assert.Equal(isDropped ? TaskStatus.Canceled : TaskStatus.RanToCompletion, answer.Status);

        void SignIn() => session.Token = TokenInfo.Parse("{\"access_token\":\"abc\",\"expires_in\":3600}");
    }

    [Fact]
    public void A_change_that_was_refused_after_its_player_signed_out_is_not_sent_in_the_name_of_the_next_one()
    {
        var session = DataModels.Get<UserSession>();
        session.Token = TokenInfo.Parse("{\"access_token\":\"his\",\"expires_in\":3600}");
        var answer = new Echo(needsAuthorization: true) { Request = { Verb = "POST" } }.TrySend(session.CancellationToken);

        session.ClearIsLoggedIn();
        session.Token = TokenInfo.Parse("{\"access_token\":\"hers\",\"expires_in\":3600}");
        // Another attempt would now carry her token, so the call is cancelled and Sent stays at 1.
        servers.Sent[0].Answer(401, "", []);
        RunFrames(2);

        Assert.Equal((1, TaskStatus.Canceled), (servers.Sent.Count, answer.Status));
    }

    [Fact]
    public void A_caller_who_gives_up_frees_the_place_at_once()
    {
        using var caller = new CancellationTokenSource();
        var travelling = Enumerable.Range(0, 5).Select(_ => new Echo().TrySend(caller.Token)).ToArray();
        var waiting = new Echo("https://next/").TrySend(CancellationToken.None);

        // No frame runs between Cancel and the asserts, so the calls must end, their exchanges
        // abort and the sixth request leave within Cancel itself.
        caller.Cancel();

        Assert.All(travelling, send => Assert.True(send.IsCanceled));
        Assert.All(servers.Sent.Take(5), exchange => Assert.True(exchange.IsAborted));
        servers.Sent[5].Answer(200, "mine");
        Assert.Equal("mine", Finish(waiting));
        Assert.Empty(log.Errors);
    }

    [Theory]
    [InlineData("GET", true)]
    [InlineData("POST", false)]
    public void A_change_that_a_player_has_begun_ends_well_though_he_closes_its_screen(string verb, bool isGivenUp)
    {
        using var screen = new CancellationTokenSource();
        DataModels.Get<UserSession>().Token = TokenInfo.Parse("{\"access_token\":\"abc\",\"expires_in\":3600}");
        // Five open requests fill the places, so the sixth has not been sent when the screen
        // closes.
        var others = Enumerable.Range(0, 5).Select(_ => new Echo().TrySend(CancellationToken.None)).ToArray();
        var answer = new Echo(needsAuthorization: true) { Request = { Verb = verb } }.TrySend(screen.Token);

        screen.Cancel();
        // Sent is copied first, because a freed place may send the waiting request and lengthen
        // the list during the loop.
        foreach (var exchange in servers.Sent.ToArray())
            exchange.Answer(200, "");
        RunFrames(2);

        Assert.All(others, other => Assert.True(other.IsCompletedSuccessfully));
        Assert.Equal((isGivenUp, isGivenUp ? 5 : 6), (answer.IsCanceled, servers.Sent.Count));
        if (!isGivenUp)
        {
            // Even the retry after a 503 goes out, although the screen's token is cancelled by
            // now.
            servers.Sent[5].Answer(503, "");
            RunFrames(2);
            servers.Sent[6].Answer(200, "done");
            Assert.Equal("done", Finish(answer));
        }
    }

    [Theory]
    [InlineData("GET", 200, true)]
    [InlineData("GET", 404, true)]
    [InlineData("POST", 200, false)]
    public void An_answer_that_arrives_as_its_caller_leaves_is_dropped_unless_it_tells_of_a_change(string verb, int status, bool isDropped)
    {
        using var caller = new CancellationTokenSource();
        // The end of the silence is told while the answer is being handled, so cancelling here
        // falls between its arrival and the end of the call.
        new EventBus().BindToEvent<ServicesSilentEvent>(e =>
        {
            if (!e.IsSilent)
                caller.Cancel();
        });
        var answer = new Echo { Request = { Verb = verb } }.TrySend(caller.Token);
        RunSeconds(8);

        servers.Sent[0].Answer(status, "done", []);
        RunFrames(2);

        Assert.True(caller.IsCancellationRequested);
        Assert.Equal(isDropped ? TaskStatus.Canceled : TaskStatus.RanToCompletion, answer.Status);
    }

    /// <summary>
    /// Without a text the id decides: GetGreetingsDefinitions reads, SendGreetings changes.
    /// </summary>
    [Theory]
    [InlineData("query GetFriends {friends}", null, true)]
    [InlineData("mutation AddFriend {addFriend}", null, false)]
    [InlineData(null, "GetGreetingsDefinitions", true)]
    [InlineData(null, "SendGreetings", false)]
    public void A_query_knows_whether_it_changes_anything(string? text, string? id, bool onlyReads) =>
        Assert.Equal(onlyReads, new GraphQLQuery { Query = text, Id = id }.OnlyReads);

    [Fact]
    public void Headers_tell_the_time_and_the_next_page()
    {
        // Even a 404 sets the server time and tells of a next page. The header name counts as link
        // or Link, and rel last is no next page.
        servers.Answer(404, "", ("Date", "Tue, 01 Jul 2031 10:00:00 GMT"), ("link", "<https://a/?page=2>; rel=\"next\"")).Answer(200, "", ("Link", "<x>; rel=\"last\""));
        var request = new Echo();

        TrySend(request);
        Assert.Equal((2031, true), (CurrentServerTime.UtcNow.Year, request.HasNextPage()));
        TrySend(request);
        Assert.False(request.HasNextPage());
    }

    private static string? TrySend(Echo request) => Finish(request.TrySend(CancellationToken.None));

    private sealed class Echo : ServiceBaseRequest<string>
    {
        public Echo(string url = "https://echo/", bool needsAuthorization = false, int maxRetries = 2)
            : base(url, needsAuthorization)
        {
            Request.Url = url;
            MaxRetries = maxRetries;
        }

        /// <summary>
        /// The delegates run inside the request's own handling, so a test sees what becomes of an
        /// exception thrown there.
        /// </summary>
        public Func<string>? OnSuccess { get; init; }

        public Func<string>? OnFailure { get; init; }

        protected override string? GetSuccessValue(HttpResponseData response) =>
            OnSuccess is null ? ((HttpResponseDataText)response).Text : OnSuccess();

        protected override string GetFailureValue(HttpResponseData httpResponse) => OnFailure is null ? $"refused with {httpResponse.StatusCode}" : OnFailure();

        protected override string GetDefaultValue() => "never sent";
    }
}
