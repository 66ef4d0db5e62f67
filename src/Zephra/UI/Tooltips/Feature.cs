namespace Zephra.UI;

/// <summary>A field in which a player is reminded to keep private things to himself.</summary>
public enum Feature
{
    ChatChatroom = 0,
    ChatPrivate = 1,
    Comments = 2,
}
