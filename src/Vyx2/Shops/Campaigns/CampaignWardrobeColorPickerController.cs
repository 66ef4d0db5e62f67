using Zephra.Avatars;
using Zephra.Hud;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Lets the player colour a thing of the campaign, and keeps his choice for the day when it arrives.</summary>
public sealed class CampaignWardrobeColorPickerController : Component
{
    private ColorLayerModel[] colorLayers = [];
    private VYXItemRelation? itemRelation;

    [Authored]
    private Transform ContentContainer { get; set; } = null!;

    /// <summary>Colours of VIPs are open to all, for whoever buys the package is one.</summary>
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
            layer.OnModelUpdated -= OnColorsChanged;
        (itemRelation, colorLayers) = (null, []);
    }
}
