namespace Vyx2.Quests;

/// <summary>Lets the flow out, to the unit that is joined to it.</summary>
public sealed class ControlOutput : IPort
{
    public ControlInput? Next { get; set; }
}
