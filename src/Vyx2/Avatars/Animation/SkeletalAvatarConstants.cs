/*
 * Holds the strings and lists that tie the avatar code to names in skeletons and asset files.
 * TrackTypeHelper matches animation names against these constants to choose a track, and
 * ContentTesterConfig cuts the asset postfix off an asset's name to get the item's name. The lists
 * are built from the single constants where these exist, so a renamed animation or slot group
 * changes in both places at once.
 */
namespace Vyx2.Avatars;

/// <summary>The names of an avatar's animations, bones, slots and asset files.</summary>
public static class SkeletalAvatarConstants
{
    public const float FramesPerSecond = 30f;

    public const string SlotGroupMouth = "mouth";
    public const string SlotGroupLeftEye = "lefteye";
    public const string SlotGroupRightEye = "righteye";

    /// <summary>
    /// The animation names must stay const, because TrackTypeHelper uses them as switch patterns,
    /// which accept only compile-time constants.
    /// </summary>
    public const string AnimationIdle = "idle";
    public const string AnimationWalk = "walk";
    public const string AnimationTalk = "talk";
    /// <summary>
    /// Has the same text as SlotGroupMouth, but that one names a group of slots and this one an
    /// animation, so changing one leaves the other as it is.
    /// </summary>
    public const string AnimationMouth = "mouth";
    public const string AnimationEyes = "eyes";
    public const string AnimationEyebrows = "eyebrows";
    public const string AnimationDefault = "default";
    public const string AnimationCarry = "carry";
    public const string AnimationInteract = "interact";
    public const string AnimationPickup = "pickup";
    public const string AnimationReceive = "receive";

    public const string ActivitySwim = "swim_new";
    public const string ActivitySkating = "noshoes_skating";

    public const string SlotPartSkinColor = "_skincol";
    public const string SlotPartColor = "_col";
    public const string PlaySoundSkeletalEventName = "play_sound";

    public const string CarriablePrefix = "carriable_";
    public const string MoodPrefix = "mood_";
    public const string SkeletonFileExtension = ".json";
    /// <summary>
    /// ContentTesterConfig.Dress removes as many characters as this text has, so "cap_asset"
    /// becomes "cap".
    /// </summary>
    public const string AssetPostfix = "_asset";
    public const string AssetFileExtension = ".asset";
    public const string AtlasPostfix = "_hd.atlas";
    public const string AtlasFileExtension = ".txt";
    public const string TexturePostfix = "_hd";
    public const string TextureFileExtension = ".png";
    public const string PreviewPostfix = "_preview";
    public const string PreviewExtension = ".png";
    public const string BundlePostfix = "_bundle";

    public static readonly IReadOnlyList<string> SlotGroupStatesMouth = ["angry", "happy", "neutral", "sad", "surprised"];
    public static readonly IReadOnlyList<string> SlotGroupStatesEyes = ["left", "right", "forward", "open", "closed"];
    public static readonly IReadOnlyList<string> SlotGroupsEyes = [SlotGroupLeftEye, SlotGroupRightEye];
    public static readonly IReadOnlyList<string> SlotGroupsMouth = [SlotGroupMouth];
    public static readonly IReadOnlyList<string> BonesEyebrow = ["LeftBrow", "RightBrow"];
    public static readonly IReadOnlyList<string> BonesEyes = ["LeftEye", "RightEye"];
    public static readonly IReadOnlyList<string> MoodAnimations = [AnimationIdle, AnimationWalk, AnimationMouth, AnimationEyes, AnimationEyebrows];
    public static readonly IReadOnlyList<string> CarriableAnimation = [AnimationCarry, AnimationInteract, AnimationPickup, AnimationReceive];

    public enum CarriableAnimationState
    {
        Carry = 0,
        Interact = 1,
        Receive = 2,
    }
}
