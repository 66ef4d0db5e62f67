/*
 * Checks that the wallet and the experience model turn backend messages into the right events.
 * Notifications go in through PresenceNews.Receive, web answers through FakeServers, and handlers
 * append a word to the list told. Comparing that list shows which events came, in which order and
 * how often.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Tests.Net;
using Zephra.UI;

namespace Zephra.Tests;

public sealed class WalletAndExperienceTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly List<string> told = [];

    public WalletAndExperienceTests()
    {
        RecordingLog.Install();
        // The tests reach the bus through EventBus.Instance, so it is built here, after the
        // runtime field, before anything binds to it.
        _ = new EventBus(ServiceLocator.GetInstance<IInjector>());
    }

    private static Wallet Wallet => DataModels.Get<Wallet>();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Balances_follow_the_backends_notifications()
    {
        EventBus.Instance.BindToEvent<BalanceChangedEvent>(_ => told.Add("bus"));
        Wallet.OnWalletValueChange += _ => told.Add("one");
        Wallet.OnCurrencyValueChange += balances => told.Add($"all {balances.Count}");

        // Totals are rounded with halves going to the even number: 2.5 gives 2 and 3.5 gives 4.
        // Each currency tells its own listeners and then the bus; the summary "all 2" follows once
        // at the end.
        PresenceNews.Receive(
            "balanceChangedEvent", """{"balanceChanges": [{"currency": "soft", "total": 2.5}, {"currency": "hard", "total": 3.5, "delta": 1}]}""");
        // A notification without changes adds nothing to the list, not even "all 0".
        PresenceNews.Receive("balanceChangedEvent", "{}");

        Assert.Equal((2, 4), (Wallet.GetAmount("soft"), Wallet.GetAmount("hard")));
        Assert.Equal(["one", "bus", "one", "bus", "all 2"], told);
    }

    /// <summary>
    /// A 402 is final after one attempt and names the missing currency; status 0 is tried four
    /// times before the general error is told.
    /// </summary>
    [Theory]
    [InlineData(402, 1, "soft", "no soft")]
    [InlineData(402, 1, "hard", "no hard")]
    [InlineData(0, 4, "soft", "error")]
    public void A_refused_exchange_is_told_and_one_without_answer_tried_again(int status, int attempts, string from, string expected)
    {
        EventBus.Instance.BindToEvent<NotEnoughSoftCurrencyEvent>(_ => told.Add("no soft"));
        EventBus.Instance.BindToEvent<NotEnoughHardCurrencyEvent>(_ => told.Add("no hard"));
        EventBus.Instance.BindToEvent<GenericErrorPopupEvent>(_ => told.Add("error"));
        Environments.Install();
        Environments.Discover("profilewallet");
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "access", ExpiresAt = DateTime.MaxValue };
        var servers = FakeServers.Install();
        // Answers are queued in order. The last case gets four times 0, then the list, then the
        // success; the others get one 402 and the success.
        for (var attempt = 0; attempt < attempts; attempt++)
            servers.Answer(status);
        if (status == 0)
            servers.Answer(200, """{"available": []}""");
        servers.Answer(200, "{}");

        Assert.False(Finish(Wallet.ExchangeCurrency(from, "other", 5, default)));
        Assert.Equal([expected], told);

        Assert.True(Finish(Wallet.ExchangeCurrency(from, "other", 5, default)));
        // Counts both calls: 1 + 1 = 2 exchanges after a 402, 4 + 1 = 5 without an answer.
        Assert.Equal(attempts + 1, servers.Urls.Count(url => url.EndsWith("/exchange", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_loaded_list_replaces_all_balances()
    {
        Wallet.SetAmount("shells", 5);
        Wallet.OnWalletSet += () => told.Add("set");

        // Shells are missing from the list and become unknown, while hard is listed with 0 and
        // stays a currency the player has had.
        Wallet.LoadFromJson([new() { ["currency"] = "soft", ["count"] = 120L }, new() { ["currency"] = "hard", ["count"] = 0L }]);

        Assert.False(Wallet.HasHadCurrency("shells"));
        Assert.True(Wallet.HasHadCurrency("hard"));
        Assert.Equal((120, 0, 0), (Wallet.GetAmount("soft"), Wallet.GetAmount("hard"), Wallet.GetAmount("shells")));
        Assert.Equal(["set"], told);
    }

    [Fact]
    public void Only_the_players_own_new_level_is_told()
    {
        DataModels.Get<Experience>();
        EventBus.Instance.BindToEvent<ExperienceEvent>(e => told.Add(
            $"{e.Type} {(e.Payload as ExperienceLevelledUpPayload)?.LevelReachedPayload.LevelReached}{(e.Payload as ExperienceEarnedPayload)?.CurrentXP}"));
        // No profile is set yet, so this is ignored. Later only a level above the profile's 6, for
        // anna herself, gets through.
        ReachLevel("anna", 7);
        DataModels.Get<UserSession>().Profile = new Profile("anna") { Level = 6 };

        ReachLevel("ben", 7);
        ReachLevel("anna", 6);
        ReachLevel("anna", 7);
        PresenceNews.Receive("profileEarnedXpEvent", """{"currentXp": 900}""");

        Assert.Equal(["LEVELED_UP 7", "EARNED_XP 900"], told);
    }

    /// <summary>
    /// The message always says levelReached 5, so the expected 7 can only come from currentLevel.
    /// The maximum is null and must be tolerated.
    /// </summary>
    private static void ReachLevel(string profile, int level) => PresenceNews.Receive(
        "profileLeveledUpEvent", $$"""{"profileId": "{{profile}}", "levelReached": 5, "currentLevel": {{level}}, "currentLevelXpMax": null}""");
}
