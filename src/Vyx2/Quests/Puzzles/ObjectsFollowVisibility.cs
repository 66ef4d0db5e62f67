namespace Vyx2.Quests;

/// <summary>An object that comes or goes as somebody steps on a stone.</summary>
[Authored]
public sealed class ObjectsFollowVisibility
{
    public SceneObject? Object { get; set; }

    /// <summary>Whether it is there while somebody stands on the stone.</summary>
    public bool Visibility { get; set; }

    /// <summary>With a quest, the object changes only once that is completed, and then for good.</summary>
    public string QuestId { get; set; } = "";
}
