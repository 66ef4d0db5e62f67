using Vyx2.Creations;
using Zephra.Avatars;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Opens the colour picker for one item, and applies each chosen colour to that item.</summary>
public sealed class ColorPickerController
{
    private ColorLayerModel[] colorLayers = [];
    private ColorableUGCElement? element;
    private IContentWithColors content = null!;

    public event Action<IReadOnlyList<Color>>? OnColorsChanged;

    /// <summary>Opens the colour picker. An element of a creation provides the first colours, and receives the new ones too.</summary>
    public void Show(UGCElement? ugcElement, IContentWithColors content, ColorPalette[] colorPalettes, Transform? parent, bool hideCloseButton, bool allowCustomColor)
    {
        Forget();
        (this.content, element) = (content, ugcElement as ColorableUGCElement);
        colorLayers = element is null ? content.ToColorLayers() : ColorLayerExtensions.ToColorLayers(element.GetColors() ?? [], element.DefaultColors);
        foreach (var layer in colorLayers)
            layer.OnModelUpdated += UpdateColors;
        Managers.GlobalValuesManager.Set<TargetJokerPanelColorLayers>(colorLayers);
        EventBus.Instance.Publish(new OpenColorPickerViewEvent(colorPalettes, colorLayers, parent, hideCloseButton, allowCustomColor: allowCustomColor));
    }

    public void Close() => EventBus.Instance.Publish(new CloseColorPickerViewEvent());

    /// <summary>Disconnects the item from the colour picker. It loses a colour that was only tried out, and no choice changes it from now on.</summary>
    public void Forget()
    {
        foreach (var layer in colorLayers)
            layer.Release(UpdateColors);
        (colorLayers, element) = ([], null);
    }

    private void UpdateColors()
    {
        Color[] colors = [.. colorLayers.Select(layer => layer.SelectedColor)];
        TargetColors.Value = colors;
        if (element.IsAlive())
        {
            element.UpdateColors(colors);
            if (content is ZephraItemRelation item)
                item.OwnColors = element.DefaultColors;
        }

        content.Colors = colors;
        OnColorsChanged?.Invoke(colors);
    }
}
