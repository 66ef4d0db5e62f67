using Vyx2.Quests.Seasons;

namespace Vyx2.Rooms;

/// <summary>Opens the conversation that the prop's <see cref="ConversationHandler"/> currently holds for the seasonal event.</summary>
public sealed class OpenSeasonalEventConversationHandler : ActionHandler<OpenSeasonalEventConversationAction>
{
    protected override void Act()
    {
        roomViewer.GetRoomObjectById(propId)?.Get<ConversationHandler>()?.ShowConversation(action.ConversationTemplateAddress);
        Finish();
    }
}
