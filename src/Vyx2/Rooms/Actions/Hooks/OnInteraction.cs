using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>The object that the graph sits on was clicked, whether or not it can be used.</summary>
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
