/*
 * Tests the labels friends can give each other, from request to agreement to the end of the
 * friendship. Stranger registers a player, Friend also befriends that player with anna, and Ask
 * and Agree send the two halves of a label request. Asking already takes up a slot of the asker,
 * while the receiver's slots are checked on agreeing, so the order of the calls matters.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class LabelTests : BackendFixture
{
    private const string Service = "profilerelationships";

    private PlayerClient anna = null!;
    private int strangers;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        anna = await Stranger();
    }

    [Theory]
    [InlineData("bestFriends", 5)]
    [InlineData("sweetHearts", 1)]
    public async Task The_slots_count_for_who_asks_and_for_who_agrees(string label, int slots)
    {
        // These requests are not answered; waiting alone is enough to fill anna's slots.
        for (var taken = 0; taken < slots; taken++)
            Assert.Equal(204, await Ask(anna, await Friend(), label));
        var late = await Friend();

        Assert.Equal(409, await Ask(anna, late, label));
        // Late may ask, having free slots of his own, but anna cannot agree while hers are full.
        Assert.Equal(204, await Ask(late, anna, label));
        Assert.Equal(409, await Agree(anna, late));

        var first = (await anna.Get(Service, $"{Of(anna)}/labels/requests?direction=outgoing")).Json[0]!;
        // Withdrawing one waiting request frees a slot, and the agreement that just failed goes
        // through.
        await anna.Send(HttpMethod.Delete, Service, $"{Of(anna)}/{first["profileId"]}/labels/requests/{first["id"]}");
        Assert.Equal(204, await Agree(anna, late));
        Assert.Equal(anna.ProfileId, (string?)Assert.Single((await anna.Get(Service, $"{Of(late)}/labels/{Backend.Settings.GameId}")).Json)["profileId"]);
    }

    [Fact]
    public async Task Only_friends_get_known_labels_and_nobody_agrees_to_his_own_request()
    {
        var ben = await Friend();
        Assert.Equal(403, await Ask(anna, await Stranger(), "bestFriends"));
        Assert.Equal(400, await Ask(anna, ben, "enemies"));

        await Ask(anna, ben, "bestFriends");
        await Ask(anna, ben, "bestFriends");
        // Two equal requests leave one, which Single checks before its id is used.
        var id = Assert.Single((await anna.Get(Service, $"{Of(anna)}/labels/requests?direction=outgoing")).Json)["id"];
        var yes = new JObject { ["state"] = "approved" };
        // Here the address names ben as the asker, and no such request exists (404). The next line
        // has the right address, but anna is the one who asked, so she may not approve (403).
        Assert.Equal(404, (await anna.Put(Service, $"{Of(ben)}/{anna.ProfileId}/labels/requests/{id}", yes)).Status);
        Assert.Equal(403, (await anna.Put(Service, $"{Of(anna)}/{ben.ProfileId}/labels/requests/{id}", yes)).Status);
    }

    [Fact]
    public async Task Friends_who_ask_each_other_for_the_same_have_both_said_yes()
    {
        var ben = await Friend();
        await Ask(anna, ben, "sweetHearts");

        // The calls run from left to right: ben's request meets anna's and completes the label,
        // after which both get a conflict on asking again.
        Assert.Equal((204, 409, 409), (await Ask(ben, anna, "sweetHearts"), await Ask(anna, ben, "sweetHearts"), await Ask(ben, anna, "sweetHearts")));

        Assert.Equal("sweetHearts", (string?)Assert.Single((await anna.Get(Service, $"{Of(ben)}/labels/{Backend.Settings.GameId}")).Json)["labels"]![0]!["labelResourceIdentifier"]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Labels_and_requests_end_with_the_friendship(bool isBlock)
    {
        var ben = await Friend();
        // Sets up an agreed label and an open request, since both must vanish.
        Control.Label(anna.ProfileId, ben.ProfileId, "bestFriends");
        await Ask(ben, anna, "sweetHearts");

        await (isBlock
            ? anna.Post(Service, $"{Of(anna)}/blocked/", new JObject { ["profileId"] = ben.ProfileId })
            : anna.Send(HttpMethod.Delete, Service, $"/v2/profiles/{anna.ProfileId}/relationships/{ben.ProfileId}"));

        // All is read from ben's side, though anna acted.
        Assert.Empty((await ben.Post(Service, $"{Of(ben)}/batch", new JArray(anna.ProfileId))).Json);
        Assert.Empty((await ben.Get(Service, $"{Of(ben)}/labels/{Backend.Settings.GameId}")).Json);
        Assert.Empty((await ben.Get(Service, $"{Of(ben)}/labels/requests?direction=outgoing")).Json);
    }

    private static string Of(PlayerClient player) => $"/v3/profiles/{player.ProfileId}/relationships";

    private static async Task<int> Ask(PlayerClient sender, PlayerClient receiver, string label) =>
        (await sender.Post(Service, $"{Of(sender)}/{receiver.ProfileId}/labels/requests", new JObject { ["labelResourceIdentifier"] = label })).Status;

    /// <summary>
    /// The request is looked up in the receiver's incoming list but approved under the asker's
    /// profile. Single throws unless exactly one request is waiting.
    /// </summary>
    private static async Task<int> Agree(PlayerClient receiver, PlayerClient sender)
    {
        var request = (await receiver.Get(Service, $"{Of(receiver)}/{sender.ProfileId}/labels/requests?direction=incoming")).Json.Single();
        return (await receiver.Put(Service, $"{Of(sender)}/{receiver.ProfileId}/labels/requests/{request["id"]}", new JObject { ["state"] = "approved" })).Status;
    }

    /// <summary>
    /// Gives each player a different name: playera, playerb and so on. Without the cast to char the
    /// sum would be a number, as in player97.
    /// </summary>
    private Task<PlayerClient> Stranger() => Registered("player" + (char)('a' + strangers++));

    private async Task<PlayerClient> Friend()
    {
        var friend = await Stranger();
        Control.Befriend(anna.ProfileId, friend.ProfileId);
        return friend;
    }
}
