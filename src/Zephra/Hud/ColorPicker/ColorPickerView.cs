/*
 * Lays out the colour picker: tabs for palettes, a grid of swatches, buttons for layers, and an
 * editor that takes the grid's place. OnCreated connects the three lists to their templates and
 * the buttons to the view model, and OnViewModelSet binds lists, selections and visibility to it.
 * Clicks go to the view model's commands, and its property changes come back through the bindings.
 * OnLateFrame then fits swatches and layers to the space they have.
 */
using System.Collections;
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Hud;

public sealed class ColorPickerView : ViewModelView<ColorPickerViewModel>
{
    /// <summary>The greatest width of a swatch, in heights.</summary>
    private const float FlattestSwatch = 4f;

    /// <summary>
    /// Owned by this view: made in OnCreated and disposed in Release. Only swatches are pooled,
    /// since they are replaced with every change of palette.
    /// </summary>
    private ItemRendererPool? swatchPool;

    [Authored]
    private ItemRendererView Categories { get; set; } = null!;

    [Authored]
    private ItemRendererGridView Swatches { get; set; } = null!;

    [Authored]
    private ItemRendererView Layers { get; set; } = null!;

    [Authored]
    private SceneObject CategoryTemplate { get; set; } = null!;

    [Authored]
    private SceneObject SwatchTemplate { get; set; } = null!;

    [Authored]
    private SceneObject LayerTemplate { get; set; } = null!;

    [Authored]
    private ZephraGridLayout SwatchLayout { get; set; } = null!;

    [Authored]
    private Button ResetButton { get; set; } = null!;

    [Authored]
    private Button DoneButton { get; set; } = null!;

    [Authored]
    private Button ColorEditButton { get; set; } = null!;

    /// <summary>Holds the mark that says that only members can keep a mixed colour.</summary>
    [Authored]
    private SceneObject ForVips { get; set; } = null!;

    [Authored]
    private ColorEditor Editor { get; set; } = null!;

    protected override void OnCreated()
    {
        swatchPool = new ItemRendererPool(new TemplateRendererFactory(SwatchTemplate, Swatches.Container), Swatches.Container);
        // Must belong to the same pool as GetInstance below, so that swatches given up by the grid
        // are used again.
        Swatches.UnmakeRenderer = swatchPool.ReturnInstance;
        Connect<ColorPickerItemRendererViewModel>(Swatches, swatchPool.GetInstance);
        Connect<ColorPickerCategoryViewModel>(Categories, new TemplateRendererFactory(CategoryTemplate, Categories.Container).CreateInstance);
        Connect<ColorLayerRendererViewModel>(Layers, new TemplateRendererFactory(LayerTemplate, Layers.Container).CreateInstance);
        // The handlers here look up ViewModel when they fire, because none is set yet when the
        // view is created.
        DoneButton.Clicked.Add(() => ViewModel?.CloseButtonAction());
        Editor.ColorChanged += color => ViewModel?.CustomColorChanged(color);
        Editor.CloseClicked += () => ViewModel?.ColorPickerClosed();
        Editor.UseClicked += () => ViewModel?.ColorPickerUse();
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // Index 0 agrees with the view model, which itself begins with the first palette and the
        // first layer.
        Bind(nameof(model.CategoryViewModels)).To(() => Show(Categories, model.CategoryViewModels, selected: 0));
        // New swatches start with none selected. The view model assigns SelectedColorIndex after
        // the new list, and that binding then marks the right one.
        Bind(nameof(model.ColorItemRendererViewModels)).To(() => Show(Swatches, model.ColorItemRendererViewModels, selected: -1));
        Bind(nameof(model.ColorLayerRendererViewModels)).To(() => Show(Layers, model.ColorLayerRendererViewModels, selected: 0));
        Bind(nameof(model.HideCloseButton)).To(ShowParts);
        Bind(nameof(model.SelectedColorIndex)).To(() => Swatches.SelectedIndex = model.SelectedColorIndex);
        Bind(nameof(model.ColorEditorShown)).To(ShowParts);
        Bind(nameof(model.CustomColor)).To(() => Editor.Color = model.CustomColor);
        // Set once, as IgnoresVipColors raises no change. WithContext must therefore have run
        // before the view receives its model.
        ForVips.SetActive(!model.IgnoresVipColors);
        Bind(nameof(model.AllowCustomColor)).To(ShowParts);
        Bind(Categories).To(model.LoadColorsCommand);
        Bind(Layers).To(model.ColorLayerSelectedCommand);
        Bind(Swatches).To(model.ItemColorSelectedCommand);
        Bind(ResetButton).To(model.ResetColorLayersCommand);
        Bind(ColorEditButton).To(model.ShowColorEditorCommand);

        // Works out all four parts from the current state, so it does not matter which of the
        // three bound properties changed.
        void ShowParts()
        {
            // A change may still arrive when the view or its editor has been destroyed, and their
            // scene objects must not be touched then.
            if (!this.IsAlive() || !Editor.IsAlive())
                return;

            DoneButton.SceneObject.SetActive(!model.HideCloseButton && !model.ColorEditorShown);
            Swatches.SceneObject.SetActive(!model.ColorEditorShown);
            Editor.SceneObject.SetActive(model.ColorEditorShown);
            ColorEditButton.SceneObject.SetActive(model.AllowCustomColor && !model.ColorEditorShown);
        }
    }

