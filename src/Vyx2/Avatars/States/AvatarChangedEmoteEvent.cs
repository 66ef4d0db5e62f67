namespace Vyx2.Avatars;

/// <summary>An avatar has begun an emote, or something that is none.</summary>
public sealed class AvatarChangedEmoteEvent(int avatarId, string emoteName, bool ended) : EventBase
{
    public int AvatarId { get; } = avatarId;

    /// <summary>Empty where it stands or walks.</summary>
    public string EmoteName { get; } = emoteName;

    public bool Ended { get; } = ended;
}
