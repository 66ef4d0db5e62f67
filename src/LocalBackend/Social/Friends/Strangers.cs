using LocalBackend.Net;

namespace LocalBackend.Social;

/// <summary>
/// Limits what one player gets from all who are not her friends. Anybody can open many accounts, so it is counted by the sender's network address. Friends,
/// and players to whom she has written herself, are not counted.
/// </summary>
internal static class Strangers
{
    public static bool MayReach(this Call call, Backend backend, string receiver) =>
        Friendships.AreFriends(call.Db, call.Player.ProfileId, receiver)
        || Conversations.HasWritten(call.Db, receiver, call.Player.ProfileId)
        || backend.Allowances.TryTake(call, $"{receiver} {call.Sender}", Deed.ReachStranger);

    public static void DemandReach(this Call call, Backend backend, string receiver)
    {
        if (!call.MayReach(backend, receiver))
            throw new Refusal(429, "tooOften");
    }
}
