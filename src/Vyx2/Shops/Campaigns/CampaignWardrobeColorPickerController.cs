using Zephra.Avatars;
using Zephra.Hud;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Lets the player colour an item of the campaign, and stores his choice until the item is delivered.</summary>
public sealed class CampaignWardrobeColorPickerController : Component
{
    private ColorLayerModel[] colorLayers = [];
    private VYXItemRelation? itemRelation;

    [Authored]
    private Transform ContentContainer { get; set; } = null!;

    /// <summary>Offers the colours for VIPs to everyone, because the buyer of the package becomes a VIP.</summary>
    public void OpenColorPicker(VYXItemRelation item)
    {
        CleanUpPreviousItem();
        (itemRelation, colorLayers) = (item, item.ToColorLayers());
        foreach (var layer in colorLayers)
            layer.OnModelUpdated += OnColorsChanged;
        EventBus.Instance.Publish(new OpenColorPickerViewEvent(ShopTabs.DefaultPalettes(), colorLayers, ContentContainer, ignoreVipColors: true));
    }

    public void Close()
    {
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        CleanUpPreviousItem();
    }

    protected override void OnCreated() => this.Listen<CampaignItemsResetEvent>(ResetItemsColors);

    private static void ResetItemsColors(CampaignItemsResetEvent e)
    {
        foreach (var item in e.CampaignItems)
            CampaignItemHelper.RemoveChangesFromStorage(item);
    }

    private void OnColorsChanged()
    {
        itemRelation!.Colors = [.. colorLayers.Select(layer => layer.SelectedColor)];
        CampaignItemHelper.SaveColorChangesToStorage(itemRelation);
    }

    private void CleanUpPreviousItem()
    {
        foreach (var layer in colorLayers)
            layer.Release(OnColorsChanged);
        (itemRelation, colorLayers) = (null, []);
    }
}
