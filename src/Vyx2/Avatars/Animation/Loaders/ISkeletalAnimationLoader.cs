using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Loads the add-ons that contain an avatar's animations. Failures throw an <see cref="AnimationLoadingException"/>.</summary>
public interface ISkeletalAnimationLoader
{
    bool IsLoadingAnimation();

    Task<SkeletalJsonAsset> LoadAnimation(string name, CancellationToken token);

    Task<SkeletalJsonAsset> LoadCarriable(string name, CancellationToken token);

    Task<SkeletalJsonAsset> LoadMood(string name, CancellationToken token);

    Task<SkeletalJsonAsset> LoadTalk(CancellationToken token);

    /// <summary>Releases all loaded add-ons.</summary>
    void Destroy();
}
