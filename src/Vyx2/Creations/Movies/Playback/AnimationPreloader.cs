using Vyx2.Avatars;

namespace Vyx2.Creations;

/// <summary>Loads the movements of a movie before it plays, so that no avatar has to wait for them in the middle.</summary>
public sealed class AnimationPreloader : IDisposable
{
    private ISkeletalAnimationLoader? animationLoader;

    /// <exception cref="AnimationLoadingException">One of them cannot be had.</exception>
    public Task Preload(ICollection<string> moods, ICollection<string> emotes, CancellationToken token)
    {
        var loader = animationLoader ??= SkeletalAnimationLoaderSelector.Initialize();
        return Task.WhenAll(
        [
            loader.LoadTalk(token),
            .. moods.Where(name => name.Length > 0).Select(name => loader.LoadMood(name, token)),
            .. emotes.Where(name => name.Length > 0).Select(name => loader.LoadAnimation(name, token)),
        ]);
    }

    public void Dispose() => animationLoader?.Destroy();
}
