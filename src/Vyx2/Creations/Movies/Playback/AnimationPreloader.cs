using Vyx2.Avatars;

namespace Vyx2.Creations;

/// <summary>Loads the animations of a movie in advance, so that no avatar has to wait for one while it plays.</summary>
public sealed class AnimationPreloader : IDisposable
{
    /// <summary>One loader for each animation, because a loader releases its mood when it loads another one.</summary>
    private readonly List<ISkeletalAnimationLoader> animationLoaders = [];

    /// <exception cref="AnimationLoadingException">One of the animations could not be loaded.</exception>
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
