/*
 * Changes the type of the player's reaction with a PUT, whose body also names the entity's owner,
 * unlike that of CreateReactionRequest.
 */
using Newtonsoft.Json;

namespace Zephra.Creations;

public sealed class UpdateReactionRequest : OwnReactionRequest
{
    public UpdateReactionRequest(string reactionTypeId, string entityOwner, string entitySource, string entityId)
        : base("PUT", entitySource, entityId) =>
        Request.SetBody(JsonConvert.SerializeObject(new { reactionTypeId, entityOwnerProfileId = entityOwner, entityGameId = GameId }));
}
