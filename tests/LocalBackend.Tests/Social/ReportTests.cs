/*
 * Checks reports and blocks sent as GraphQL mutations, and how sanctions add up. Send joins the
 * heading of a known mutation with the fields a test chooses, so one call can carry a report, a
 * block or both. The tests compare the answer with what Control says is stored, since a refused
 * call must leave nothing behind.
 */
using LocalBackend.Social;
using LocalBackend.Tests.Creations;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class ReportTests : BackendFixture
{
    private const string Report = "reportProfile(profileIdToReport: $profileIdToReport, reason: $reason)";
    private const string ReportContent = "reportContent(contentId: $contentId)";
    private const string Block = "blockProfile(profileId: $profileId, profileIdToBlock: $profileIdToBlock)";

    private PlayerClient anna = null!;
    private PlayerClient bert = null!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        (anna, bert) = (await Guest("anna"), await Guest("bert"));
    }

    /// <summary>
    /// The variables could also serve a block, but only the field in the query runs, so the list of
    /// blocked players stays empty. The second report is answered with true like the first, yet one
    /// is stored.
    /// </summary>
    [Fact]
    public async Task Only_the_named_fields_run_and_a_repeated_report_is_stored_once()
    {
        await Send(Report, bert.ProfileId);
        var answer = await Send(Report, bert.ProfileId);

        Assert.True(JToken.DeepEquals(JObject.Parse("{ reportProfile: true }"), answer.Json["data"]));
        Assert.Equal([new PlayerReport(anna.ProfileId, bert.ProfileId, "Bullying")], Control.ReportsBy(anna.ProfileId));
        Assert.Empty((await anna.Get("profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/blocked")).Json);
    }

    /// <summary>
    /// The path leads to the true or false in the answer, which for a comment lies one level
    /// deeper, under success.
    /// </summary>
    [Theory]
    [InlineData(Report, "reportProfile")]
    [InlineData(Block, "blockProfile")]
    [InlineData(ReportContent, "reportContent", "SendContentReport")]
    [InlineData("reportComment(input: { commentId: $commentId }) { success }", "reportComment.success", "ReportComment")]
    public async Task What_cannot_be_done_is_answered_with_false(string field, string path, string mutation = "SendProfileReport")
    {
        Assert.False((bool)(await Send(field, "nobody", mutation: mutation)).Json["data"]!.SelectToken(path)!);
        Assert.Empty(Control.ReportsBy(anna.ProfileId));
    }

    /// <summary>
    /// The answer is false, as it is for an unknown id, so it does not give away that the creation
    /// exists.
    /// </summary>
    [Fact]
    public async Task A_private_creation_is_reported_like_one_that_does_not_exist()
    {
        var id = (await bert.Upload(HttpMethod.Post, $"/v2{bert.Game}/content", Records.Look("Private"))).Json["id"];

        Assert.False((bool)(await Send(ReportContent, (string)id!, mutation: "SendContentReport")).Json["data"]!["reportContent"]!);
    }

    /// <summary>
    /// The report stands before the block and would be allowed alone. That it is not stored shows
    /// that the whole call is refused before any field takes effect.
    /// </summary>
    [Fact]
    public async Task Nobody_blocks_in_the_name_of_another_and_a_refused_call_stores_nothing()
    {
        Assert.Equal(403, (await Send($"{Report} {Block}", bert.ProfileId, inTheNameOf: bert.ProfileId)).Status);
        Assert.Empty(Control.ReportsBy(anna.ProfileId));
    }

    /// <summary>
    /// The warning is given after the lock and lasts as long, but must not replace it: renewing the
    /// login still fails as locked.
    /// </summary>
    [Fact]
    public async Task A_warning_lifts_no_lock()
    {
        Control.Sanction(anna.ProfileId, "lockforminutes", TimeSpan.FromHours(1));
        Control.Sanction(anna.ProfileId, "firstwarning", TimeSpan.FromHours(1));

        Assert.Equal("login_locked", (string?)(await anna.RefreshGrant()).Json["error"]);
    }

    /// <summary>
    /// Keeps the known mutation's text up to its first brace, which holds the name and the declared
    /// variables, and puts the chosen fields behind it. The target fills every id a field may ask
    /// for, while profileId is Anna's unless another is given.
    /// </summary>
    private Task<Answer> Send(string fields, string target, string? inTheNameOf = null, string mutation = "SendProfileReport") => anna.Post("edgereports", "", JObject.FromObject(new
    {
        query = $"{PlayerClient.TextOf("mutation " + mutation).Split('{')[0]} {{ {fields} }}",
        variables = new { profileId = inTheNameOf ?? anna.ProfileId, profileIdToReport = target, profileIdToBlock = target, contentId = target, commentId = target, reason = "Bullying" },
    }));
}
