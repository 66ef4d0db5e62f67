/*
 * Serves two player operations: listing the kinds of greeting and sending one. Send first goes
 * through the checks that can refuse, then charges the sender, stores the time, credits the sender
 * and adds a collect for the receiver. The greetings table holds only the time of sending;
 * SecondsRemaining works out the pause from it. Writing and reading that time must both use
 * PauseKey, or the pause would not be found.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Handles greetings: charges for them, rewards the sender, and leaves a reward for the receiver to collect.</summary>
internal sealed class Greetings(Backend backend, Levels levels)
{
    public const string Plain = "Autograph";

    /// <summary>
    /// Shared by all kinds of greeting; the collect's SubType tells them apart.
    /// </summary>
    private const string CollectType = "autograph";

    private readonly GreetingDefinition[] definitions =
        [.. backend.Content.Json("seed/greetings.json", new JArray()).Cast<JObject>().Select(seed => new GreetingDefinition(seed))];

    public Operations AddTo(Operations operations) => operations
        .Add("GetGreetingsDefinitions", Access.Player, Definitions)
        .Add("SendGreetings", Access.Player, call => new JObject { ["greetings"] = new JObject { ["sendGreeting"] = Send(call) } });

    /// <summary>
    /// Profile id under which the pause after a greeting is stored. After a free greeting, there
    /// is one pause for all receivers, not one for each.
    /// </summary>
    private static string PauseKey(GreetingDefinition greeting, string sender, string receiver) => greeting.Cost < 1 ? sender : receiver;

    /// <summary>
    /// A refusal is an ordinary reply with success false, so the client can read the reason and the
    /// wait from it.
    /// </summary>
    private static JObject Refuse(string reason, int secondsRemaining = 0) => new()
    {
        ["success"] = false,
        ["error"] = new JObject { ["reason"] = reason, ["nextGreetingSecondsRemaining"] = secondsRemaining },
    };

    private JObject Definitions(GraphQlCall call)
    {
        // No receiver is known here, so the player's own id stands in. For a free greeting
        // PauseKey gives that id anyway. For one with a price it finds no pause for a particular
        // receiver, which only Send can report.
        var all = new JArray(definitions.Select(greeting => greeting.ToJson(SecondsRemaining(call.Http, greeting, call.Http.Player.ProfileId))));
        return new JObject { ["profiles"] = new JObject { ["me"] = new JObject { ["greetings"] = new JObject { ["definitions"] = all } } } };
    }

    private JObject Send(GraphQlCall request)
    {
        var (call, type, receiver) = (request.Http, request.Text("greetingType"), request.Text("receiverProfileId"));
        var sender = call.Player.ProfileId;
        if (Array.Find(definitions, definition => definition.Type == type) is not { } greeting)
            return Refuse("FailedDefinitionNotFound");
        var obstacle = Reach.Between(call.Db, sender, receiver, backend.Clock.Now);
        if (obstacle == Obstacle.HasLeft)
            return Refuse("FailedReceiverHasLeft");
        // Greeting oneself and the remaining obstacles share one reason, so the sender cannot tell
        // them apart.
        if (receiver == sender || obstacle != Obstacle.None)
            return Refuse("FailedReceiverNotFound");

        // Both levels are read before anything is credited, so fame from this greeting cannot
        // change either reward.
        var (senderLevel, receiverLevel) = (levels.LevelOf(call.Db, sender), levels.LevelOf(call.Db, receiver));
        if (receiverLevel < greeting.ReceiverMinLevel)
            return Refuse("FailedReceiverLevelTooLow");
        if (SecondsRemaining(call, greeting, receiver) is > 0 and var wait)
            return Refuse("FailedNoMoreGreetingsAllowed", wait);

        if (greeting.Cost > 0)
            call.Notify(sender, PresenceNews.BalanceChanged, Wallets.Change(call.Db, sender, ("hard", -greeting.Cost)));
        // The new time takes the place of the old one, so the pause runs from the latest greeting.
        // A free greeting stores the sender's id in the receiver column too.
        call.Db.Execute($"insert or replace into greetings values ({sender}, {type}, {PauseKey(greeting, sender, receiver)}, {backend.Clock.Now})");
        if (IsPaid(sender, "AutographGiven"))
            backend.Grants.Credit(call, sender, greeting.RewardOf("sender", senderLevel, receiverLevel));

        // This is stored even without a reward, because it tells the receiver who has sent the greeting.
        var received = IsPaid(receiver, "AutographReceived") ? greeting.RewardOf("receiver", senderLevel, receiverLevel) : default;
        backend.Collects.Add(
            call,
            receiver,
            new Collect(CollectType, received, sender, SubType: type),
            type == Plain ? "AutographReceived" : "SpecialGreetingReceived");
        backend.Quests.Count(call, sender, "greeting");
        // The notification waits until the greeting is stored, so the receiver does not hear of
        // one that was not kept.
        call.OnceStored(() => backend.Notifications.Greet(sender, receiver, type));
        // Reads back the time stored above, so the reply carries the new pause.
        return new JObject { ["success"] = true, ["data"] = new JObject { ["nextGreetingSecondsRemaining"] = SecondsRemaining(call, greeting, receiver) } };

        // A greeting with a price pays without asking Grants, so Count is not called for it. A
        // free one pays only if Count agrees.
        bool IsPaid(string player, string rewardId) => greeting.Cost > 0 || backend.Grants.Count(call, player, rewardId);
    }

    /// <summary>Seconds until the sender may greet again. It depends on the present membership, so becoming a VIP shortens the pause.</summary>
    private int SecondsRemaining(Call call, GreetingDefinition greeting, string receiver)
    {
        var (sender, now) = (call.Player.ProfileId, backend.Clock.Now);
        var sent = call.Db.Number($"select sent from greetings where sender = {sender} and type = {greeting.Type} and receiver = {PauseKey(greeting, sender, receiver)}");
        var end = DateTimeOffset.FromUnixTimeMilliseconds(sent) + greeting.Interval(Memberships.IsVip(call.Db, sender, now));
        // Rounds up so that a running pause is not reported as 0, which Send would take as over:
        // 29.6 seconds become 30, and 0.2 become 1. A pause in the past gives 0.
        return (int)Math.Ceiling(Math.Max(0, (end - now).TotalSeconds));
    }
}
