using LocalBackend.Tests.Creations;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rewards;

public sealed class EarningTests
{
    private static readonly LocalBackendOptions WithoutBonuses = new() { Settings = new BackendSettings { GivesBonuses = false } };

    [Fact]
    public async Task A_heart_pays_giver_and_author_once_however_often_it_is_given_and_never_for_ones_own()
    {
        await using var server = await LocalBackendServer.StartAsync(WithoutBonuses);
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        var look = (await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", CreationTests.Look("Public"))).Json["id"];
        await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", CreationTests.Look("Public"));

        foreach (var player in new[] { anna, berta, berta })
        {
            var reaction = $"/v1/profiles/{player.ProfileId}/reactions/sources/profilegeneratedcontent/entities/{look}";
            await player.Post("profilereactions", reaction, new JObject { ["reactionTypeId"] = "loveit" });
            await player.Send(HttpMethod.Delete, "profilereactions", reaction);
        }

        Assert.Equal((25, 2), (await Fame(anna), await Fame(berta)));
        var waiting = (await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json.ToString();
        Assert.Contains("reaction_Looks", waiting);
        Assert.Single(waiting.Split(berta.ProfileId)[1..]);
    }

    [Fact]
    public async Task Petting_pays_both_ten_times_a_day()
    {
        await using var server = await LocalBackendServer.StartAsync(WithoutBonuses);
        server.Control.AdvanceClock(TimeSpan.FromDays(1) - server.Control.Now.UtcDateTime.TimeOfDay + TimeSpan.FromHours(23.5));
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        server.Control.GrantItem(anna.ProfileId, "pet_cat");
        var pet = (await anna.Get("profileinventory", $"/v1{anna.Game}/inventory/items")).Json[0]!["id"];

        for (var stroke = 0; stroke < 12; stroke++)
            await berta.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        Assert.Equal((50, 50), (await Fame(anna), await Fame(berta)));

        server.Control.AdvanceClock(TimeSpan.FromMinutes(31));
        await anna.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        await berta.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        Assert.Equal((60, 55), (await Fame(anna), await Fame(berta)));

        // Otherwise each stroke would tell her of the player whom she has blocked.
        server.Control.Block(anna.ProfileId, berta.ProfileId);
        await berta.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
        Assert.Equal((60, 60), (await Fame(anna), await Fame(berta)));
    }

    private static async Task<int> Fame(PlayerClient player) => (int)(await player.Get("experience", $"/v1{player.Game}/experience")).Json["experience"]!["xp"]!;
}
