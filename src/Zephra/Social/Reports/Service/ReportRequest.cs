/*
 * Turns a report into one mutation and reads back which of its actions succeeded. A derived class
 * passes a mutation with its own fields, and the constructor adds the block or the unfriending
 * before it builds the query. The overrides then turn the answer into flags, or a failure into an
 * exception.
 */
using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sends a report, together with a block or the end of a friendship, in one GraphQL mutation.</summary>
public abstract class ReportRequest : ServiceEdgeRequest<ReportResponse>
{
    private readonly bool isFriend;

    /// <param name="report">Tells whether to block the other player or to end the friendship.</param>
    /// <param name="mutation">Contains the fields for the report itself, which run first.</param>
    protected ReportRequest(ReportDTO report, ReportMutation mutation)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeReports(), needsAuthorization: true)
    {
        // A block takes precedence: if both wishes are set, only blockProfile is sent.
        if (report.WantsToBlock)
            mutation.Add("blockProfile", new("profileId", report.ProfileId), new("profileIdToBlock", report.TargetProfileId));
        else if (report.WantsToUnfriend)
            mutation.Add("unfriendProfile", new("profileId", report.ProfileId), new("profileIdToUnfriend", report.TargetProfileId));

        isFriend = report.IsFriend;
        // Text must be read after the last field is added. It throws if there is none, so the
        // report must want at least one action.
        GraphQLQuery = new GraphQLQuery { Query = mutation.Text, Variables = mutation.Variables };
    }

    protected override ReportResponse GetSuccessValue(HttpResponseData response)
    {
        if (ReadAt<JToken>(response, "data") is not JObject data)
        {
            LogFailure($"Failed to parse data: {GetJsonFromBinary(response)}");
            throw new ServiceException("Failed to parse successful response");
        }

        // A block of a friend also counts as the end of the friendship: isFriend with
        // "blockProfile": true sets both flags.
        return new ReportResponse
        {
            ReportProfileSuccess = IsTrue("reportProfile"),
            ReportContentSuccess = IsTrue("reportContent"),
            ReportCommentSuccess = IsTrue("reportComment.success"),
            BlockProfileSuccess = IsTrue("blockProfile"),
            UnfriendProfileSuccess = IsTrue("unfriendProfile") || (isFriend && IsTrue("blockProfile")),
            DeletedCommentSuccess = IsTrue("deleteComment.success"),
            DeletedAllCommentsSuccess = IsTrue("deleteAllComments.success"),
        };

        // Only a JSON true counts; a missing field, null or the string "true" gives false.
        bool IsTrue(string path) => data.SelectToken(path) is JValue { Value: true };
    }

    /// <summary>
    /// The exception's type tells ReportController whether to say that nothing was sent or that no
    /// answer came.
    /// </summary>
    protected override ReportResponse GetFailureValue(HttpResponseData httpResponse) =>
        throw (MayHaveArrived ? new ServiceException(GetResponseErrorMessage()) : new ReportNotSentException(GetResponseErrorMessage()));

    protected override ReportResponse GetDefaultValue() => throw new ReportNotSentException("The report was not sent");
}
