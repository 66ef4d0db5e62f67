using LocalBackend.Tests.Net;
using LocalBackend.Tests.Rooms;
using LocalBackend.Tests.Social;

namespace LocalBackend.Tests.Core;

public sealed class HostOrderTests
{
    [Fact]
    public async Task Who_runs_a_backend_locks_a_player_out_and_lets_him_in_again_while_others_play()
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-host-").FullName;
        await using (var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = folder }))
        {
            using var anna = await PlayerClient.Guest(server, "anna");
            Assert.Equal((false, "Nobody is called berta."), Order("--lock", "berta"));

            await using var room = await GameSocket.Open((string)(await Visitor.Reserve(server, anna, "basic_plaza")).Json["hostUrl"]!);
            await room.Send("1007", new { profileId = anna.ProfileId, accessToken = anna.AccessToken });
            room.Expect("2007");
            await room.Send("1000");
            room.Expect("2000");

            Assert.Equal((true, "GB|anna cannot play for 30 min."), Order("--lock", "anna", "--minutes", "30"));
            Assert.False(Order("--mute", "anna").IsDone);
            Assert.Equal(401, await Balance(anna));
            var isOut = room.Disconnected;
            while (!isOut.IsCompleted)
            {
                await Task.Delay(50);
                await Balance(anna);
            }

            await isOut;
            var locked = (await anna.RefreshGrant()).Json;
            Assert.Equal(("lockforminutes", 30), ((string?)locked["lockReason"], (int)locked["minutesRemaining"]!));

            Assert.Equal((true, "GB|anna can play and write again."), Order("--free", "Anna"));
            Assert.Equal(200, await Balance(anna));

            await using var presence = await PresenceTests.Connect(server, anna, "a run");
            presence.Expect("11");
            Assert.Equal((true, "Nobody hears or reads GB|anna for 5 min."), Order("--mute", "anna", "--minutes", "5"));
            var news = presence.Expect("100");
            Assert.Equal(("profileSanctionedEvent", "muteforminutes", 5), ((string?)news["eventName"], (string?)news["sanctionType"], (int)news["sanctionDurationMinutes"]!));

            await anna.SignUp("anna", "secret", region: "US");
            Assert.Equal((false, true), (Order("--mute", "anna").IsDone, Order("--mute", "US|anna").IsDone));
            Assert.Equal((true, "US|anna cannot play for 100000 min."), Order("--minutes", "100000", "--lock", "US|anna"));
        }

        Directory.Delete(folder, recursive: true);

        (bool IsDone, string Answer) Order(params string[] words)
        {
            Assert.True(CommandLine.TryParse([.. words, "--data", folder], out var options, out var order, out _));
            return (order!.TryCarryOut(options.DataFolder!, out var answer), answer);
        }

        static async Task<int> Balance(PlayerClient player) => (await player.Get("profilewallet", $"/v1{player.Game}/balance")).Status;
    }
}
