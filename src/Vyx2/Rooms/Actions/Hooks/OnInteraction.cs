using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>Starts a flow graph when the object that carries the graph is clicked, whether or not the object can be used.</summary>
public sealed class OnInteraction : FlowEventUnit
{
    private int id;

    public OnInteraction() => AddValueOutput("id", () => id);

    public override string EventName => ChatRoomEventNames.OnInteraction;

    public override bool ShouldTrigger(object? argument)
    {
        id = (int)argument!;
        return true;
    }
}
