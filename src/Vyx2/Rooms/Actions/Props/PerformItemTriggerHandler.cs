namespace Vyx2.Rooms;

/// <summary>Never finishes, so no action may wait for this one.</summary>
public sealed class PerformItemTriggerHandler : ActionHandler<PerformItemTriggerAction>
{
    private static readonly StaticState<int?> LastPropId = new(() => null);

    /// <summary>Id of the prop that was triggered last, or null.</summary>
    public static int? PropId => LastPropId.Value;

    protected override void Act() => LastPropId.Value = propId;
}
