namespace Vyx2.Quests;

/// <summary>What a click on a button does. If several are set, they run in this order: close, open page, open conversation, dispatch event.</summary>
[Flags]
public enum ButtonOptions
{
    ButtonText = 1,
    OpenPage = 2,
    CloseConversation = 4,
    DispatchEvent = 16,
    OpenConversation = 128,
}
