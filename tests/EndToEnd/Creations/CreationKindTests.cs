/*
 * Checks for each type in CreationKinds that the content holds what it refers to: an icon style
 * and, if it has a studio, a scene, a preview and browser configurations.
 */
using EndToEnd.Content;
using Engine;
using Vyx2.Creations;

namespace EndToEnd.Creations;

public sealed class CreationKindTests : IDisposable
{
    private readonly Runtime runtime = Repository.StartRuntime();

    public static TheoryData<string> Types => [.. CreationKinds.All.Select(kind => kind.Type)];

    public void Dispose() => runtime.Dispose();

    [Theory]
    [MemberData(nameof(Types))]
    public void The_content_has_all_that_a_kind_of_creation_needs(string type)
    {
        var kind = CreationKinds.Find(type)!;
        var texts = Repository.TextsInContent().Select(text => text.Value).ToHashSet();
        Assert.Contains(kind.ActivityIconStyle, texts);
        if (kind.Studio is not { } studio)
            return;

        Assert.True(studio.EditorScene is null || App.Scenes.Has(studio.EditorScene));
        // The result is dropped because loading is itself the check.
        _ = App.Resources.Load<UGCPreviewModel>(studio.Preview);
        Assert.Contains(Repository.ReadJson("config/Creations/browser/ugc_browser_config.json").SelectTokens("fields.categories[*].fields.contentType"), id => (string?)id == type);
        var browsers = Repository.ContentFiles("config/Creations/browser").Select(Path.GetFileNameWithoutExtension).ToHashSet();
        // File names use the type in lower case, so a type "Abc" needs submit_abc_browser_config
        // and all_submitted_abc_browser_config. Further files in the folder do no harm.
        Assert.Superset(new HashSet<string?> { $"submit_{type.ToLowerInvariant()}_browser_config", $"all_submitted_{type.ToLowerInvariant()}_browser_config" }, browsers);
    }
}
