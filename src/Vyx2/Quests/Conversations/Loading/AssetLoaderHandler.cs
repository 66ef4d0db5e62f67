using Vyx2.Avatars;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Holds one asset. Of a template it holds a copy, which sleeps until somebody shows it.</summary>
public sealed class AssetLoaderHandler<T>
    where T : EngineObject
{
    private IAssetLoader<T>? loader;

    /// <summary>Null until it has loaded, and where it could not be.</summary>
    public T? Result { get; private set; }

    /// <param name="objectName">The asset's key. A template that came with the program is not asked for elsewhere.</param>
    /// <param name="token">Also gives back what arrives too late.</param>
    /// <param name="throwIfLoadFailed">Whether to fail with an <see cref="ItemNotFoundException"/>.</param>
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
