/*
 * Gives the player's reaction with a POST; the body holds the type and game id, the inherited path
 * the player and entity.
 */
using Newtonsoft.Json;

namespace Zephra.Creations;

public sealed class CreateReactionRequest : OwnReactionRequest
{
    public CreateReactionRequest(string reactionTypeId, string entitySource, string entityId)
        : base("POST", entitySource, entityId) => Request.SetBody(JsonConvert.SerializeObject(new { reactionTypeId, entityGameId = GameId }));
}
