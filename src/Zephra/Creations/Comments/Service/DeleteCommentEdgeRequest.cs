/*
 * Asks the comments service to delete one comment by its id and reads whether it succeeded.
 */
using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Creations;

public sealed class DeleteCommentEdgeRequest : CommentsEdgeRequest<bool>
{
    private const string Query = "mutation DeleteComment($commentId: ID!) {deleteComment(input: {commentId: $commentId}) {success }}";

    public DeleteCommentEdgeRequest(string commentId) => SetQuery(Query, new { commentId });

    protected override bool IsHarmlessTwice => true;

    /// <summary>
    /// A missing or null success field becomes a null bool, which is not equal to true, so it
    /// counts as failure.
    /// </summary>
    protected override bool GetSuccessValue(HttpResponseData response) =>
        (bool?)JToken.Parse(GetJsonFromBinary(response)).SelectToken("data.deleteComment.success") == true;
}
