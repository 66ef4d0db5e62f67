namespace Engine.Skeletons;

/// <summary>Slots that change their attachments together, for instance all layers of an eye.</summary>
internal sealed class SlotGroup(Skeleton skeleton, string setupState)
{
    private string state = setupState;

    public List<string> States { get; } = [];

    public string State
    {
        get => state;
        set => skeleton.Change(ref state, value);
    }

    public void SetToSetupPose() => State = States[0];
}
