namespace Zephra.Assets;

/// <summary>A scene of the catalogue, loaded in addition to the present scenes. It holds its assets until it is unloaded.</summary>
public sealed class CatalogScene
{
    /// <summary>The progress that is reached when the files are fetched; the rest is for creating the objects.</summary>
    private const float FetchShare = 0.8f;

    private readonly IAssetLoader<SceneObject> template;
    private readonly CancellationTokenSource unwanted = new();
    private SceneLoad? building;

    public CatalogScene(string key, string name)
    {
        template = Managers.AssetManager.LoadAssetAsync<SceneObject>(key);
        Completion = Load(name);
    }

    public Task<Scene> Completion { get; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => building is null ? 0f : Maths.Lerp(FetchShare, 1f, building.Progress);

    /// <summary>Also works during the load: the scene is then never built, or is removed as soon as it is complete.</summary>
    public async Task Unload()
    {
        unwanted.Cancel();
        await Task.WhenAny(Completion);
        if (Completion.IsCompletedSuccessfully)
            await App.Scenes.Unload(Completion.Result);
        template.Dispose();
    }

    private async Task<Scene> Load(string name)
    {
        await App.Loop.Until(() => template.IsDone, unwanted.Token);
        var root = template.Result ?? throw new FileNotFoundException(template.ErrorMessage);
        building = App.Scenes.Load(name, new TemplateScene(root));
        return await building.Completion;
    }
}
