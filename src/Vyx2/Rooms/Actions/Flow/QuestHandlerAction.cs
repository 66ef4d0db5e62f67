using Vyx2.Core;
using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>Old rooms hold it; nothing performs it.</summary>
[StoredName(StoredNamespace + nameof(QuestHandlerAction))]
public sealed class QuestHandlerAction : RoomAction
{
    public string? Label;
    public IntroQuestId QuestId;
}
