using System.Numerics;
using Vyx2.Avatars;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Fetches the template of a prop and puts a copy into the scene. It is kept for as long as the copy is shown.</summary>
public abstract class PropLoader(string assetName) : IDisposable
{
    private IAssetLoader<SceneObject>? assetLoader;

    public SceneObject? AssetLoaded { get; private set; }

    public static PropLoader Create(PropModel model) => model.IsPet() ? new BlindPropLoader(model) : new DefaultPropLoader(model);

    /// <summary>False where the template cannot be had.</summary>
    public Task<bool> Load(Vector3 position, CancellationToken token) => Load(template => template.Instantiate(position, Quaternion.Identity), token);

    public Task<bool> Load(CancellationToken token) => Load(template => template.Instantiate(), token);

    /// <summary>The copy stays in the scene.</summary>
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

            // A loader that was disposed never ends.
            if (loader != assetLoader)
                return false;
        }

        AssetLoaded = loader.Result is { } template ? place(template) : null;
        if (AssetLoaded is not null)
            SkeletalDoctor.FixSkeletalShader(AssetLoaded);
        return AssetLoaded is not null;
    }
}
