using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>What a click on a cell with something to wear does.</summary>
public static class DressingRoomSwitchItemSelected
{
    /// <summary>The item is put on even by the click that lets go of it.</summary>
    public static void ExecuteSwitchSelection(ItemListRendererBase? renderer)
    {
        if (renderer?.Model is not VYXItemRelation item)
            return;

        item.ToggleSelection();
        AddAvatarItemModelToAvatar.Add(item);
    }

    /// <summary>Only changes the selection.</summary>
    public static void ExecuteSwitchSelection2(ItemListRendererBase? renderer) => (renderer?.Model as IUsableItem)?.ToggleSelection();
}
