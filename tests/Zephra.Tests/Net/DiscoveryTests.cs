/*
 * Checks how DiscoveryDataModel loads the service addresses of a region, when it moves to another
 * region and what it returns for a missing service. A real DiscoveryService runs against
 * FakeServers, so each load that sends a request uses up one queued answer, in order. The
 * constructor installs the game settings, which hold the base address for each region.
 */
using Zephra.Net;

namespace Zephra.Tests.Net;

public sealed class DiscoveryTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly DiscoveryDataModel model = new(new DiscoveryService());

    public DiscoveryTests() => Environments.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_region_is_in_use_only_when_all_its_addresses_are_there()
    {
        // The answers serve one good load of EU and two failing ones of US, the last because an id
        // occurs twice. The repeated EU load sends nothing and so uses up no answer.
        servers.Answer(200, Document(("quests", "https://eu/quests"))).Answer(404).Answer(200, Document(("quests", "a"), ("quests", "b")));
        Load(DiscoveryRegion.EU);
        Load(DiscoveryRegion.EU);
        Assert.Single(servers.Sent);

        Assert.Equal("Failed to get Disco services", Assert.Throws<ServiceException>(() => Load(DiscoveryRegion.US)).Message);
        Assert.Throws<ArgumentException>(() => Load(DiscoveryRegion.US));
        // Both failures leave the former region and its addresses in place. The lookup finds
        // "quests" under "Quests", so case does not matter.
        Assert.Equal((DiscoveryRegion.EU, "https://eu/quests"), (model.DiscoveryRegion, model.GetEndpoint("Quests")));

        servers.Answer(200, Document(("quests", "https://us/quests")));
        Load(DiscoveryRegion.US);
        Assert.Equal((DiscoveryRegion.US, "https://us/quests"), (model.DiscoveryRegion, model.GetQuests()));
        // A failed load is not remembered: US is asked for anew each time, which makes one request
        // for EU and three for US.
        Assert.Equal(["https://eu/", "https://us/", "https://us/", "https://us/"], servers.Urls);
    }

    [Fact]
    public void A_switch_that_was_given_up_is_made_by_the_next_call()
    {
        RunFrames();
        servers.Answer(200, Document(("quests", "https://eu/quests")));
        Load(DiscoveryRegion.EU);
        using var givenUp = new CancellationTokenSource();
        var first = model.LoadRegion(DiscoveryRegion.US, givenUp.Token);
        var second = model.LoadRegion(DiscoveryRegion.US);

        // The token belongs to the first call only. The second asked for the same region and must
        // carry the switch through; until it has an answer, the EU addresses stay in use.
        givenUp.Cancel();
        RunFrames(2);
        Assert.Equal((true, "https://eu/quests"), (first.IsCanceled, model.GetQuests()));

        // Counting from the end picks the newest request, however many were sent before it.
        servers.Sent[^1].Answer(200, Document(("quests", "https://us/quests")));
        Finish(second);
        Assert.Equal("https://us/quests", model.GetQuests());
    }

    [Fact]
    public void A_service_without_an_address_is_reported()
    {
        Assert.Null(model.GetNews());
        servers.Answer(200, Document(("quests", "https://eu/quests")));
        Load(DiscoveryRegion.EU);

        // Once a region is loaded, a missing service yields an empty base address, so the path
        // alone is returned. Before any load the result is null, as with GetNews above.
        Assert.Equal("/aggregates", model.GetAggregatedProfile());
        Assert.Equal(["Discovery services model is empty", "DiscoveryDataModel.GetEndpoint - Missing: 'gameedge'"], log.Errors);
        Assert.Throws<ArgumentException>(() => model.GetEndpoint(""));
    }

    [Fact]
    public void Games_are_known_by_their_ids()
    {
        var games = new GamesMetadata();
        games.FromString("[{\"id\":\"a\",\"name\":\"A\",\"state\":\"Live\",\"abbreviation\":\"VYX2\"},{\"id\":\"b\",\"abbreviation\":\"5\"}]");
        // Empty text leaves the games that were read before in place.
        games.FromString("");

        Assert.Equal(new GameMetadata("a", "A", "Live", GameAbbreviation.VYX2), games.Get("a"));
        // "5" is not taken as the number of an enum value, which Enum.TryParse alone would accept.
        Assert.Equal(GameAbbreviation.Unknown, games.Get("b")!.Abbreviation);
        Assert.False(games.TryGet("c", out _));
    }

    /// <summary>
    /// The values are inserted without escaping, so they must not contain quotes or backslashes.
    /// </summary>
    private static string Document(params (string Id, string Endpoint)[] services) =>
        "{\"Services\":[" + string.Join(',', services.Select(service => $"{{\"Id\":\"{service.Id}\",\"Endpoint\":\"{service.Endpoint}\"}}")) + "]}";

    private void Load(DiscoveryRegion region) => Finish(model.LoadRegion(region));
}
