/*
 * Starts a server and a guest for each case, sends GraphQL queries through Ask and checks whether
 * they are answered with 200 or refused with 400. A query is a head, mostly one of the two
 * constants, followed by a selection of fields. Ask sends the same set of variables with it
 * whatever the head declares, so a test varies only the query text or the server's settings.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Net;

/// <summary>The backend understands only the queries in Agreed.graphql, so that the game does not get used to more than others would answer.</summary>
public sealed class AgreementTests
{
    private const string Search = "query GetProfileSearch($region: String!, $startsWith: String!, $pageSize: Int, $currentPage: Int)";
    private const string Ranks = "query GetUserRank($contentType: String!, $culture: String!, $timeScopeAll: TimeScope!, $timeScopeWeekly: TimeScope!, $entityId: String!)";

    /// <summary>
    /// A null in the last place means the query must be accepted. Otherwise it is the middle of the
    /// expected error: asking for shoeSize inside nodes must give "The query GetProfileSearch has
    /// "shoeSize" in "nodes", which was not agreed".
    /// </summary>
    [Theory]
    [InlineData(Search, "{ findProfiles(region: $region) { nodes { id } } }", null)]
    [InlineData(Search, "{ findProfiles { nodes { id shoeSize } } }", "\"shoeSize\" in \"nodes\"")]
    [InlineData(Search, "{ findProfiles(age: $region) { totalCount } }", "\"age:\" in \"findProfiles\"")]
    [InlineData(Search, "{ findProfiles(region: \"GB\") { totalCount } }", "\"StringValue\" in \"region:\"")]
    [InlineData("query GetProfileSearch($region: ID!)", "{ findProfiles { totalCount } }", "\"$region: ID!\" in \"GetProfileSearch\"")]
    [InlineData(Search, "{ ...Everything } fragment Everything on Query { findProfiles { totalCount } }", "\"...\" in \"GetProfileSearch\"")]
    public async Task What_was_not_agreed_is_refused_by_its_name(string head, string fields, string? refused)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");

        var answer = await Ask(anna, "edgerelationships", $"{head} {fields}");

        Assert.Equal(refused is null ? 200 : 400, answer.Status);
        // An accepted answer has no error, so its whole text is searched for the guest's profile
        // id instead.
        Assert.Contains(refused is null ? anna.ProfileId : $"The query GetProfileSearch has {refused}, which was not agreed", (string?)answer.Json["error"] ?? answer.Text);
    }

    [Fact]
    public async Task An_answer_holds_what_was_asked_for_and_undeclared_variables_do_not_count()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");

        var found = await Ask(anna, "edgerelationships", $"{Search} {{ findProfiles {{ nodes {{ id }} }} }}");
        // The whole data object is compared, so an unrequested field such as totalCount would fail
        // here.
        Assert.True(JToken.DeepEquals(found.Json["data"], JObject.FromObject(new { findProfiles = new { nodes = new[] { new { id = anna.ProfileId } } } })), found.Text);
        // Ask does send startsWith, but this head does not declare it, so the backend must report
        // it as missing.
        Assert.Equal("startsWithMissing", (string?)(await Ask(anna, "edgerelationships", "query GetProfileSearch($region: String!, $pageSize: Int) { findProfiles { totalCount } }")).Json["error"]);
    }

    [Theory]
    [InlineData(true, false, 200)]
    [InlineData(false, false, 400)]
    [InlineData(false, true, 200)]
    public async Task Additions_are_for_those_who_know_of_them_and_a_group_refuses_nothing(bool knowsAdditions, bool isForGroup, int status)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new() { KnowsAdditions = knowsAdditions, IsForGroup = isForGroup } });
        using var anna = await PlayerClient.Guest(server, "anna");

        Assert.Equal(status, (await Ask(anna, "edgehighscores", Ranks + " { weekly: userRank { rank score } }")).Status);
        // An unknown field is refused even with KnowsAdditions on; only IsForGroup lets it
        // through.
        Assert.Equal(isForGroup ? 200 : 400, (await Ask(anna, "edgehighscores", Ranks + " { weekly: userRank { shoeSize } }")).Status);
        anna.Sees("2027-01-01");
        Assert.Equal(status, (await Ask(anna, "edgerelationships", Search + " { findProfiles { totalCount } }")).Status);
    }

    [Fact]
    public async Task Nobody_lets_a_group_read_queries_without_end()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new() { IsForGroup = true } });
        using var anna = await PlayerClient.Guest(server, "anna");

        // The selections are 15,000 and 150,000 characters of "id " long. IsForGroup tolerates
        // unknown fields, yet the longer query must still be refused.
        Assert.Equal((200, 400), (await SearchFor(5_000), await SearchFor(50_000)));

        async Task<int> SearchFor(int fields) =>
            (await Ask(anna, "edgerelationships", $"{Search} {{ findProfiles {{ nodes {{ {string.Concat(Enumerable.Repeat("id ", fields))}}} }} }}")).Status;
    }

    /// <summary>
    /// The variables cover both heads, so each query receives some that it does not declare. The
    /// entityId is the asking player's own profile.
    /// </summary>
    private static Task<Answer> Ask(PlayerClient player, string service, string query) => player.Post(service, "/graphql", JObject.FromObject(new
    {
        query,
        variables = new
        {
            region = "GB", startsWith = "anna", pageSize = 5, currentPage = 1,
            contentType = "fame", culture = "en-GB", timeScopeAll = "ALL_TIME", timeScopeWeekly = "WEEKLY", entityId = player.ProfileId,
        },
    }));
}
