/*
 * Checks what a player is told after a report, what is sent for a reported comment, how the report
 * dialog is tracked, and how a sanction leads to a popup. The controller works with a real
 * ReportService against the fake servers. Events on the shared bus are noted in the list told, so
 * one joined string proves both what happened and in which order.
 */
using Newtonsoft.Json.Linq;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Creations;
using Zephra.Social;
using Zephra.Tests.Net;
using Zephra.UI;

namespace Vyx2.Tests.Social;

public sealed class ReportRuleTests : FlowFixture
{
    private readonly ReportController controller;
    private readonly Profile ben;
    private readonly List<string> told;

    public ReportRuleTests()
    {
        controller = new ReportController(EventBus.Instance, new ReportService());
        ben = ProfileManager.Instance.GetOrCreateProfile("ben")!;
        // Removing the common prefix leaves short words such as REPORT, BLOCK or NO_ANSWER for the
        // expected strings.
        told = Record((GenericErrorPopupEvent e) => e.Body.Replace("ZEP_REPORT_FAILED_", ""));
        Environments.Discover("edgereports");
        // Asks the relationship manager at the moment the feedback arrives. "blocked" therefore
        // also proves that the block was recorded before the event was published.
        EventBus.Instance.BindToEvent<ReportProfileFeedbackEvent>(_ => told.Add(Managers.RelationshipManager.IsBlockedBySelf("ben") ? "blocked" : "feedback"));
    }

    /// <summary>
    /// Only an explicit true counts as done: null, false and a missing field are each told as a
    /// failure. With reportProfile null and blockProfile true the player gets the feedback and then
    /// REPORT. If neither worked there is no feedback, only the two failures.
    /// </summary>
    [Theory]
    [InlineData(200, "{ data: { reportProfile: true, blockProfile: true } }", "blocked")]
    [InlineData(200, "{ data: { reportProfile: null, blockProfile: true } }", "blocked REPORT")]
    [InlineData(200, "{ data: { reportProfile: true } }", "feedback BLOCK")]
    [InlineData(200, "{ data: { reportProfile: false, blockProfile: false } }", "REPORT BLOCK")]
    [InlineData(200, "{ data: null }", "NO_ANSWER")]
    [InlineData(200, "<html>", "NO_ANSWER")]
    [InlineData(400, "", "NOTHING_SENT")]
    public void The_player_is_told_what_was_done_and_what_was_not(int status, string answer, string expected)
    {
        Servers.Answer(status, answer);

        controller.ReportProfile(new ReportProfileData { Profile = ben, Reason = ReportReason.Bullying, Report = true, Block = true, Unfriend = true });

        // Waits only for the first entry, so any further ones must be in the list by the time the
        // wait ends.
        Finish(App.Loop.Until(() => told.Count > 0));
        Assert.Equal(expected, string.Join(' ', told));
    }

    /// <summary>
    /// Removing a single comment reuses $commentId, which the report already carries, so that row
    /// names no further variable. Removing all of them needs the profile id as well.
    /// </summary>
    [Theory]
    [InlineData(true, "deleteAllComments(input: { profileIdToHaveCommentsDeleted: $profileIdToHaveCommentsDeleted })", "profileIdToHaveCommentsDeleted")]
    [InlineData(false, "deleteComment(input: { commentId: $commentId })", "")]
    public void A_comment_is_reported_and_removed_in_one_operation(bool removesAll, string removal, string furtherVariable)
    {
        var request = new SendCommentReportRequest(new ReportCommentData
        {
            Profile = ben, CommentId = "c", EntityType = CommentEntityType.NEWS, Report = true, DeleteComment = true, DeleteAllComments = removesAll,
        });
        Servers.Answer(200, "{ data: { reportComment: null } }");

        // A null reportComment still gives a result object, one with no flag reported.
        Assert.False(Finish(request.Send(default))!.AtLeastOneFlagReported);

        var sent = JObject.Parse(Assert.Single(Servers.Sent).Body);
        // The removal has to be the last field of the same query, right after the report. Doubled
        // braces stand for single ones in the interpolated string.
        Assert.EndsWith($"culture: $culture }}) {{ success }} {removal} {{ success }} }}", (string?)sent["query"]);
        Assert.Equal(
            $"gameId commentId threadId entityType reason culture {furtherVariable}".Trim(),
            string.Join(' ', ((JObject)sent["variables"]!).Properties().Select(variable => variable.Name)));
    }

    [Fact]
    public void The_way_through_a_report_is_tracked_and_it_is_sent_once()
    {
        // Notes the locations in the order they are reached. The change of category leaves both
        // categories in the path, and the second Submit adds nothing, so "end_path" stands there
        // once.
        var steps = new Steps();
        var model = new ReportProfileViewModel(controller, steps).WithContext(ben);

        model.Category = ReportCategory.Worried;
        model.Category = ReportCategory.Inappropriate;
        model.Reason = ReportReason.Dislike;
        model.WantToBlock = true;
        model.Submit();
        model.Submit();

        Assert.Equal("start_page i_am_worried something_harmful i_dont_like_it want_to_block_profile end_path", string.Join(' ', steps));
    }

    /// <summary>
    /// A first warning shows its popup without a logout. A lock logs the player out first, and a
    /// name without a popup of its own, such as "banned", gets the default one. An empty name does
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("FirstWarning", "ShowFirstWarningPopupEvent")]
    [InlineData("LOCKSOFT", "LOGOUT_KEEP_CREDENTIALS ShowSoftLockedPopupEvent")]
    [InlineData("banned", "LOGOUT_KEEP_CREDENTIALS ShowDefaultLockedPopupEvent")]
    [InlineData("", "")]
    public void A_lock_of_any_name_ends_the_session_before_its_popup(string type, string expected)
    {
        EventBus.Instance.BindToEvent<LogoutEvent>(e => told.Add(e.Type.ToString()));
        EventBus.Instance.BindToEvent<ShowFirstWarningPopupEvent>(Note);
        EventBus.Instance.BindToEvent<ShowSoftLockedPopupEvent>(Note);
        EventBus.Instance.BindToEvent<ShowDefaultLockedPopupEvent>(Note);

        new ShowSanctionPopupEventHandler(EventBus.Instance).Execute(new ShowSanctionPopupEvent(new SanctionPopupData(type, 5)));

        Assert.Equal(expected, string.Join(' ', told));

        // Takes the common base type, so one function can be bound to all three popup events.
        void Note(EventBase e) => told.Add(e.GetType().Name);
    }

    /// <summary>
    /// A list that records the location of each step. EndPath and Reset empty it, so a path closed
    /// before the assertion would leave nothing to compare.
    /// </summary>
    private sealed class Steps : List<string>, IAnalyticsPathManager
    {
        public void StartPath(string path, string location, string clientSource) => Add(location);

        public void TraversePath(string path, string location, string clientSource) => Add(location);

        public void EndPath(string path) => Clear();

        public void Reset() => Clear();
    }
}