    /// <summary>Sizes the swatches so that they fill their area with any palette and in any window, and the layers so that all are in reach.</summary>
    protected override void OnLateFrame()
    {
        // Shrinks the row of layers evenly when it wants more width than it has: 400 wanted in 300
        // gives a scale of 0.75. The limit of 1 keeps a short row from being enlarged.
        if (LayoutSizes.Preferred(Layers.RectTransform, 0) is > 0f and var wanted)
            Layers.Transform.LocalScale = new Vector3(Math.Min(Layers.RectTransform.Width / wanted, 1f));
        if (ViewModel is not { ColumnCount: > 0 and var columns, RowCount: > 0 and var rows })
            return;

        // Flat strips are hard to hit, so a low area has fewer rows with more colours in each.
        while (rows % 2 == 0 && Swatches.RectTransform.Width / columns > FlattestSwatch * Swatches.RectTransform.Height / rows)
            (columns, rows) = (columns * 2, rows / 2);
        // The loop keeps the number of cells and stops at an odd row count. With 4 columns and 4
        // rows in 800 by 100, a swatch is 200 wide, more than 4 times 25, so it becomes 8 by 2;
        // then 100 is less than 4 times 50.
        Swatches.ConstraintCount = columns;
        // Gaps lie only between cells, one fewer than there are columns or rows. For 8 by 2 cells
        // in 800 by 100 with a spacing of 10, 730 by 90 is left.
        var free = Swatches.RectTransform.Size - SwatchLayout.Spacing * new Vector2(columns - 1, rows - 1);
        // The width of a cell divided by its height, here 91.25 / 45, or about 2. Skipped when the
        // gaps use up the area, which would give a useless or infinite ratio.
        if (free is { X: > 0f, Y: > 0f })
            SwatchLayout.OverrideAspectRatio = free.X / columns / (free.Y / rows);
    }

    protected override void Release()
    {
        base.Release();
        swatchPool?.Dispose();
    }

    /// <summary>
    /// The template behind make must carry a renderer for TModel, and the list's models must be of
    /// that type; otherwise the casts throw when an item is bound.
    /// </summary>
    private static void Connect<TModel>(ItemRendererView list, Func<IItemRenderer> make)
    {
        list.MakeRenderer = make;
        list.BindRenderer = (renderer, index) => ((IItemRenderer<TModel>)renderer).SetModel((TModel)list.ModelsSource[index]!);
    }

    /// <summary>
    /// The tuple assigns from left to right, so the list has its new models before an index among
    /// them is selected.
    /// </summary>
    private static void Show(ItemRendererView list, IList models, int selected) => (list.ModelsSource, list.SelectedIndex) = (models, selected);
}
