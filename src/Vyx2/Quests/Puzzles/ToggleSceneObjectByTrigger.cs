namespace Vyx2.Quests;

/// <summary>Hides an object when the player leaves the area.</summary>
public sealed class ToggleSceneObjectByTrigger : OwnAvatarArea
{
    [Authored]
    private SceneObject? Object { get; set; }

    protected override void OnLeft() => Object?.SetActive(false);
}
