namespace Vyx2.Quests;

public interface IConversationPage
{
    /// <summary>Called when the conversation shows this page.</summary>
    void PageOpened();
}
