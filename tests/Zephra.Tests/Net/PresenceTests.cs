/*
 * Checks that presence notifications reach the right listeners, that a machine's sleep leads to a
 * new connection, and how outgoing messages are written. Incoming news goes through PresenceNews
 * into the shared PresenceConnection.Instance, and listeners collect what they hear in lists. The
 * sleep test swaps the runtime for one whose clock it moves by hand, so that machine time and loop
 * time can drift apart.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Tests.Net;

public sealed class PresenceTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_listener_hears_his_own_kind_once_whoever_sends_it_and_whoever_fails_before_him()
    {
        var gifts = new List<string?>();
        // This listener throws before the second one is reached, so each of the three deliveries
        // leaves one logged exception.
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationGiftGivenPayload>("giftGivenEvent", _ => throw new InvalidOperationException());
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationGiftGivenPayload>("giftGivenEvent", gift => gifts.Add(gift.GiftId));

        foreach (var type in (int[])[100, 101, 102])
            PresenceNews.Receive("giftGivenEvent", $$"""{ "giftId": "{{type}}" }""", type);
        // Event names are matched with their case, so this one reaches neither listener and adds
        // no fourth exception.
        PresenceNews.Receive("GiftGivenEvent", """{ "giftId": "another kind" }""");

        Assert.Equal(["100", "101", "102"], gifts);
        Assert.Equal(3, log.Exceptions.Count);
    }

    [Fact]
    public void A_label_comes_only_from_a_friend_and_only_while_somebody_listens()
    {
        var labels = new List<string?>();
        var listener = Presence.Register<LabelDeletedPayload>(label => labels.Add(label.LabelResourceIdentifier));

        PresenceNews.Receive("labelDeletedEvent", """{ "labelResourceId": "bestFriends" }""");
        // Type 102 is enough for a gift, but not for a label.
        PresenceNews.Receive("labelDeletedEvent", """{ "labelResourceId": "of a stranger" }""", messageType: 102);
        Presence.Unregister(listener);
        PresenceNews.Receive("labelDeletedEvent", """{ "labelResourceId": "too late" }""");

        Assert.Equal(["bestFriends"], labels);
    }

    [Fact]
    public void Whoever_is_signed_in_is_connected_anew_once_whenever_his_machine_has_slept()
    {
        // The field's runtime ends before one with the test's own clock takes over; Dispose ends
        // it a second time.
        runtime.Dispose();
        var clock = new MachineClock();
        using var slept = new Runtime(new RuntimeOptions { Time = clock });
        var connections = 0;
        new EventBus().BindToEvent<PresenceEvent>(_ => connections++);
        Awakening.Follow().Detach("Nobody notices");

        Step(machine: 3600, real: 1);
        Assert.Equal(0, connections);

        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "access", ExpiresAt = DateTime.MaxValue };
        Step(machine: 30, real: 30);
        // A clock set back by an hour is no sleep, and neither are 30 seconds that pass equally on
        // both sides.
        Step(machine: -3600, real: 1);
        Assert.Equal(0, connections);

        // On Windows a sleep counts as real time, elsewhere it does not.
        Step(machine: 3600, real: 3600);
        Step(machine: 1, real: 1);
        Assert.Equal(1, connections);
        Step(machine: 3600, real: 1);
        Step(machine: 1, real: 1);
        Assert.Equal(2, connections);

        void Step(double machine, double real)
        {
            // The clock moves before the loop steps, so that the step finds both times changed.
            clock.Now += TimeSpan.FromSeconds(machine);
            slept.Loop.Step(real);
        }
    }

    [Fact]
    public void Messages_travel_as_one_text_that_holds_the_envelope()
    {
        // The type travels as a string, while pingId and lastPingDelay stay numbers; a message
        // without content has no messageContent at all.
        Assert.Equal("""{"messageType":"44"}""", new PresenceLogOutOtherMessage().MessageToBin());
        Assert.Equal("""{"messageType":"107","messageContent":["b","a"]}""", new PresenceConnectToProfilesMessageTyped(["b", "a"]).MessageToBin());
        Assert.Equal("""{"messageType":"500","messageContent":{"pingId":3,"lastPingDelay":123456}}""", new PresencePingMessage(3, 123456).MessageToBin());
    }

    private sealed class MachineClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = DateTimeOffset.UnixEpoch;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
