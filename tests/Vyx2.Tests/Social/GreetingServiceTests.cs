/*
 * Runs the greeting service against queued server answers and checks pauses, prices and repeated
 * sends. The constructor queues the definitions, puts 10 hard coins in the wallet and loads the
 * greetings, so each test begins with a filled cache and one request already sent. Answers have to
 * be queued before the call that uses them.
 */
using Vyx2.Social;
using Zephra.Account;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Social;

public sealed class GreetingServiceTests : FlowFixture
{
    private readonly GreetingService service = new(new CacheProvider(new TimeService()));
    private readonly List<SpecialGreeting> greetings;

    public GreetingServiceTests()
    {
        Environments.Discover("federationgateway");
        DataModels.Get<Wallet>().SetAmount(Currencies.Hard, 10);
        Servers.Answer(200, """
            { "data": { "profiles": { "me": { "greetings": { "definitions": [
              { "greetingType": "Free", "nextGreetingSecondsRemaining": 120 }, { "greetingType": "Paid", "hardCost": 10 }, { "greetingType": "Dear", "hardCost": 11 }
            ] } } } } }
            """);
        greetings = Finish(service.GetGreetingDefinitions(default));
    }

    [Theory]
    [InlineData("Free", "me")]
    [InlineData("Paid", "ben")]
    public void A_pause_is_kept_for_all_receivers_of_a_free_greeting_and_for_one_of_a_paid_one(string type, string key)
    {
        Servers.Answer(429, """{ "data": { "greetings": { "sendGreeting": { "error": { "reason": "FailedNoMoreGreetingsAllowed", "nextGreetingSecondsRemaining": 3599 } } } } }""");

        var refusal = Assert.Throws<GreetingFailedException>(() => Finish(service.SendGreeting("ben", type, default)));

        // The pause is kept under the player's own id for the free greeting, which closes it for
        // everyone, and under the receiver's for the paid one. The server's 3599 seconds become
        // 3600, a full minute.
        var (kept, until) = Assert.Single(greetings.Single(greeting => greeting.Id == type).CooldownCache);
        Assert.Equal((3600, key), (refusal.NextGreetingSecondsRemaining, kept));
        // Five seconds of tolerance cover the time that passes between the answer and this line.
        Assert.Equal(3600, (until.ToUniversalTime() - App.Clock.UtcNow).TotalSeconds, 5.0);
    }

    [Fact]
    public void Whoever_becomes_a_member_is_told_his_shorter_pause()
    {
        var player = DataModels.Get<UserSession>().Profile!;
        // No new answer is queued for this call, so the 120 seconds come from the definitions
        // loaded before.
        Assert.True(GreetingWait.Until(Finish(service.GetGreetingDefinitions(default))[0], player) > TimeSpan.Zero);
        player.Membership = new Membership { LastTierExpiry = DateTimeOffset.MaxValue };
        // The cached definitions must not be used once the membership has changed; the new answer
        // carries no pause.
        Servers.Answer(200, """{ "data": { "profiles": { "me": { "greetings": { "definitions": [{ "greetingType": "Free" }] } } } } }""");

        Assert.False(GreetingWait.Until(Finish(service.GetGreetingDefinitions(default))[0], player) > TimeSpan.Zero);
    }

    /// <summary>
    /// "Dear" costs 11 against 10 coins and is refused before a request is made. A 402 is an answer
    /// and ends the matter after one send, while a 503 is tried four times in all.
    /// </summary>
    [Theory]
    [InlineData("Dear", 200, typeof(NotEnoughCurrencyException), 0)]
    [InlineData("Paid", 402, typeof(NotEnoughCurrencyException), 1)]
    [InlineData("Paid", 503, typeof(ServiceException), 4)]
    public void A_greeting_is_sent_again_only_without_an_answer(string type, int status, Type failure, int sends)
    {
        for (var send = 0; send < sends; send++)
            Servers.Answer(status);

        Assert.Throws(failure, () => Finish(service.SendGreeting("ben", type, default)));

        // One is taken off for the definitions that the constructor fetched.
        Assert.Equal(sends, Servers.Sent.Count - 1);
    }
}
