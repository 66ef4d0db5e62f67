/*
 * Tests that images show the picture belonging to the language and share its asset. A provider and
 * a title with a localised image are written as JSON into a temporary content folder, the title is
 * instantiated twice, and the language is then changed. Pictures are loaded over frames, so each
 * step runs two before it looks.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class LocalizedSpriteTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory("content").FullName;
    private readonly Runtime runtime;
    private readonly AssetsInMemory assets;

    public LocalizedSpriteTests()
    {
        runtime = new Runtime(new RuntimeOptions { ContentFolder = content });
        GameConfig.Instance = new GameConfig();
        assets = AssetsInMemory.Install();
        foreach (var key in (string[])["banner_english", "banner_german"])
            assets.Assets[key] = new Sprite(new Texture(4, 4)) { Name = key };
        // The files are empty because no text matters here, but a language can be selected
        // properly only if its file loads.
        foreach (var language in (string[])["en_us", "de_de", "da_dk"])
            assets.Assets["zephra_" + language] = new TextAsset([]);
    }

    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(content, recursive: true);
    }

    /// <summary>
    /// Both kinds of provider read the same fields. German is listed twice, first with the English
    /// banner, and the expected banner_german shows that the later entry wins.
    /// </summary>
    [Theory]
    [InlineData(nameof(CatalogKeyLocalizedSpriteProvider))]
    [InlineData(nameof(CatalogRefereneLocalizedSpriteProvider))]
    public void Images_show_the_picture_of_the_language_and_share_it(string provider)
    {
        File.WriteAllText(Path.Combine(content, "banner.json"), $$"""
            {
              "type": "{{provider}}",
              "fields": { "references": [
                { "language": "de_de", "reference": "banner_english" },
                { "language": "en_us", "reference": "banner_english" },
                { "language": "de_de", "reference": "banner_german" }
              ] }
            }
            """);
        File.WriteAllText(Path.Combine(content, "title.json"), """
            { "rect": "stretch", "components": ["Image", { "type": "UIImageLocalizer", "fields": { "spriteProvider": "banner" } }] }
            """);
        var title = runtime.Resources.Load<SceneObject>("title");
        var (first, second) = (title.Instantiate(), title.Instantiate());
        RunFrames(2);
        Assert.Equal(("banner_english", "banner_english"), (Shown(first), Shown(second)));

        Managers.LocalizationManager.LoadLanguage("de_de");
        RunFrames(2);
        Assert.Equal("banner_german", Shown(second));

        // Danish has no picture of its own.
        Managers.LocalizationManager.LoadLanguage("da_dk");
        // One of two users goes. The other still shows the picture, so the asset must stay in use;
        // only when the second is destroyed below may it be released.
        first.Destroy();
        RunFrames(2);
        Assert.Equal("banner_german", Shown(second));
        Assert.Contains("banner_german", assets.InUse);

        second.Destroy();
        RunFrames(2);
        Assert.DoesNotContain("banner_german", assets.InUse);
    }

    /// <summary>
    /// Gives null as long as the image has no sprite.
    /// </summary>
    private static string? Shown(SceneObject title) => title.Get<Image>()!.Sprite?.Name;
}
