namespace Vyx2.Rooms;

/// <summary>Base class for objects whose behaviour needs code. It is run by an <see cref="ExecuteBehaviourAction"/>.</summary>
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
