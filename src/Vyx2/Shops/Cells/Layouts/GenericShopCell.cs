/*
 * Holds the ids of the standard cell layout and builds the state controller for it.
 * VYX2ShopInstanceItemOwnedRenderer takes its button, picture, tag and default controller from
 * here. Some ids are also used by cells with other layouts.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The layout ids that all cells without a price share.</summary>
internal static class GenericShopCell
{
    public const string ResourceId = "vyx2_generic_shop_item_renderer";
    public const string ButtonId = "11e32360-56f9-4393-b4ba-851d0146ab24";
    public const string SnapshotId = "e63946af-9d92-4375-9080-a93a1a59b3bf";
    public const string TagContainerId = "20e433cb-ccb8-42a1-9d1e-423f75c84e96";
    /// <summary>
    /// Other layouts contain this id too: it is the default selected border of InWorldCell.Ids, and
    /// UnownedShopItemRenderer looks it up as well.
    /// </summary>
    internal const string OutlineSelected = "873c7e1f-2c48-4bc2-98a0-2aee8fcf66ae";
    internal const string TakeOffSelectedButton = "c4be866b-55d0-40d0-ba16-393b6b392a26";
    private const string ContentContainer = "f23f5221-49f2-4e7b-9cb0-c58524eee4a3";
    private const string OutlineDeselected = "a0858ebc-7bda-459c-b63e-95ed7aa03c30";
    private const string TakeOffInUseButton = "6e5fccb4-8f3d-46ea-915d-58575773042d";

    /// <summary>
    /// With canTakeOff false, the controller receives null for both take-off buttons.
    /// </summary>
    public static ShopItemRendererStateController CreateStateController(UILoadable cell, bool canTakeOff = true) => new(
        content: cell.GetComponentById(ContentContainer),
        borderSelected: cell.GetComponentById(OutlineSelected),
        borderIsUsing: cell.GetComponentById(OutlineDeselected),
        unequipIsUsing: TakeOffButton(cell, TakeOffInUseButton, canTakeOff),
        unequipSelected: TakeOffButton(cell, TakeOffSelectedButton, canTakeOff))
    {
        GreyedOutImage = cell.GetComponentByName<ImageUI>("Overlay"),
    };

    /// <summary>
    /// An unwanted button is also switched off here, because the controller gets null in its place
    /// and so cannot hide it.
    /// </summary>
    private static ButtonUI? TakeOffButton(UILoadable cell, string id, bool isWanted)
    {
        var button = cell.GetComponentById<ButtonUI>(id);
        if (isWanted)
            return button;

        button?.SceneObject.SetActive(false);
        return null;
    }
}
