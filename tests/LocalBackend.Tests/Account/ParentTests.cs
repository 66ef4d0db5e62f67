using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class ParentTests
{
    private const string Mum = "mum@example.org";
    private const string NotAsked = "REQUIRES_PARENTAL_EMAIL";
    private const string Waiting = "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_BY_PARENT";

    [Fact]
    public async Task Parents_have_seven_days_to_answer_and_their_no_is_respected_for_four_weeks()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var child = await Child(server);
        Assert.Equal((NotAsked, null, null), await State(child));

        await Asks(child, Mum);
        Assert.Equal((Waiting, 7, null), await State(child));
        await Pass(days: 8);
        Assert.Equal((NotAsked, null, null), await State(child));

        await Asks(child, "");
        Assert.Equal((Waiting, 7, null), await State(child));
        server.Control.RefuseAsParent(child.ProfileId);
        Assert.Equal((NotAsked, null, 28), await State(child));
        await Pass(days: 29);
        Assert.Equal((NotAsked, null, null), await State(child));

        async Task Pass(int days)
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(days));
            await child.LogIn("GB|anna", "secret");
        }

        async Task<(string? Step, int? DaysToAnswer, int? DaysOfNo)> State(PlayerClient client)
        {
            var state = (await client.Persisted("GetPrivacyState")).SelectToken("profiles.me.legalState")!;
            return ((string?)state["legalProcessState"], Days("parentsAskedUntil"), Days("parentsRefusedUntil"));

            int? Days(string field) => (DateTime?)state[field] is { } end ? (int)Math.Round((end - server.Control.Now.UtcDateTime).TotalDays) : null;
        }
    }

    private static async Task<PlayerClient> Child(LocalBackendServer server)
    {
        var child = await PlayerClient.Guest(server, "anna");
        server.Control.MakeChild(child.ProfileId);
        return child;
    }

    private static Task<JToken> Asks(PlayerClient child, string address) => child.Persisted("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = address });
}
