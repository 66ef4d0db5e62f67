/*
 * Follows configuration values from a loader through ConfigController into a ConfigRepository, and
 * out again through ConfigProvider. The default given to Get sets the type into which a stored
 * value is converted, and is the answer when that fails.
 */
namespace Zephra.Tests;

public sealed class ConfigurationTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly ConfigRepository repository = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public async Task Loaded_values_are_read_as_the_type_that_is_asked_for()
    {
        // "count" comes twice and the later value wins. Texts are parsed, and the long 7 is read
        // as an int.
        await new ConfigController(repository).SetLoader(new Loader(("count", 1), ("count", "42"), ("rate", "0.5"), ("on", "True"), ("wide", 7L)));
        var provider = new ConfigProvider(repository);

        Assert.Equal(42, provider.Get("count", 0));
        Assert.Equal(0.5f, provider.Get("rate", 0f));
        Assert.True(provider.Get("on", false));
        Assert.Equal(7, provider.Get("wide", 0));
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void What_is_missing_or_makes_no_sense_is_logged_and_gives_the_default()
    {
        repository.Set("list", new List<int>());
        repository.Set("word", "many");
        repository.Set("huge", long.MaxValue);
        var provider = new ConfigProvider(repository);

        // A list is no number, "many" cannot be parsed, and long.MaxValue does not fit an int.
        // Each logs an exception, while a missing key logs a plain error.
        Assert.Equal([5, 5, 5], new[] { "list", "word", "huge" }.Select(key => provider.Get(key, 5)));
        Assert.Equal(3, log.Exceptions.Count);
        Assert.True(provider.Get("absent", true));
        Assert.Equal(["ConfigProvider::Did not have entry for 'absent', returning default value: 'True'"], log.Errors);
    }

    /// <summary>
    /// Takes pairs and not a dictionary, so that a key can occur twice.
    /// </summary>
    private sealed class Loader(params (string Key, object Value)[] pairs) : IConfigLoader
    {
        public Task<IEnumerable<KeyValuePair<string, object>>> Load() =>
            Task.FromResult(pairs.Select(pair => KeyValuePair.Create(pair.Key, pair.Value)));
    }
}
