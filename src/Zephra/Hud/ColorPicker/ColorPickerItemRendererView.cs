/*
 * Draws one swatch and reports its index when it is clicked or, in a fixed grid, when a held
 * pointer enters it. Both ways go through Pick, which reads the model that SetModel stored and
 * Reset clears. A selected swatch can also show an edit button, whose event makes
 * ColorPickerViewModel open the editor.
 */
using Engine.UI;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>One colour to pick. In a grid that cannot scroll, dragging picks every colour that the pointer passes.</summary>
public sealed class ColorPickerItemRendererView : ZephraItemRenderer<ColorPickerItemRendererViewModel>, ISelectable, IHoverHandler
{
    /// <summary>
    /// Null before SetModel and after Reset; Pick then does nothing and Select leaves the edit
    /// button hidden.
    /// </summary>
    private ColorPickerItemRendererViewModel? swatch;

    [Authored]
    private ZephraImage ImageColor { get; set; } = null!;

    [Authored]
    private ZephraImage SelectedGraphic { get; set; } = null!;

    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private Button EditButton { get; set; } = null!;

    /// <summary>Holds the mark that says that only members can keep a mixed colour.</summary>
    [Authored]
    private SceneObject ForVips { get; set; } = null!;

    public override void SetModel(ColorPickerItemRendererViewModel model)
    {
        base.SetModel(model);
        swatch = model;
        ForVips.SetActive(!model.IgnoresVipColors);
        Bind(nameof(model.ItemColor)).To(() => ImageColor.Color = model.ItemColor);
    }

    public override void Reset()
    {
        base.Reset();
        swatch = null;
        // A pooled renderer may be shown again for another colour, so the marks of the old
        // selection must go.
        Deselect();
    }

    public void Select()
    {
        SelectedGraphic.SceneObject.SetActive(true);
        // A null swatch fails this pattern as well, so the button appears only for a model that
        // allows mixing.
        EditButton.SceneObject.SetActive(swatch is { AllowCustomColor: true });
    }

    public void Deselect()
    {
        SelectedGraphic.SceneObject.SetActive(false);
        EditButton.SceneObject.SetActive(false);
    }

    public void OnPointerEnter(PointerEvent e)
    {
        // Button 0 or any touch counts as held; merely hovering picks nothing.
        var isHeld = App.Input.IsButtonDown(0) || App.Input.Touches.Count > 0;
        // In a view that scrolls either way a drag is meant for scrolling, so it must not pick.
        // Without a ScrollView among the parents the pattern fails too.
        if (isHeld && this.GetInParents<ScrollView>() is { Horizontal: false, Vertical: false })
            Pick();
    }

    public void OnPointerExit(PointerEvent e)
    {
    }

    protected override void OnCreated()
    {
        Button.Clicked.Add(Pick);
        EditButton.Clicked.Add(() => EventBus.Instance.Publish(new EditColorSelectionEvent()));
    }

    private void Pick()
    {
        if (swatch is not null)
            OnClicked(new ItemRendererEventArgs(swatch.ColorIndex, ""));
    }
}
