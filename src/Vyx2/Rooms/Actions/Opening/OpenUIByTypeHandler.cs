/*
 * Opens a screen of the given type, fills its fields and finishes when it closes or fails.
 */
using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Rooms;

public sealed class OpenUIByTypeHandler : ActionHandler<OpenUIByTypeAction>
{
    protected override void Act()
    {
        // A missing or unsuitable type finishes at once, so an action waiting for this one can go
        // on.
        if (action.LoadableType is not { } type || !type.IsAssignableTo(typeof(UILoadable)))
        {
            Finish();
            return;
        }

        var screen = Managers.UIManager.OpenByType(type, nameof(UIConfig.FixedLayers.Back), action.DontDestroy);
        foreach (var (name, value) in action.Fields)
        {
            // Only public instance fields are set; other names are skipped. JSON integers arrive
            // as long, which an int field would refuse without conversion.
            if (type.GetField(name) is { IsStatic: false } field)
                field.SetValue(screen, JsonSerializationUtility.ResolveTypeAmbiguity(value, field.FieldType));
        }

        screen.Failed += CleanFinish;
        screen.Closed += CleanFinish;
    }

    private void CleanFinish(UILoadable screen)
    {
        screen.Failed -= CleanFinish;
        screen.Closed -= CleanFinish;
        Finish();
    }
}
