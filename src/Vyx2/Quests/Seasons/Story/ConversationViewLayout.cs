namespace Vyx2.Quests.Seasons;

/// <summary>The side on which the character of a page stands.</summary>
public enum ConversationViewLayout
{
    None = 0,
    LeftAvatar = 1,
    RightAvatar = 2,
    NoAvatar = 3,
}
