/*
 * Creates a new loader on each call: by name if the flag is set, otherwise through the configured
 * AnimationConfig.
 */
namespace Vyx2.Avatars;

public static class SkeletalAnimationLoaderSelector
{
    private const string LoadsByNameFlag = "animation_v2_flag";

    public static ISkeletalAnimationLoader Initialize() => ServiceLocator.GetInstance<IConfigProvider>().Get(LoadsByNameFlag, false)
        ? new SkeletalAnimationLoader()
        : new DeprecatedAnimationLoader(SkeletalConfig.Instance.AvatarAnimationConfig);
}
