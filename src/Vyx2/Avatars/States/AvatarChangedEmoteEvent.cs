namespace Vyx2.Avatars;

/// <summary>Reports that an avatar has begun an emote, or has changed to standing or walking.</summary>
public sealed class AvatarChangedEmoteEvent(int avatarId, string emoteName, bool ended) : EventBase
{
    public int AvatarId { get; } = avatarId;

    /// <summary>The name of the emote; empty if the avatar stands or walks.</summary>
    public string EmoteName { get; } = emoteName;

    public bool Ended { get; } = ended;
}
