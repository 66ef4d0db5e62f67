using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Loads one scene and unloads it later. The change can be abandoned at any time and then leaves nothing behind.</summary>
internal sealed class SceneChange(SceneContextData next, bool isInCatalogue)
{
    private readonly CancellationTokenSource abandoned = new();
    private IAssetLoader<SceneObject>? template;
    private Scene? scene;

    public SceneContextData Next => next;

    /// <summary>Whether the scene comes from the asset service instead of the program's own files.</summary>
    public bool IsInCatalogue => isInCatalogue;

    /// <summary>Loads the scene in addition to the present ones, and lets it prepare itself.</summary>
    public async Task<SceneContextBase> Run()
    {
        scene = await Load();
        if (abandoned.IsCancellationRequested)
            await Unload();
        abandoned.Token.ThrowIfCancellationRequested();

        var context = scene.Roots.Select(root => root.Get<SceneContextBase>()).FirstOrDefault(found => found is not null)
            ?? throw new InvalidOperationException("None of its root objects has a scene context.");
        context.SceneContextData = next;
        next.RelatedContext = context;
        await context.Initialize(abandoned.Token);
        return context;
    }

    /// <summary>Gives the scene up. If it is still loading, it is unloaded as soon as that is done.</summary>
    public void Abandon()
    {
        abandoned.Cancel();
        if (scene is null)
            return;

        next.RelatedContext.OrNull()?.OnLoadedFailed();
        _ = Unload();
    }

    public async Task Unload()
    {
        if (scene is not null)
            await App.Scenes.Unload(scene);
        template?.Dispose();
    }

    private async Task<Scene> Load()
    {
        if (!isInCatalogue)
            return await App.Scenes.Load(next.SceneName, becomesActive: true).Completion;

        template = Managers.AssetManager.LoadAssetAsync<SceneObject>(next.SceneName);
        try
        {
            var root = await template ?? throw new FileNotFoundException(template.ErrorMessage);
            abandoned.Token.ThrowIfCancellationRequested();
            return await App.Scenes.Load(next.SceneName, new TemplateScene(root), becomesActive: true).Completion;
        }
        catch
        {
            template.Dispose();
            throw;
        }
    }
}
