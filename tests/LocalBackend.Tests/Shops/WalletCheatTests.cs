/*
 * Checks who may change a wallet by request and how a reserved charge is settled. Each test starts
 * its own server through Start, sends the shared deposit, reservation and completion bodies over
 * the wallet routes, and reads the soft coins back with Coins. The balance backs up the statuses,
 * which alone would not show that a refused call left the coins untouched.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Shops;

public sealed class WalletCheatTests
{
    private const string Wallet = "profilewallet";

    private static readonly JObject Deposit = JObject.Parse("""{ "amounts": [{ "currency": "soft", "count": 70 }] }""");
    private static readonly JObject Reservation = JObject.Parse("""{ "charges": [{ "currency": "soft", "count": 30 }], "duration": "00:01:00" }""");
    private static readonly JObject Completion = new() { ["state"] = "Completed" };

    /// <summary>
    /// Each case meets one of the two conditions and misses the other, so a refusal shows that
    /// neither is enough alone.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public async Task Cheats_need_a_backend_for_development_and_the_own_wallet(bool isForDevelopment, bool isOwn)
    {
        await using var server = await Start(isForDevelopment);
        using var anna = await PlayerClient.Guest(server, "anna");
        using var benny = await PlayerClient.Guest(server, "benny");
        // The path names anna's wallet in both cases; with isOwn false it is benny who writes to
        // it.
        var (sender, path) = (isOwn ? anna : benny, $"/v1{anna.Game}");

        Answer[] answers =
        [
            await sender.Post(Wallet, path + "/deposits", Deposit),
            await sender.Post(Wallet, path + "/reservations", Reservation),
            await sender.Put(Wallet, path + "/reservations/1", Completion),
        ];

        Assert.All(answers, answer => Assert.Equal(403, (int)answer.Status));
        // 500 is the untouched balance: a deposit let through would add 70, a completed
        // reservation would take 30.
        Assert.Equal(500, await Coins(anna));
    }

    [Fact]
    public async Task A_reservation_is_charged_once_and_only_within_its_time()
    {
        await using var server = await Start(isForDevelopment: true);
        using var anna = await PlayerClient.Guest(server, "anna");
        var (soon, late) = (await Reserve(), await Reserve());

        await anna.Put(Wallet, soon, Completion);
        // Completing the same reservation again must not charge again: 500 - 30 = 470, not 440.
        await anna.Put(Wallet, soon, Completion);
        // Two minutes outlast the one minute both reservations were made for, so the late one is
        // gone and takes nothing.
        server.Control.AdvanceClock(TimeSpan.FromMinutes(2));

        Assert.Equal(404, (int)(await anna.Put(Wallet, late, Completion)).Status);
        Assert.Equal(470, await Coins(anna));

        async Task<string> Reserve() => $"/v1{anna.Game}/reservations/{(await anna.Post(Wallet, $"/v1{anna.Game}/reservations", Reservation)).Json["id"]}";
    }

    private static Task<LocalBackendServer> Start(bool isForDevelopment) =>
        LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new BackendSettings { IsForDevelopment = isForDevelopment } });

    private static async Task<long> Coins(PlayerClient player) =>
        (long)(await player.Get(Wallet, $"/v1{player.Game}/balance")).Json.SelectToken("available[?(@.currency == 'soft')].count")!;
}
