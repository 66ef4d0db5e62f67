namespace Vyx2.Rooms;

/// <summary>Lets an object of a room do by code what no action can: an <see cref="ExecuteBehaviourAction"/> is handed to it.</summary>
public class RoomObjectBehaviour : Component
{
    [NotAuthored]
    public string? Label { get; set; }

    [NotAuthored]
    public bool LoadAction { get; set; }

    [NotAuthored]
    public ActionHandler? ActionHandler { get; set; }

    [NotAuthored]
    public ActionRunner? ActionRunner { get; set; }

    [NotAuthored]
    public int AvatarId { get; set; }

    [NotAuthored]
    public int PropId { get; set; }

    public virtual void OnObjectClicked()
    {
    }

    public virtual void CancelAction()
    {
    }
}
