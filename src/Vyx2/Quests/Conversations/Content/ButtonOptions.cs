namespace Vyx2.Quests;

/// <summary>What happens on a click, always in this order: close, page, conversation, event.</summary>
[Flags]
public enum ButtonOptions
{
    ButtonText = 1,
    OpenPage = 2,
    CloseConversation = 4,
    DispatchEvent = 16,
    OpenConversation = 128,
}
