/*
 * Creates the event by reflection from the action's data and publishes it; if the data does not
 * fit, it skips the event but still finishes.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

public sealed class SendEventActionHandler : ActionHandler<SendEventAction>
{
    protected override void Act()
    {
        var (values, types) = (action.Parameters ?? [], action.ParameterTypes ?? []);
        // The check for null entries must come before GetConstructor, which throws on them.
        if (action.EventType is { } type && type.IsSubclassOf(typeof(EventBase)) && values.Length == types.Length && types.All(listed => listed is not null)
            && type.GetConstructor(types) is { } constructor)
        {
            EventBus.Instance.Publish((EventBase)constructor.Invoke([.. values.Zip(types, JsonSerializationUtility.ResolveTypeAmbiguity)]));
        }

        Finish();
    }
}
