using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Tells the players of a group that its state was damaged and went back to a copy, so that nobody wonders where his latest things are.</summary>
internal static class RecoveryNews
{
    public static void Keep(Transaction db, DateTimeOffset copied) => db.Execute(
        $"insert or replace into untold_recoveries select id, {copied} from profiles where id not in (select profile_id from residents)");

    public static void TellMissed(Backend backend, string profileId) =>
        backend.Database.Run(db => db.All($"select copied from untold_recoveries where profile_id = {profileId}", row => row.Time(0)))
            .ForEach(copied => backend.Notifications.Send(profileId, PresenceNews.StateRestored, new JObject { ["copied"] = copied.UtcDateTime }));
}
