namespace Vyx2.Quests;

/// <summary>Shows an object while the player is in the area.</summary>
public sealed class TriggerObjectVisibilityOnEnter : OwnAvatarArea
{
    [Authored]
    private SceneObject? ObjectToActivate { get; set; }

    protected override void OnEntered() => ObjectToActivate?.SetActive(true);

    protected override void OnLeft() => ObjectToActivate?.SetActive(false);
}
