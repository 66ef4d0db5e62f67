/*
 * Checks how paged lists are walked, how a listing request reports a further page, and how a chain
 * of requests ends. The walk draws on Pages, which scripts its answers in memory and notes the
 * page numbers it is asked for. The request tests queue answers on the fake servers and read the
 * outcome from Listing and Several. xUnit builds a new instance for each test, so runtime, log and
 * servers start fresh, and Dispose ends the runtime.
 */
using Zephra.Net;

namespace Zephra.Tests.Net;

public sealed class PagingTests : IDisposable
{
    /// <summary>
    /// Field initialisers run top to bottom, so the runtime exists before the log and the servers
    /// are installed.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly FakeServers servers = FakeServers.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_page_that_failed_is_asked_for_again_and_the_last_one_ends_the_walk()
    {
        var pages = new Pages("a", null!, "b");
        var walk = pages.GetEnumerator();

        Assert.True(Step(walk));
        Assert.Throws<ServiceException>(() => Step(walk));
        Assert.Equal("a", walk.Current);
        Assert.True(Step(walk));
        Assert.Equal("b", walk.Current);
        Assert.False(Step(walk));
        Assert.False(Step(walk));
        // Page 0 gives a, page 1 fails, page 1 gives b, and page 2 gives null, which ends the
        // walk; the fifth step asks for nothing more.
        Assert.Equal([0, 1, 1, 2], pages.Asked);

        var oneBased = new BasePagingHandler<string>.OneBasedEnumerator((page, _) => Task.FromResult<string?>(page.ToString()));
        Step(oneBased);
        Step(oneBased);
        oneBased.Reset();
        Step(oneBased);
        // Pages 1 and 2 were read before Reset, which goes back to 1 and not to 0.
        Assert.Equal("1", oneBased.Current);
    }

    [Fact]
    public void A_list_request_tells_whether_another_page_follows()
    {
        servers
            .Answer(200, "", ("link", "<x>; rel=\"next\""), ("x-cursor", "abc"))
            .Answer(404, "", ("Link", "<x>; rel=\"next\""));
        var request = new Listing();

        Assert.Equal(new ServiceListingResponse<string>("page", HasNextPage: true), Finish(request.TrySend(CancellationToken.None)));
        Assert.Equal(new ServiceResponseCursor("abc"), ServiceResponseCursor.GetFromResponseData(request.HttpResponse!));
        Assert.Equal(new ServiceListingResponse<string>(null, HasNextPage: false), Finish(request.TrySend(CancellationToken.None)));
        Assert.False(ServiceResponseCursor.GetFromResponseData(request.HttpResponse!).HasNextPage);
    }

    [Fact]
    public void Several_requests_end_with_the_first_that_fails()
    {
        servers.Answer(200).Answer(404).Answer(200).Answer(200).Answer(200);
        var request = new Several();

        Assert.Equal("failed after 1", Finish(request.TrySend(CancellationToken.None)));
        // The 404 ends the chain, so the third listing is not sent.
        Assert.Equal((2, true, "ServiceBaseMultiRequest::Send() Failed"), (servers.Sent.Count, request.Failed, log.Errors.Last()));
        // The count goes on across sends: 1 from the first run plus 3 gives 4.
        Assert.Equal("done with 4", Finish(request.TrySend(CancellationToken.None)));
        Assert.Equal((true, false), (request.Completed, request.Failed));
    }

    private static bool Step(BasePagingHandler<string>.Enumerator walk) => Finish(walk.MoveNext(CancellationToken.None));

    /// <summary>Fails once where a page is null.</summary>
    private sealed class Pages(params string[] pages) : BasePagingHandler<string>
    {
        /// <summary>
        /// The added null marks the end of the list: a, null, b becomes a, null, b, null.
        /// </summary>
        private readonly List<string?> left = [.. pages, null];

        public List<int> Asked { get; } = [];

        protected override Task<string?> RequestPage(int page, CancellationToken ct)
        {
            Asked.Add(page);
            var answer = left[0];
            left.RemoveAt(0);
            // The answer is already removed, so a null with others behind it is a failure, while
            // the last null is returned as the end.
            return answer is null && left.Count > 0 ? Task.FromException<string?>(new ServiceException()) : Task.FromResult(answer);
        }
    }

    private sealed class Listing() : ServiceListingRequest<string>("https://list", needsAuthorization: false)
    {
        protected override string OnGetSuccessValue(HttpResponseData response) => "page";
    }

    private sealed class Several : ServiceBaseMultiRequest<string, ServiceListingResponse<string>>
    {
        private int count;

        public Several() => Requests.AddRange([new Listing(), new Listing(), new Listing()]);

        protected override void ProcessResponse(ServiceListingResponse<string>? response) => count++;

        protected override string GetSuccessValue() => $"done with {count}";

        protected override string GetFailureValue() => $"failed after {count}";
    }
}
