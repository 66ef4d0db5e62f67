namespace Zephra.UI;

/// <summary>The places where players write and are reminded to keep private information to themselves.</summary>
public enum Feature
{
    ChatChatroom = 0,
    ChatPrivate = 1,
    Comments = 2,
}
