using Vyx2.Avatars;

namespace Vyx2.Creations;

/// <summary>Loads the movements of a movie before it plays, so that no avatar has to wait for them in the middle.</summary>
public sealed class AnimationPreloader : IDisposable
{
    /// <summary>One for each movement: a loader lets go of a mood when the next one comes.</summary>
    private readonly List<ISkeletalAnimationLoader> animationLoaders = [];

    /// <exception cref="AnimationLoadingException">One of them cannot be had.</exception>
    public Task Preload(ICollection<string> moods, ICollection<string> emotes, CancellationToken token) => Task.WhenAll(
    [
        Keep(loader => loader.LoadTalk(token)),
        .. moods.Where(name => name.Length > 0).Select(name => Keep(loader => loader.LoadMood(name, token))),
        .. emotes.Where(name => name.Length > 0).Select(name => Keep(loader => loader.LoadAnimation(name, token))),
    ]);

    public void Dispose() => animationLoaders.ForEach(loader => loader.Destroy());

    private Task Keep(Func<ISkeletalAnimationLoader, Task> load)
    {
        var loader = SkeletalAnimationLoaderSelector.Initialize();
        animationLoaders.Add(loader);
        return load(loader);
    }
}
