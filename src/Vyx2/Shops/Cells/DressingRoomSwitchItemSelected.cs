using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Handles clicks on cells whose items can be worn.</summary>
public static class DressingRoomSwitchItemSelected
{
    /// <summary>Selects or deselects the item. In both cases the avatar puts it on.</summary>
    public static void ExecuteSwitchSelection(ItemListRendererBase? renderer)
    {
        if (renderer?.Model is not VYXItemRelation item)
            return;

        item.ToggleSelection();
        AddAvatarItemModelToAvatar.Add(item);
    }

    /// <summary>Selects or deselects the item without changing the avatar.</summary>
    public static void ExecuteSwitchSelection2(ItemListRendererBase? renderer) => (renderer?.Model as IUsableItem)?.ToggleSelection();
}
