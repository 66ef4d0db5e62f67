/*
 * Plays a client of the asset service over plain HTTP: it asks for the latest build, reads that
 * build's catalogue, opens the bundle named there and decodes the texts inside. A backend is
 * started before each test and ended after it, and the test about seasons starts a second one with
 * its own settings. ReadTexts and ReadText decode the same text format for bundled files and for
 * those fetched on demand.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Net;
using System.Text;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Assets;

public sealed class AssetServiceTests : IAsyncLifetime
{
    private readonly HttpClient http = new();
    /// <summary>
    /// Set by InitializeAsync, which xUnit awaits before it runs a test, so no test meets the null.
    /// </summary>
    private LocalBackendServer backend = null!;

    public async Task InitializeAsync() => backend = await LocalBackendServer.StartAsync();

    public async Task DisposeAsync()
    {
        http.Dispose();
        await backend.DisposeAsync();
    }

    [Theory]
    [InlineData("")]
    [InlineData("/windows")]
    public async Task From_the_latest_build_a_client_finds_the_texts_of_its_language(string platform)
    {
        var repository = $"{backend.Address}/assets/catalog{platform}";
        var build = await http.GetStringAsync($"{repository}/latest/1.txt");
        var catalogue = JObject.Parse(await http.GetStringAsync($"{repository}/{build}/catalog_vyx2_hd.json"));

        // Single fails both when no asset carries the key and when two do.
        var asset = catalogue["assets"]!.Single(asset => asset["keys"]!.Values<string>().Contains("zephra_de_de"));
        // The response cannot be sought in, so ZipArchive first reads it whole into memory. The
        // entry inside is compressed once more with zlib, which ReadTexts undoes.
        using var bundle = new ZipArchive(await http.GetStreamAsync($"{repository}/{build}/bundles/{asset["bundle"]}.bundle"));
        var texts = ReadTexts(bundle.GetEntry((string)asset["file"]!)!.Open());

        Assert.Equal("Abbrechen", texts["CANCEL"]);
    }

    [Fact]
    public async Task On_demand_texts_come_in_every_language_and_unknown_files_do_not()
    {
        var texts = ReadTexts(await http.GetStreamAsync($"{backend.Address}/vyx2-static-cdn/Marketing/fr_FR/localization_data.locale?v=2"));
        Assert.NotEmpty(texts);

        // An unknown number, an escaped path that would climb two folders up, and a folder other
        // than Marketing.
        foreach (var path in (string[])["assets/catalog/latest/2.txt", "assets/catalog/windows/latest/..%2f..%2fsecret", "vyx2-static-cdn/Other/en_US/localization_data.locale"])
            Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync($"{backend.Address}/{path}")).StatusCode);
    }

    [Fact]
    public async Task A_game_that_has_begun_before_a_season_still_gets_the_files_of_its_build()
    {
        await using var plain = await LocalBackendServer.StartAsync(new() { Settings = new() { KnowsAdditions = false, HasSeason = true } });
        plain.Control.AdvanceToSeason("lost-echo");
        var repository = $"{plain.Address}/assets/catalog";
        var build = await http.GetStringAsync($"{repository}/latest/1.txt");

        // The move to another season changes the latest build, while the name fetched before must
        // still lead to a catalogue.
        plain.Control.AdvanceToSeason("night-knitter");

        Assert.NotEqual(build, await http.GetStringAsync($"{repository}/latest/1.txt"));
        Assert.NotEmpty(await http.GetStringAsync($"{repository}/{build}/catalog_vyx2_hd.json"));
    }

    [Fact]
    public async Task Files_of_the_game_wait_neither_for_the_state_nor_for_others_at_the_same_address()
    {
        using var anna = await PlayerClient.Guest(backend, "anna");
        using var end = new ManualResetEventSlim();

        // By then, work has become due that comes before calls.
        backend.Control.AdvanceClock(TimeSpan.FromMinutes(2));
        // AddProfiles gets a lazy sequence whose first step blocks until the event is set, so the
        // call stays unfinished while the files are fetched.
        var longWork = Task.Run(() => backend.Control.AddProfiles(anna.ProfileId, NamesAfter(end)));
        // ToList sends the hundred requests now; without it Select would send none before WhenAll.
        var others = Enumerable.Range(0, 100).Select(_ => http.GetAsync($"{backend.Address}/profileidentity/v1/profiles/names/suggestions?culture=en-GB")).ToList();
        try
        {
            foreach (var path in (string[])["assets/catalog/latest/1.txt", "zephra-resources/configs/latest.txt", "vyx2-static-cdn/Marketing/fr_FR/localization_data.locale"])
                Assert.NotEmpty(await http.GetByteArrayAsync($"{backend.Address}/{path}").WaitAsync(TimeSpan.FromSeconds(30)));
        }
        finally
        {
            // Stands in finally so that a failed or late answer also releases the blocked thread.
            end.Set();
        }

        await longWork;
        Assert.All(await Task.WhenAll(others), answer => Assert.Equal(HttpStatusCode.OK, answer.StatusCode));
    }

    /// <summary>Keeps the state of the backend busy until the end.</summary>
    private static IEnumerable<string> NamesAfter(ManualResetEventSlim end)
    {
        end.Wait();
        yield return "berta";
    }

    /// <summary>
    /// Key and value follow each other until no bytes are left. The arguments of Add are evaluated
    /// from left to right, so the key is read first; a key that comes twice throws.
    /// </summary>
    private static Dictionary<string, string> ReadTexts(Stream file)
    {
        using var bytes = new MemoryStream();
        using (var zlib = new ZLibStream(file, CompressionMode.Decompress))
            zlib.CopyTo(bytes);

        var rest = bytes.ToArray().AsSpan();
        var texts = new Dictionary<string, string>();
        while (!rest.IsEmpty)
            texts.Add(ReadText(ref rest), ReadText(ref rest));
        return texts;
    }

    private static string ReadText(ref Span<byte> rest)
    {
        // The length counts bytes, not letters: CANCEL takes 4 + 6 = 10 bytes, so the rest then
        // begins at index 10. A length beyond the end throws.
        var length = BinaryPrimitives.ReadInt32LittleEndian(rest);
        var text = Encoding.UTF8.GetString(rest.Slice(4, length));
        rest = rest[(4 + length)..];
        return text;
    }
}
