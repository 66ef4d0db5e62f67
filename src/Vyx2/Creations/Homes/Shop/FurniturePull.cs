using Engine.Input;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Lets furniture be pulled out of the shop beside a home: over the room it hangs on the pointer.</summary>
public sealed class FurniturePull : Component
{
    /// <summary>What the present press has taken hold of.</summary>
    private VYXItemRelation? held;

    [Authored]
    private MyHomeShopToEditorBinder Binder { get; set; } = null!;

    private static bool HasPressBegun => App.Input.WasButtonPressed(0) || App.Input.Touches is [{ Phase: TouchPhase.Began }];

    private static bool IsPressed => App.Input.IsButtonDown(0) || App.Input.Touches.Count == 1;

    protected override void OnFrame()
    {
        if (HasPressBegun)
            held = App.Events.ObjectUnder()?.GetInParents<GenericItemRendererLoadable>()?.Model as VYXItemRelation;
        else if (!IsPressed)
            held = null;
        if (held is null || App.Events.IsOverUI())
            return;

        Binder.Pull(held);
        held = null;
    }
}
