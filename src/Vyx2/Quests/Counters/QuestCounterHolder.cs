/*
 * Rebuilds its child display whenever the quest is shown. It tries the template of the current
 * part, then that of the quest, then the general one, and hands the quest to each QuestUiBase on
 * the created object.
 */
using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>Shows the progress counter that exists for a quest, or else the general one.</summary>
public sealed class QuestCounterHolder : QuestUiBase
{
    private const string Counter = "quest_counter_internal";

    protected override void ShowQuest()
    {
        Transform.DestroyChildren();
        var first = $"{Counter}_{Quest.CurrentPart?.Id}";
        if (CreateFirst(Transform, first, $"{Counter}_{Quest.Id}", Counter) is not { } created)
        {
            Report.Error($"QuestCounterHolder: could not find a counter display for quest: {first}... create generic?");
            return;
        }

        created.GetAll<QuestUiBase>().ForEach(part => part.SetData(Quest));
        UIUtility.SynchronizeDontDestroyWithParent(created);
    }
}
