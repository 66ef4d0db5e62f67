/*
 * Checks how much fame and how many coins deeds between players bring, and where a daily limit
 * ends the payment. Each test starts its own server without bonuses, lets two players act on each
 * other or one spend coins, and compares totals. Fame paid at once is read from the experience of
 * a player, while what an author or receiver has still to claim is read from the collects. Tests
 * with a daily limit first set the clock, so that midnight falls where they want it.
 */
using LocalBackend.Tests.Creations;
using LocalBackend.Tests.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rewards;

public sealed class EarningTests
{
    /// <summary>
    /// Without daily gifts, no bonus for signing in mixes with the amounts that the tests expect.
    /// </summary>
    private static readonly LocalBackendOptions WithoutBonuses = new() { Settings = new BackendSettings { GivesBonuses = false } };

    [Fact]
    public async Task A_heart_pays_giver_and_author_once_however_often_it_is_given_and_never_for_ones_own()
    {
        await using var server = await LocalBackendServer.StartAsync(WithoutBonuses);
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        var look = (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Look("Public"))).Json["id"];
        await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Look("Public"));

        // Anna loves her own look once and Berta loves it twice, and each heart is taken back at
        // once. Giving it again after that must not pay a second time.
        foreach (var player in new[] { anna, berta, berta })
        {
            var reaction = $"/v1/profiles/{player.ProfileId}/reactions/sources/profilegeneratedcontent/entities/{look}";
            await player.Post("profilereactions", reaction, new JObject { ["reactionTypeId"] = "loveit" });
            await player.Send(HttpMethod.Delete, "profilereactions", reaction);
        }

        Assert.Equal((200, 5), (await Fame(anna), await Fame(berta)));
        var waiting = (await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json.ToString();
        Assert.Contains("reaction_Looks", waiting);
        // Splitting at an id gives one piece more than the id occurs, so a single piece after the
        // first means that Berta is named exactly once.
        Assert.Single(waiting.Split(berta.ProfileId)[1..]);
    }

    [Fact]
    public async Task Coins_that_were_spent_on_a_surprise_bring_fame_as_in_a_shop()
    {
        await using var server = await LocalBackendServer.StartAsync(WithoutBonuses);
        await using var anna = await Visitor.Enter(server, "anna");
        var (fame, coins) = (await Fame(anna.Client), server.Control.BalanceOf(anna.Client.ProfileId, "soft"));

        await anna.Ask("rit:trig", "{ action: 'surprise' }");

        // The surprise costs 50 coins, and the same amount comes back as fame.
        Assert.Equal((fame + 50, coins - 50), (await Fame(anna.Client), server.Control.BalanceOf(anna.Client.ProfileId, "soft")));
    }

    [Fact]
    public async Task Petting_pays_both_ten_times_a_day()
    {
        await using var server = await LocalBackendServer.StartAsync(WithoutBonuses);
        // Goes to the next midnight and on to 23:30, so that the limit can be used up shortly
        // before a new day.
        server.Control.AdvanceClock(TimeSpan.FromDays(1) - server.Control.Now.UtcDateTime.TimeOfDay + TimeSpan.FromHours(23.5));
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        server.Control.GrantItem(anna.ProfileId, "pet_cat");
        var pet = (await anna.Get("profileinventory", $"/v1{anna.Game}/inventory/items")).Json[0]!["id"];

        // Two strokes more than are paid: ten times 5 make 50 for each of the two.
        for (var stroke = 0; stroke < 12; stroke++)
            await berta.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        Assert.Equal((50, 50), (await Fame(anna), await Fame(berta)));

        // It is 00:01 on the next day, so strokes pay again. Anna gets 5 for her own and 5 for
        // Berta's, Berta 5 for hers.
        server.Control.AdvanceClock(TimeSpan.FromMinutes(31));
        await anna.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        await berta.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        Assert.Equal((60, 55), (await Fame(anna), await Fame(berta)));

        // Otherwise each stroke would tell her of the player whom she has blocked.
        server.Control.Block(anna.ProfileId, berta.ProfileId);
        // Berta is paid as usual and goes from 55 to 60, while Anna gets nothing.
        await berta.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        Assert.Equal((60, 60), (await Fame(anna), await Fame(berta)));
    }

    [Fact]
    public async Task What_one_player_can_do_for_another_has_a_daily_limit()
    {
        await using var server = await LocalBackendServer.StartAsync(WithoutBonuses);
        // Begins at midnight, because the greetings below take twelve times 15 minutes and must
        // stay within one day.
        server.Control.AdvanceClock(TimeSpan.FromDays(1) - server.Control.Now.UtcDateTime.TimeOfDay);
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        var looks = Enumerable.Range(1, 12).Select(number => server.Control.AddCreation(anna.ProfileId, "Looks", $"Look {number}", [1])).ToList();

        // Twelve hearts on twelve looks, of which ten are paid: Berta has 50 fame at once, and 100
        // fame and 20 coins wait for Anna.
        foreach (var look in looks)
            await Love(look);
        Assert.Equal((0, 50), (await Fame(anna), await Fame(berta)));
        Assert.Equal((10, 100, 20), await Waiting("reaction_Looks"));

        // Three comments on three different looks bring Anna one reward of 5 fame, and Berta
        // nothing.
        foreach (var look in looks.Take(3))
        {
            await berta.Query("edgecomments", "mutation SendComment {}", new JObject { ["entityType"] = "UGC", ["threadId"] = look, ["text"] = "Nice", ["author"] = berta.ProfileId });
        }

        Assert.Equal((0, 50), (await Fame(anna), await Fame(berta)));
        Assert.Equal((1, 5, 0), await Waiting("Looks_comment_reward"));

        server.Control.GrantVip(berta.ProfileId, TimeSpan.FromDays(1));
        // Time passes after each greeting, and the grant is renewed before the next one.
        for (var greeting = 0; greeting < 12; greeting++)
        {
            await berta.Persisted("SendGreetings", new JObject { ["greetingType"] = "Autograph", ["receiverProfileId"] = anna.ProfileId });
            server.Control.AdvanceClock(TimeSpan.FromMinutes(15));
            await berta.RefreshGrant();
        }

        await anna.RefreshGrant();
        Assert.Equal((0, 250), (await Fame(anna), await Fame(berta)));
        // All twelve autographs arrive, but just ten carry fame, 21 each. Berta's own fame has
        // grown by 200, which is 20 for each of ten.
        Assert.Equal((12, 10 * 21, 0), await Waiting("autograph"));

        Task<Answer> Love(string look) => berta.Post(
            "profilereactions", $"/v1/profiles/{berta.ProfileId}/reactions/sources/profilegeneratedcontent/entities/{look}", new JObject { ["reactionTypeId"] = "loveit" });

        // Reads the one group of this type and fails if it is missing or there are two. A group
        // without a currency reward counts as 0 coins.
        async Task<(int Count, int Fame, int Coins)> Waiting(string type)
        {
            var group = (await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json.Single(group => (string?)group["collectType"] == type);
            return ((int)group["count"]!, (int)group["xpReward"]!, (int?)group["currencyRewards"]!.FirstOrDefault()?["amount"] ?? 0);
        }
    }

    /// <summary>
    /// Gives the total and not what was gained. Guests begin at 0, which is why the petting test
    /// can compare totals directly.
    /// </summary>
    private static async Task<int> Fame(PlayerClient player) => (int)(await player.Get("experience", $"/v1{player.Game}/experience")).Json["experience"]!["xp"]!;
}
