namespace Zephra.Social;

/// <summary>Reports that somebody has joined, left or renamed a group.</summary>
public sealed class MessengerGroupChatMessage : MessengerSystemMessage
{
    public override string? RelatedProfileId => null;

    public override string GetMessageContent() => "";

    public override MessengerSystemMessage Clone() => new MessengerGroupChatMessage();
}
