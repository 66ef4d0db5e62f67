/*
 * Keeps one icon in a container, trying the template of the current part, then that of the quest,
 * then the general map icon.
 */
namespace Vyx2.Quests;

/// <summary>Shows the icon of the quest's present part.</summary>
public sealed class QuestCurrentIcon : QuestUiBase
{
    private const string Icon = "quest_counter_icon_";

    private SceneObject? icon;

    [Authored]
    private string ContainerGuid { get; set; } = "";

    protected override void ShowQuest()
    {
        if (FindElement(ContainerGuid) is not { } container)
        {
            Report.Error($"QuestCurrentIcon: Couldn't find a container with the id: {ContainerGuid} on {Name}");
            return;
        }

        // ShowQuest can run again for a new quest, so the former icon is removed first.
        icon.OrNull()?.Destroy();
        icon = CreateFirst(container.Transform, Icon + (Quest.CurrentPart ?? Quest).Id, Icon + Quest.Id, QuestProgressMapIconSpawner.Prefix + "_current");
    }
}
