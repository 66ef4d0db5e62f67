namespace Vyx2.Quests;

/// <summary>An exit of a unit. The flow continues at the entrance that is connected to it.</summary>
public sealed class ControlOutput : IPort
{
    public ControlInput? Next { get; set; }
}
