/*
 * Posts a comment to a thread and turns the answer into a SentComment, which holds either the
 * stored comment or the reason why there is none. GetSuccessValue reads the GraphQL answer, and
 * GetFailureValue reads an HTTP error. Both throw TooManyRequestsException if the service limits
 * the rate, so callers must handle that apart from the returned results.
 */
using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Creations;

public sealed class SendCommentEdgeRequest : CommentsEdgeRequest<SentComment>
{
    private const int TooManyRequests = 429;

    private const string Query =
        "mutation SendComment($entityType: EntityType!, $threadId: ID!, $text: String!, $author: ID!) " +
        "{postComment(input: {entityType: $entityType, threadId: $threadId, text: $text, author: $author }) " +
        "{success error comment {commentId created author text }}}";

    public SendCommentEdgeRequest(CommentEntityType entityType, string threadId, string text, string authorId) =>
        SetQuery(Query, new { entityType = entityType.ToString(), threadId, text, author = authorId });

    protected override SentComment GetSuccessValue(HttpResponseData response)
    {
        var json = GetJsonFromBinary(response);
        // Without a postComment object, the reason can only be in the answer's top-level errors.
        if (GraphAnswer.Read<PostedComment>(json, "data.postComment") is not { } posted)
            return WithoutComment(json);
        // A refusal keeps the service's own words: success false with error "Forbidden" gives the
        // result "Forbidden" and no data.
        if (!posted.Success)
            return new SentComment(posted.Error ?? SentComment.Failed, null);

        // Success without a comment does not count as success, so a result of Succeeded comes with
        // data here.
        return posted.Comment is null ? WithoutComment(json) : new SentComment(SentComment.Succeeded, posted.Comment);
    }

    protected override SentComment GetFailureValue(HttpResponseData httpResponse)
    {
        var message = TextOf(httpResponse.ErrorMessage);
        return httpResponse.StatusCode == TooManyRequests
            ? throw new TooManyRequestsException(message, nameof(GetFailureValue))
            : new SentComment(message, null);
    }

    protected override SentComment GetDefaultValue() => new(SentComment.Failed, null);

    /// <summary>
    /// Reads the reason from the service's JSON. An error that is not JSON comes from elsewhere, such as a proxy, and counts as a
    /// plain failure.
    /// </summary>
    private static string TextOf(string? error)
    {
        try
        {
            // JSON without a message also gives Failed.
            return (string?)JObject.Parse(error ?? "")["message"] ?? SentComment.Failed;
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return SentComment.Failed;
        }
    }

    private static SentComment WithoutComment(string json)
    {
        // Errors are reported one by one until one of them means too many requests, which ends the
        // loop by throwing. If there are none, the result is Failed.
        foreach (var error in GraphAnswer.Read<GraphQLError[]>(json, "errors") ?? [])
        {
            Report.Error("[SendCommentEdgeRequest] : GetSuccessValue errors from the server: " + error.Message);
            if (error.IsTooManyRequests())
                throw new TooManyRequestsException(error.Message ?? "", nameof(GetSuccessValue));
        }

        return new SentComment(SentComment.Failed, null);
    }

    private sealed record PostedComment(bool Success, string? Error, CommentGraphData? Comment);
}
