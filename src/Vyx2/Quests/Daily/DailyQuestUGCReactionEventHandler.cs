using Vyx2.Creations;

namespace Vyx2.Quests;

/// <summary>Counts hearts that the player gives to creations for his daily goals.</summary>
public sealed class DailyQuestUGCReactionEventHandler : IEventHandler<LoveItEvent>
{
    public void Execute(LoveItEvent e)
    {
        if (CreationKinds.Find(e.UgcType) is { LoveGoal: var goal })
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(goal));
    }
}
