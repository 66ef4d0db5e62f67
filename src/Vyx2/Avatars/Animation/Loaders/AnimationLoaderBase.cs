/*
 * Turns a name into an asset key through the subclass, loads that asset and returns it. The four
 * public methods differ only in the kind they pass to Load. The loader of a successful load stays
 * in lastLoaders until the next success of the same kind, or Destroy, disposes it.
 */
using Engine.Skeletons;
using Zephra.Assets;

namespace Vyx2.Avatars;

/// <summary>Loads the add-ons that contain animations. It keeps the last add-on of each kind loaded.</summary>
public abstract class AnimationLoaderBase : ISkeletalAnimationLoader
{
    private readonly Dictionary<AddOnKind, IAssetLoader> lastLoaders = [];
    /// <summary>
    /// A counter rather than a flag, because loads can overlap: with two running, the first to
    /// finish leaves it at 1.
    /// </summary>
    private int loadingCounter;
    private bool isDestroyed;

    private protected enum AddOnKind
    {
        Animation,
        Carriable,
        Mood,
        Talk,
    }

    public bool IsLoadingAnimation() => loadingCounter > 0;

    public Task<SkeletalJsonAsset> LoadAnimation(string name, CancellationToken token) => Load(AddOnKind.Animation, name, token);

    public Task<SkeletalJsonAsset> LoadCarriable(string name, CancellationToken token) => Load(AddOnKind.Carriable, name, token);

    public Task<SkeletalJsonAsset> LoadMood(string name, CancellationToken token) => Load(AddOnKind.Mood, name, token);

    public Task<SkeletalJsonAsset> LoadTalk(CancellationToken token) => Load(AddOnKind.Talk, "talk_asset?talk", token);

    public virtual void Destroy()
    {
        isDestroyed = true;
        foreach (var loader in lastLoaders.Values)
            loader.Dispose();
        lastLoaders.Clear();
    }

    private protected abstract ValueTask<string> AssetKeyOf(AddOnKind kind, string name, CancellationToken token);

    private protected abstract string DescribeFailure(string key, string reason);

    private async Task<SkeletalJsonAsset> Load(AddOnKind kind, string name, CancellationToken token)
    {
        IAssetLoader<SkeletalJsonAsset>? loader = null;
        loadingCounter++;
        try
        {
            var key = await AssetKeyOf(kind, name, token);
            loader = Managers.AssetManager.LoadAssetBlind<SkeletalJsonAsset>(key, ZephraFileExtensions.ASSET);
            var asset = await loader;
            // The asset load does not receive the token, so cancellation is checked afterwards. A
            // loader stored after Destroy would never be disposed by it.
            if (token.IsCancellationRequested || isDestroyed)
                throw new OperationCanceledException(token);
            if (asset is null)
                throw new AnimationLoadingException(DescribeFailure(key, loader.ErrorMessage));

            // The former add-on is released only now, so a failed or cancelled load leaves it in
            // place. Setting loader to null hands ownership to the dictionary; otherwise the
            // finally block would dispose the asset being returned.
            lastLoaders.GetValueOrDefault(kind)?.Dispose();
            (lastLoaders[kind], loader) = (loader, null);
            return asset;
        }
        finally
        {
            loader?.Dispose();
            loadingCounter--;
        }
    }
}
