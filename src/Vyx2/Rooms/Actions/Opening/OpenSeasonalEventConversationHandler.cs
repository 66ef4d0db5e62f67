using Vyx2.Quests.Seasons;

namespace Vyx2.Rooms;

/// <summary>Lets a prop of the season say what it has to say now.</summary>
public sealed class OpenSeasonalEventConversationHandler : ActionHandler<OpenSeasonalEventConversationAction>
{
    protected override void Act()
    {
        roomViewer.GetRoomObjectById(propId)?.Get<ConversationHandler>()?.ShowConversation(action.ConversationTemplateAddress);
        Finish();
    }
}
