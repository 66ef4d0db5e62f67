/*
 * Holds the names of the left and right conversation displayers.
 */
namespace Vyx2.Quests;

public static class ConversationConstants
{
    public const string ConversationDisplayerLeft = "ConversationDisplayerLeft";
    public const string ConversationDisplayerRight = "ConversationDisplayerRight";
}
