/*
 * Stands between a layer's button and its ColorLayerModel: WithContext copies the layer's colours
 * and position once, and SetColor writes a new colour both here, for the bound button, and to the
 * layer itself.
 */
using Zephra.Avatars;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>One layer of a thing: a part that has a colour of its own.</summary>
public sealed class ColorLayerRendererViewModel : ViewModel
{
    /// <summary>
    /// Null until WithContext has run, so SetColor must not be called before it.
    /// </summary>
    private ColorLayerModel colorLayer = null!;

    public Color DefaultColor { get; private set => SetField(ref field, value); }

    public int LayerPosition { get; private set => SetField(ref field, value); }

    public Color SelectedColor { get; private set => SetField(ref field, value); }

    public ColorLayerRendererViewModel WithContext(ColorLayerModel layer)
    {
        colorLayer = layer;
        DefaultColor = layer.DefaultColor;
        LayerPosition = layer.LayerPosition;
        SelectedColor = layer.SelectedColor;
        return this;
    }

    public void SetColor(Color color)
    {
        SelectedColor = color;
        colorLayer.SetColor(color);
    }
}
