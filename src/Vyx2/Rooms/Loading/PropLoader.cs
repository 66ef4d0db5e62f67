using System.Numerics;
using Vyx2.Avatars;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Loads the template of a prop and creates a copy in the scene. The template stays loaded until the loader is disposed.</summary>
public abstract class PropLoader(string assetName) : IDisposable
{
    private IAssetLoader<SceneObject>? assetLoader;

    public SceneObject? AssetLoaded { get; private set; }

    public static PropLoader Create(PropModel model) => model.IsPet() ? new BlindPropLoader(model) : new DefaultPropLoader(model);

    /// <summary>Loads the prop. Returns false if its template cannot be loaded.</summary>
    public Task<bool> Load(Vector3 position, CancellationToken token) => Load(template => template.Instantiate(position, Quaternion.Identity), token);

    public Task<bool> Load(CancellationToken token) => Load(template => template.Instantiate(), token);

    /// <summary>Releases the template. The copy in the scene is not removed.</summary>
    public void Dispose()
    {
        assetLoader?.Dispose();
        (assetLoader, AssetLoaded) = (null, null);
        GC.SuppressFinalize(this);
    }

    public void ThrowIfCancellationRequested(CancellationToken token)
    {
        if (token.IsCancellationRequested)
            assetLoader?.Dispose();
        token.ThrowIfCancellationRequested();
    }

    protected abstract IAssetLoader<SceneObject> CreateAssetLoader(string assetName);

    private async Task<bool> Load(Func<SceneObject, SceneObject> place, CancellationToken token)
    {
        assetLoader?.Dispose();
        var loader = assetLoader = CreateAssetLoader(assetName);
        while (!loader.IsDone)
        {
            await App.Loop.NextFrame();
            ThrowIfCancellationRequested(token);

            // This method was called again meanwhile, or the loader was disposed. The old loader would never finish.
            if (loader != assetLoader)
                return false;
        }

        AssetLoaded = loader.Result is { } template ? place(template) : null;
        if (AssetLoaded is not null)
            SkeletalDoctor.FixSkeletalShader(AssetLoaded);
        return AssetLoaded is not null;
    }
}
