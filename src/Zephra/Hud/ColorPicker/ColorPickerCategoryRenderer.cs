/*
 * Draws the tab of one palette and reports a click with that palette's id, by which the picker
 * finds the palette to show. Selecting it turns on a second image and enlarges the tab with a
 * tween; deselecting undoes both.
 */
using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>The tab that opens a palette.</summary>
public sealed class ColorPickerCategoryRenderer : ZephraItemRenderer<ColorPickerCategoryViewModel>, ISelectable
{
    private const float SelectedScale = 1.2f;

    /// <summary>
    /// Read at the moment of the click, because the handler is added once in OnCreated while
    /// SetModel can supply another model later.
    /// </summary>
    private string id = "";
    private Tween? tween;

    public Ease Ease { get; set; } = Ease.OutElastic;

    public float Duration { get; set; } = 0.3f;

    [Authored]
    private ZephraImage ColorImage { get; set; } = null!;

    [Authored]
    private ZephraImage SelectedImage { get; set; } = null!;

    [Authored]
    private Button Button { get; set; } = null!;

    public override void SetModel(ColorPickerCategoryViewModel model)
    {
        base.SetModel(model);
        id = model.Id;
        Bind(nameof(model.TabColor)).To(() => ColorImage.Color = model.TabColor);
    }

    public void Select() => Show(isSelected: true);

    public void Deselect() => Show(isSelected: false);

    protected override void OnCreated() => Button.Clicked.Add(() => OnClicked(new ItemRendererEventArgs(id, "")));

    private void Show(bool isSelected)
    {
        SelectedImage.SceneObject.SetActive(isSelected);
        // Completes a running tween first, so that two tweens never pull at the same scale.
        tween?.Kill(complete: true);
        tween = Transform.TweenScale(isSelected ? SelectedScale : 1f, Duration).SetEase(Ease);
    }
}
