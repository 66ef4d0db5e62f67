namespace Vyx2.Quests;

/// <summary>An object that is shown or hidden while somebody stands on a stepping stone.</summary>
[Authored]
public sealed class ObjectsFollowVisibility
{
    public SceneObject? Object { get; set; }

    /// <summary>Whether the object is visible while somebody stands on the stone. If not, it is hidden then.</summary>
    public bool Visibility { get; set; }

    /// <summary>If set, the object changes only after this quest is completed, and then stays changed.</summary>
    public string QuestId { get; set; } = "";
}
