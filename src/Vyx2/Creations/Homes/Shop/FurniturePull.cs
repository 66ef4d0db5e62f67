using Engine.Input;
using Engine.UI;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Lets furniture be pulled out of the shop beside a home: over the room it hangs on the pointer.</summary>
public sealed class FurniturePull : Component
{
    /// <summary>What the present press has taken hold of.</summary>
    private VYXItemRelation? held;

    /// <summary>The list that the same press moves, until it is known what it is for.</summary>
    private ScrollView? list;

    [Authored]
    private MyHomeShopToEditorBinder Binder { get; set; } = null!;

    private static bool HasPressBegun => App.Input.WasButtonPressed(0) || App.Input.Touches is [{ Phase: TouchPhase.Began }];

    private static bool IsPressed => App.Input.IsButtonDown(0) || App.Input.Touches.Count == 1;

    protected override void OnFrame()
    {
        if (HasPressBegun)
        {
            var card = App.Events.ObjectUnder()?.GetInParents<GenericItemRendererLoadable>();
            (held, list) = (card?.Model as VYXItemRelation, card?.GetInParents<ScrollView>());
        }
        else if (!IsPressed)
        {
            held = null;
        }

        if (held is null || App.Events.IsOverUI())
            return;

        list.OrNull()?.TakeBackDrag();
        Binder.Pull(held);
        held = null;
    }
}
