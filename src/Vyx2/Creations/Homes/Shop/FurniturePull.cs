using Engine.Input;
using Engine.UI;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Lets the player drag furniture from the shop into the room. As soon as the pointer leaves the shop, the furniture follows it.</summary>
public sealed class FurniturePull : Component
{
    /// <summary>The item on which the current press began; null if there is none, or if it has already been dragged into the room.</summary>
    private VYXItemRelation? held;

    /// <summary>The list in the shop, which the same press scrolls until the pointer leaves the shop.</summary>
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
