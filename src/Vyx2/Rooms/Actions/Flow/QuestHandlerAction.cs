using Vyx2.Core;
using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>Old rooms contain this action, but no handler performs it.</summary>
[StoredName(StoredNamespace + nameof(QuestHandlerAction))]
public sealed class QuestHandlerAction : RoomAction
{
    public string? Label;
    public IntroQuestId QuestId;
}
