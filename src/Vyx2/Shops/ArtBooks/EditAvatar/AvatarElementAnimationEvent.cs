using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>What an avatar of a creation does has changed.</summary>
public sealed class AvatarElementAnimationEvent(AvatarElement avatar, AvatarEmoteModel emote, AvatarMoodModel mood, string moodState, AvatarCarriableModel? carriable) : EventBase
{
    public AvatarElement Avatar { get; } = avatar;

    public AvatarEmoteModel Emote { get; } = emote;

    public AvatarMoodModel Mood { get; } = mood;

    public string MoodState { get; } = moodState;

    public AvatarCarriableModel? Carriable { get; } = carriable;

    /// <summary>Tells of the avatar as it is now.</summary>
    public static void Publish(AvatarElement avatar) =>
        EventBus.Instance.Publish(new AvatarElementAnimationEvent(avatar, avatar.Emote, avatar.Mood, avatar.MoodAnimationState, avatar.Carriable));
}
