/*
 * Records who has looked at a creation as rows of creation and player, and counts those rows for
 * the number of viewers.
 */
using LocalBackend.Core;
using LocalBackend.Net;

namespace LocalBackend.Creations;

/// <summary>Counts the players who have looked at a creation.</summary>
internal sealed class ProfileViews : IService
{
    public string Id => "profileviews";

    public static long Count(Transaction db, string creationId) => db.Number($"select count(*) from views where creation_id = {creationId}");

    public void Map(Routes routes) => routes.Post("/v1/profiles/{profileId}/profilegeneratedcontent/{id}/views", Access.Self, call =>
    {
        var creation = CreationStore.GetVisible(call.Db, call.Route("id"), call.ProfileId);
        // With "or ignore", a row that breaks a uniqueness rule is skipped without an error.
        call.Db.Execute($"insert or ignore into views values ({creation.Id}, {call.ProfileId})");
        return Reply.Empty();
    });
}
