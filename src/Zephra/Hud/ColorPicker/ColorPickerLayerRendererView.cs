/*
 * Draws a layer's button, which follows the layer's SelectedColor through a binding, and reports a
 * click with the layer's position so that the picker can make that layer the selected one.
 */
using Engine.UI;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>The button of a layer, in the layer's colour.</summary>
public sealed class ColorPickerLayerRendererView : ZephraItemRenderer<ColorLayerRendererViewModel>, ISelectable
{
    private int layerPosition;

    [Authored]
    private ZephraImage SelectedImage { get; set; } = null!;

    [Authored]
    private ZephraImage ButtonImage { get; set; } = null!;

    [Authored]
    private Button Button { get; set; } = null!;

    public override void SetModel(ColorLayerRendererViewModel model)
    {
        base.SetModel(model);
        layerPosition = model.LayerPosition;
        Bind(nameof(model.SelectedColor)).To(() => ButtonImage.Color = model.SelectedColor);
    }

    public void Select() => SelectedImage.SceneObject.SetActive(true);

    public void Deselect() => SelectedImage.SceneObject.SetActive(false);

    /// <summary>
    /// Position 2 is sent as "2"; ColorLayerSelected formats each layer's position in the same way
    /// and compares the texts.
    /// </summary>
    protected override void OnCreated() => Button.Clicked.Add(() => OnClicked(new ItemRendererEventArgs($"{layerPosition}", "")));
}
