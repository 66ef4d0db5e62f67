namespace Vyx2.Rooms;

/// <summary>Never finishes, so it must not be waited for.</summary>
public sealed class PerformItemTriggerHandler : ActionHandler<PerformItemTriggerAction>
{
    private static readonly StaticState<int?> LastPropId = new(() => null);

    /// <summary>The prop whose stand was opened last.</summary>
    public static int? PropId => LastPropId.Value;

    protected override void Act() => LastPropId.Value = propId;
}
