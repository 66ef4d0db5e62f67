using Vyx2.Creations;

namespace Vyx2.Quests;

/// <summary>Some goals ask for hearts.</summary>
public sealed class DailyQuestUGCReactionEventHandler : IEventHandler<LoveItEvent>
{
    public void Execute(LoveItEvent e)
    {
        if (CreationKinds.Find(e.UgcType) is { LoveGoal: var goal })
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(goal));
    }
}
