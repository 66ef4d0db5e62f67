using Vyx2.Avatars;
using Vyx2.UI;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The item panel of the avatar creator. It has no favourites button, and opens the colour picker itself.</summary>
public sealed class AvatarCreatorJokerPanel : ClothesShopJokerPanel
{
    private const string DefaultPickerContainerId = "bdff2d7a-a651-46fe-b509-489f167bc7e3";

    private Transform? colorPickerContainer;

    private static ColorPalette[]? Palettes =>
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>()?.CurrentColorPalettes ??
        ServiceLocator.GetInstance<IViewManager>().GetExistingViewByType<ShopBrowserView>()?.ViewModel?.CurrentColorPalettes;

    public static AvatarCreatorJokerPanel Open(VYXItemRelation shopItem, Transform? colorPickerContainer)
    {
        var panel = OpenOrReuse<AvatarCreatorJokerPanel>(shopItem);
        panel.colorPickerContainer = colorPickerContainer;
        return panel;
    }

    public override void SetShopModel(VYXItemRelation item)
    {
        base.SetShopModel(item);
        FavoritesToggle.SceneObject.SetActive(false);
    }

    /// <summary>Also closes the sliders for face parts, which lie over the shop and would otherwise stay open.</summary>
    public override void Close()
    {
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        base.Close();
    }

    protected override void ColorPickerClicked()
    {
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        if (Palettes is not [_, ..] palettes)
            return;

        var parent = colorPickerContainer.OrNull() ?? Managers.UIManager.GetInstance(DefaultPickerContainerId)?.Transform;
        EventBus.Instance.Publish(new OpenColorPickerViewEvent(palettes, ColorLayers, parent, allowCustomColor: false));
    }
}
