/*
 * Checks the bodies that GraphQL requests send and how data or errors are taken from the answers.
 * The nested classes are minimal requests: Edge returns the member names of the data it found,
 * joined by commas, and Federation opens the inherited hash function to the test. TrySend runs a
 * request to its end against FakeServers, so answers must be queued before it. Persisted queries
 * come from files that TemporaryContent writes.
 */
using Zephra.Net;

namespace Zephra.Tests.Net;

public sealed class GraphQLTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly FakeServers servers = FakeServers.Install();

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_query_travels_without_the_members_it_does_not_have()
    {
        servers.Answer(200, "{}").Answer(200, "{}");

        TrySend(new Edge(new GraphQLQuery { Query = "query A" }));
        TrySend(new Edge(new GraphQLQuery { Query = "query B", Variables = new { id = "\"1\"", page = 2 } }));

        // Without variables the member is a text holding "{}"; with variables it is a real object,
        // whose inner quotes are escaped.
        Assert.Equal("{\"query\":\"query A\",\"variables\":\"{}\"}", servers.Sent[0].Body);
        Assert.Equal("{\"query\":\"query B\",\"variables\":{\"id\":\"\\\"1\\\"\",\"page\":2}}", servers.Sent[1].Body);
        Assert.Equal(("POST", "application/json"), (servers.Sent[0].Verb, servers.Sent[0].RequestHeaders["Content-Type"]));
    }

    [Fact]
    public void A_persisted_query_travels_as_its_id()
    {
        content.Write("GraphQLQueries/GetPrivacyState.txt", "privacy-1");
        Environments.Discover("federationgateway");
        servers.Answer(200).Answer(200);

        TrySend(new Federation(new FederationDataObject { GraphQLAssetAddress = "GetPrivacyState" }));
        TrySend(new Federation(new FederationDataObject { GraphQLAssetAddress = "None", Variables = new Dictionary<string, object> { ["mob"] = 5 } }));

        Assert.Equal(["https://federationgateway/graphql", "https://federationgateway/graphql"], servers.Urls);
        // The first query has an id but no variables, which travel as an empty text. The second
        // has no file: its id is left out, the error is logged and the request is sent all the
        // same.
        Assert.Equal(["{\"id\":\"privacy-1\",\"variables\":\"\"}", "{\"variables\":{\"mob\":5}}"], servers.Sent.Select(exchange => exchange.Body));
        Assert.Equal(["Failed to load a query: None"], log.Errors);
        // Two distinct hashes from three texts: both kinds of line end count as the same, while a
        // blank in place of the line end does not.
        Assert.Equal(2, ((string[])["a\r\nb", "a\nb", "a b"]).Select(new Federation(new FederationDataObject { GraphQLAssetAddress = "Q" }).HashOf).Distinct().Count());
    }

    /// <summary>
    /// Errors that are no list are ignored, and ugcListData wins over data. Where data is present,
    /// errors beside it raise nothing, even "too many requests". An answer that is no object, or no
    /// JSON, gives an empty dictionary and so an empty text.
    /// </summary>
    [Theory]
    [InlineData("{\"data\":{\"a\":1},\"errors\":{}}", "a")]
    [InlineData("{\"data\":{\"a\":1},\"ugcListData\":{\"b\":1}}", "b")]
    [InlineData("{\"data\":{\"a\":1},\"errors\":[{\"extensions\":{\"code\":\"500\"}},{\"message\":\"too many requests\"}]}", "a")]
    [InlineData("[1]", "")]
    [InlineData("no JSON", "")]
    public void The_data_of_an_answer_is_found(string answer, string members)
    {
        servers.Answer(200, answer);
        Assert.Equal(members, TrySend(new Edge(new GraphQLQuery())));
    }

    /// <summary>
    /// Here no data comes with the errors. Either sign is enough: the first case has only the known
    /// message, the second an unrelated message with code "429".
    /// </summary>
    [Theory]
    [InlineData("{\"errors\":[{\"message\":\"too many requests\"}]}", "too many requests")]
    [InlineData("{\"errors\":[{\"message\":\"wait\",\"extensions\":{\"code\":\"429\"}}]}", "wait")]
    public void A_request_for_a_pause_is_raised(string answer, string message)
    {
        servers.Answer(200, answer);

        // The exception passes through TrySend to the caller and is not turned into an empty
        // result.
        var failure = Assert.Throws<TooManyRequestsException>(() => TrySend(new Edge(new GraphQLQuery())));

        Assert.Equal("GetResultDataDictionary failed with error message: " + message, failure.Message);
        Assert.Equal(["[ServiceEdgeRequest] : GetResultDataDictionary errors from the server: " + message], log.Errors);
    }

    private static string? TrySend(ServiceBaseRequest<string> request) => Finish(request.TrySend(CancellationToken.None));

    private sealed class Edge : ServiceEdgeRequest<string>
    {
        public Edge(GraphQLQuery query)
            : base("https://edge/graphql", needsAuthorization: false) => GraphQLQuery = query;

        protected override string GetSuccessValue(HttpResponseData response) => string.Join(',', GetResultDataDictionary(response).Keys);
    }

    private sealed class Federation : ServiceFederationRequest<string>
    {
        public Federation(FederationDataObject data)
            : base(needsAuthorization: false) => FederationData = data;

        public string HashOf(string text) => GetFileHash(text);
    }
}
