using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>Reports that the mood, emote or hand-held item of an avatar in a creation has changed.</summary>
public sealed class AvatarElementAnimationEvent(AvatarElement avatar, AvatarEmoteModel emote, AvatarMoodModel mood, string moodState, AvatarCarriableModel? carriable) : EventBase
{
    public AvatarElement Avatar { get; } = avatar;

    public AvatarEmoteModel Emote { get; } = emote;

    public AvatarMoodModel Mood { get; } = mood;

    public string MoodState { get; } = moodState;

    public AvatarCarriableModel? Carriable { get; } = carriable;

    /// <summary>Publishes the avatar's current mood, emote and hand-held item.</summary>
    public static void Publish(AvatarElement avatar) =>
        EventBus.Instance.Publish(new AvatarElementAnimationEvent(avatar, avatar.Emote, avatar.Mood, avatar.MoodAnimationState, avatar.Carriable));
}
