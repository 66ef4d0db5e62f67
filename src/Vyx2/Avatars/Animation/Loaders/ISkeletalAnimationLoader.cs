using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Fetches the add-ons that hold an avatar's movements. Failures are <see cref="AnimationLoadingException"/>s.</summary>
public interface ISkeletalAnimationLoader
{
    bool IsLoadingAnimation();

    Task<SkeletalJsonAsset> LoadAnimation(string name, CancellationToken token);

    Task<SkeletalJsonAsset> LoadCarriable(string name, CancellationToken token);

    Task<SkeletalJsonAsset> LoadMood(string name, CancellationToken token);

    Task<SkeletalJsonAsset> LoadTalk(CancellationToken token);

    /// <summary>Releases all that it has loaded.</summary>
    void Destroy();
}
