using Vyx2.Avatars;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Loads and keeps one asset. For a template it keeps an inactive copy.</summary>
public sealed class AssetLoaderHandler<T>
    where T : EngineObject
{
    private IAssetLoader<T>? loader;

    /// <summary>The loaded asset. Null until it has loaded, or if loading has failed.</summary>
    public T? Result { get; private set; }

    /// <param name="objectName">Key of the asset. Templates that are part of the program are preferred to downloaded ones.</param>
    /// <param name="token">Cancels loading. An asset that arrives later is released.</param>
    /// <param name="throwIfLoadFailed">Whether to throw an <see cref="ItemNotFoundException"/> on failure.</param>
    public async Task Load(string objectName, CancellationToken token, bool throwIfLoadFailed)
    {
        if (typeof(T) == typeof(SceneObject) && App.Resources.Find<SceneObject>(objectName) is { } own)
            Result = (T)(EngineObject)own.Instantiate();
        else
            await LoadFromRemote(objectName, token);

        if ((Result as SceneObject).OrNull()?.Get<IAwaitable>() is { } awaitable)
            await awaitable.WaitTillReady(token);
        if (throwIfLoadFailed && !Result.IsAlive())
            throw new ItemNotFoundException("Could not load item " + objectName);
    }

    public void Destroy()
    {
        loader?.Dispose();
        if (Result is SceneObject copy && copy.IsAlive())
            copy.Destroy();
    }

    private async Task LoadFromRemote(string objectName, CancellationToken token)
    {
        loader?.Dispose();
        loader = Managers.AssetManager.LoadAssetAsync<T>(objectName);
        var asset = await loader;
        if (token.IsCancellationRequested)
        {
            Destroy();
            token.ThrowIfCancellationRequested();
        }

        if (loader.Status == AssetLoaderStatus.Failed)
            Report.Error($"Failed to load object '{objectName}' of type '{typeof(T).Name}'");
        else
            Result = asset is SceneObject template ? (T)(EngineObject)Copy(template) : asset;
    }

    private static SceneObject Copy(SceneObject template)
    {
        var copy = template.Instantiate();
        copy.SetActive(false);
        SkeletalDoctor.FixSkeletalShader(copy);
        return copy;
    }
}
