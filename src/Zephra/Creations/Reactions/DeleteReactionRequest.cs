/*
 * Needs no reaction type, because the player has only one reaction per entity.
 */
namespace Zephra.Creations;

public sealed class DeleteReactionRequest(string entitySource, string entityId) : OwnReactionRequest("DELETE", entitySource, entityId);
