/*
 * Answers a player's question about the own sanction, and remembers that it was asked. Current
 * reads the sanction in force through Sanctions.Find, marks it as processed and returns it.
 * Access.SelfEvenLocked is used for the route because a lock is one of the things it reports.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Tells players why and for how long they are muted or locked.</summary>
internal sealed class ProfileModerationSanctions(Backend backend) : IService
{
    public string Id => "profilemoderationsanctions";

    public void Map(Routes routes) => routes.Get("/v1/profiles/{profileId}/sanction", Access.SelfEvenLocked, Current);

    private Reply Current(Call call)
    {
        var sanction = Sanctions.Find(call.Db, call.ProfileId, backend.Clock.Now);
        var wantsAlerts = string.Equals(call.Query("includeAlert"), "true", StringComparison.OrdinalIgnoreCase);
        // An alert is given once and only on request; a mute or lock is given each time.
        if (sanction is null || sanction.IsAlert && (sanction.IsProcessed || !wantsAlerts))
            return Reply.Empty();

        // The record was read before this, so the first reply still says processed = false.
        Sanctions.MarkProcessed(call.Db, call.ProfileId);
        return Reply.Json(new JObject
        {
            ["profileId"] = call.ProfileId,
            ["sanction"] = sanction.Type,
            ["minutesRemaining"] = sanction.MinutesRemaining,
            ["processed"] = sanction.IsProcessed,
        });
    }
}
