/*
 * Checks the sending queue of HttpRequest, its cancellation and the way failures are told, and
 * also query strings and link headers. FakeServers lists requests in the order in which they are
 * sent. One without a queued answer stays under way and keeps its place until the test answers or
 * cancels it, which lets a test watch the queue step by step.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Tests.Net;

public sealed class HttpRequestTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly FakeServers servers = FakeServers.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Five_requests_travel_at_a_time_and_the_others_follow_in_order()
    {
        var requests = Enumerable.Range(1, 9).Select(number => HttpRequest.Create(new HttpRequestData { Url = number.ToString() })).ToArray();
        var answers = requests.Select(request => request.SendAsync()).ToArray();
        Assert.Equal(["1", "2", "3", "4", "5"], servers.Urls);

        // Index 2 is request "3". Its end frees a place, and "6" is sent at once.
        servers.Sent[2].Answer(204);
        Assert.Equal("6", servers.Urls.Last());
        Assert.True(Finish(answers[2])!.HasNoContent());

        // Request "7" is still waiting, so cancelling it frees no place and sends nothing.
        requests[6].Cancel();
        Assert.Equal(6, servers.Sent.Count);

        // Cancelling twice must free one place, not two. "8" follows because "7" is gone.
        requests[0].Cancel();
        requests[0].Cancel();
        Assert.Equal(["8"], servers.Urls.Skip(6));
        Assert.True(servers.Sent[0].IsAborted);

        // A cancelled request ends with null and not with an exception, whether it was under way
        // or still waiting.
        Assert.Equal([null, null], new[] { Finish(answers[0]), Finish(answers[6]) });
        Assert.Null(Finish(requests[0].SendAsync()));
        // "2", "4", "5", "6" and "8" now fill the five places, so "9" has to wait.
        Assert.False(answers[8].IsCompleted);
    }

    [Fact]
    public void A_request_that_is_cancelled_while_the_players_access_is_renewed_is_never_sent()
    {
        Environments.Install();
        Services.LoginService.OpenIdConfig = new OpenIDConfig { TokenEndpoint = "https://token" };
        var session = DataModels.Get<UserSession>();
        (session.Token, session.Profile) = (new TokenInfo { AccessToken = "old", RefreshToken = "refresh" }, new Profile("anna"));
        var request = HttpRequest.Create(new HttpRequestData { Url = "https://late" });

        var answer = request.SendAsyncWithAuthorization();
        // The renewal is under way at this point. It still completes and its new token is stored,
        // but the request that caused it is dropped.
        request.Cancel();
        servers.Sent.Single().Answer(200, """{ "access_token": "e30.e30.", "expires_in": 3600 }""");

        Assert.Null(Finish(answer));
        Assert.Equal(("e30.e30.", "https://token"), (session.Token.AccessToken, servers.Urls.Single()));
    }

    [Fact]
    public void A_failing_callback_keeps_no_place()
    {
        // Five requests are sent and the sixth waits. It can only follow if the first gives up its
        // place although its callback throws; the exception goes to the log.
        for (var i = 0; i < 6; i++)
            HttpRequest.Create(new HttpRequestData { Callback = _ => throw new InvalidOperationException() }).Send();

        servers.Sent[0].Answer(200);

        Assert.Equal(6, servers.Sent.Count);
        Assert.IsType<InvalidOperationException>(Assert.Single(log.Exceptions));
    }

    [Fact]
    public void A_refusal_is_told_by_its_body_or_by_a_fixed_text()
    {
        servers.Answer(404, "{\"error\":1}").Answer(0);

        var refused = Finish(HttpRequest.Create(new HttpRequestData()).SendAsync())!;
        var lost = Finish(HttpRequest.Create(new HttpRequestData { Type = HttpRequestData.RequestType.Bytes }).SendAsync())!;

        Assert.Equal((false, 404L, "{\"error\":1}"), (refused.Success, refused.StatusCode, refused.ErrorMessage));
        // A lost connection has no body and the fake gives no error text, so the fixed text is
        // used.
        Assert.Equal((false, 0L, "An HTTP or network error occurred"), (lost.Success, lost.StatusCode, lost.ErrorMessage));
        // The answer keeps the type that was asked for even when nothing arrived.
        Assert.Null(Assert.IsType<HttpResponseDataBytes>(lost).Bytes);
    }

    /// <summary>
    /// A pair with an empty name or value is left out. Within a value "&amp;", "#" and "+" are
    /// escaped, as they have a meaning of their own in an address, while blanks stay as they are.
    /// </summary>
    [Theory]
    [InlineData("?&page=2&pageSize=20", "page", "2", "pageSize", "20")]
    [InlineData("?", "page", "")]
    [InlineData("?&name=R%26B %23 1%2B1", "name", "R&B # 1+1", "", "x")]
    public void Parameters_become_a_query(string expected, params string[] pairs)
    {
        var data = new HttpRequestData();
        foreach (var pair in pairs.Chunk(2))
            data.AddParameter(pair[0], pair[1]);
        Assert.Equal(expected, data.CreateQueryParameterString());
    }

    [Fact]
    public void A_link_header_names_the_neighbouring_pages()
    {
        var links = LinkHeader.LinksFromHeader("<https://a/?page=3>; REL=\"Next\",<https://a/?page=9>; rel=\"last\",rel=\"first\"")!;

        // "REL" and "Next" are recognised in any case. The third entry names a relation but no
        // address, so FirstLink stays null.
        Assert.Equal(("https://a/?page=3", "https://a/?page=9"), (links.NextLink, links.LastLink));
        Assert.Null(links.FirstLink);
        Assert.Null(LinkHeader.LinksFromHeader(" "));
    }
}
