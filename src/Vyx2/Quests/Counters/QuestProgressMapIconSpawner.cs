using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows an icon for each part of a quest: completed, current or still to do.</summary>
public sealed class QuestProgressMapIconSpawner : QuestUiBase
{
    public const string Prefix = "quest_progress_map_icon";

    private readonly List<SceneObject> icons = [];

    /// <summary>Id of the element that contains the icons. If empty, they are added to this object.</summary>
    [Authored]
    private string SpawnInUI { get; set; } = "";

    protected override void ShowQuest()
    {
        icons.ForEach(icon => icon.OrNull()?.Destroy());
        icons.Clear();
        var place = FindElement(SpawnInUI)?.Transform ?? Transform;
        foreach (var part in Quest.Parts)
            ShowPart(part, place);
        place.SceneObject.Get<ZepLayoutGroup>()?.SetDirty();
    }

    private void ShowPart(Quest part, Transform place)
    {
        var suffix = part.Completed ? "_completed" : part == Quest.CurrentPart ? "_current" : "_incomplete";
        if (CreateFirst(place, $"{Prefix}_{part.Id}{suffix}", $"{Prefix}_{Quest.Id}{suffix}", Prefix + suffix) is not { } icon)
        {
            Report.Error($"QuestProgressMapIconSpawner: Can't find a quest part to display in the parts sum for {Quest.Id} or with a specific id: {part.Id}");
            return;
        }

        icons.Add(icon);
        icon.GetAllInChildren<QuestUiBase>(includeInactive: true).ForEach(inner => inner.SetData(Quest));
    }
}
