/*
 * Checks that settings survive a restart, that unreadable or huge files do no lasting harm, and
 * how keys become paths. Each call of Play stands for one run of the program on the same temporary
 * folder, so a second call sees only what the first one left on disk.
 */
using Engine.Storage;

namespace Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("storage-test").FullName;

    private string SettingsFile => Path.Combine(data, "settings.json");

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void Settings_come_back_with_their_types_after_the_program_ended()
    {
        Play(settings =>
        {
            settings.Set("volume", 0.1f);
            settings.Set("visits", 3);
            settings.Set("name", "Zoë 2030-01-01T00:00:00Z");
            settings.Set("gone", 1);
            settings.Delete("gone");
        });

        Play(settings =>
        {
            Assert.Equal((0.1f, 3, "Zoë 2030-01-01T00:00:00Z"), (settings.GetFloat("volume"), settings.GetInt("visits"), settings.GetText("name")));
            // A whole number can be read as a float, while a text asked for as an integer yields
            // the fallback 7.
            Assert.Equal((3f, 7, "none"), (settings.GetFloat("visits"), settings.GetInt("name", 7), settings.GetText("gone", "none")));
            Assert.False(settings.Has("gone"));
        });
        // Saving must leave no helper file beside the settings.
        Assert.Equal([SettingsFile], Directory.GetFiles(data));
    }

    /// <summary>
    /// The last case is valid JSON, but a list where an object is needed.
    /// </summary>
    [Theory]
    [InlineData("{ \"name\": ")]
    [InlineData("")]
    [InlineData("[1, 2]")]
    public void A_damaged_settings_file_is_kept_aside(string content)
    {
        File.WriteAllText(SettingsFile, content);

        Play(settings => settings.Set("name", "new"));

        var aside = Assert.Single(Directory.GetFiles(data, "*damaged*"));
        Assert.Equal(content, File.ReadAllText(aside));
        Assert.Contains("new", File.ReadAllText(SettingsFile));
    }

    [Fact]
    public void A_backend_can_not_fill_the_settings_until_the_program_hardly_starts()
    {
        Play(settings =>
        {
            settings.Set("seen news", "three");
            // The refused text leaves the earlier value "three" in place.
            settings.Set("seen news", new string('x', 100_001));
        });
        Play(settings => Assert.Equal("three", settings.GetText("seen news")));

        File.WriteAllText(SettingsFile, $"{{ \"seen news\": \"{new string('x', 10_000_000)}\" }}");
        Play(settings => Assert.False(settings.Has("seen news")));
    }

    [Fact]
    public void Keys_never_lead_out_of_their_folder()
    {
        var folder = new Folder(Path.Combine(data, "looks"));

        Assert.Equal(Path.Combine(data, "looks", "a", "b.png"), folder.PathOf("a/b.png"));
        Assert.Equal(folder.PathOf("a/b.png"), folder.PathOf("a\\b.png"));
        // "../looks-2/x" leads to a neighbour whose path also begins with "looks", so comparing
        // the beginnings of paths as plain text would let it through.
        foreach (var key in new[] { "", " ", "..", "../looks-2/x", "a/../../x", "a\\..\\..\\x", "/etc/x", "C:\\x", "c:x", ".", "a\0b" })
            Assert.Throws<ArgumentException>(() => folder.PathOf(key));
    }

    private void Play(Action<Settings> use)
    {
        // Disposal at the end of the method finishes the run, even when an assertion in the
        // callback throws.
        using var runtime = new Runtime(new RuntimeOptions { DataFolder = data });
        use(runtime.Settings);
    }
}
