/*
 * Keeps the state of the colour picker and applies every choice to the layers at once. Show takes
 * in palettes and layers, ShowColorsList fills the swatches for one palette, and UpdateHighlight
 * matches the marked swatch to the selected layer. Picks, mixing, resets and restored colours all
 * pass through ResetColor, which changes the layer and announces the colours of all layers. The
 * editor works on trial: initialColor is noted when it opens, and CloseEditor puts it back unless
 * the mixed colour may stay. Whatever changes the selected layer, the palette or the thing must
 * leave the editor first.
 */
using Zephra.Avatars;
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>Changes the colours of a thing's layers. It offers palettes, and an editor for any colour, which only members may keep.</summary>
public sealed class ColorPickerViewModel : ViewModel
{
    private readonly IEventBus eventBus;
    private readonly IVIPGatingController gates;
    /// <summary>
    /// The last swatch picked for each layer, keyed by LayerPosition. The palette id is needed
    /// because an index means another colour in another palette.
    /// </summary>
    private readonly Dictionary<int, (string PaletteId, int Index)> selectedColorOnLayers = [];
    private ColorPalette[] colorPalettes = [];
    /// <summary>
    /// The layers whose Releasing event this model listens to; LeaveLayers needs them to
    /// unsubscribe.
    /// </summary>
    private ColorLayerModel[] colorLayers = [];
    /// <summary>
    /// Null when there are no layers or the chosen position is unknown; picking and mixing then
    /// have no effect.
    /// </summary>
    private ColorLayerRendererViewModel? selectedLayer;
    private string activeCategoryId = "";
    /// <summary>
    /// The selected layer's colour from before mixing, to which RestoreColor returns. It means
    /// something only while the editor is open or being closed.
    /// </summary>
    private Color initialColor;

    public ColorPickerViewModel(IEventBus eventBus, IVIPGatingController gates)
    {
        (this.eventBus, this.gates) = (eventBus, gates);
        LoadColorsCommand = new RelayCommand<string>(ShowColorsList);
        ItemColorSelectedCommand = new RelayCommand<string>(ItemColorSelected);
        ColorLayerSelectedCommand = new RelayCommand<string>(ColorLayerSelected);
        ResetColorLayersCommand = new RelayCommand(ResetColorLayers);
        ShowColorEditorCommand = new RelayCommand(ShowColorEditor);
        CloseButtonAction = Close;
        Listen<UpdateActiveColorPickerDataEvent>(eventBus, UpdatePalettesAndLayer);
        Listen<EditColorSelectionEvent>(eventBus, OnEditColorSelection);
        Listen<TakeMixedColorBackEvent>(eventBus, _ => TakeMixedColorBack());
    }

    public List<ColorPickerCategoryViewModel> CategoryViewModels { get; private set => SetField(ref field, value); } = [];

    public List<ColorPickerItemRendererViewModel> ColorItemRendererViewModels { get; private set => SetField(ref field, value); } = [];

    public List<ColorLayerRendererViewModel> ColorLayerRendererViewModels { get; private set => SetField(ref field, value); } = [];

    /// <summary>
    /// The index of the selected colour, or -1. Each assignment raises a change, because a click alters the grid's selection without
    /// telling this model.
    /// </summary>
    public int SelectedColorIndex { get; private set => SetField(ref field, value, forcePropertyChange: true); } = -1;

    /// <summary>
    /// With RowCount, read by the view in each late frame to size the swatches; it may turn them
    /// into fewer rows without changing these values.
    /// </summary>
    public int ColumnCount { get; private set => SetField(ref field, value); }

    public int RowCount { get; private set => SetField(ref field, value); }

    public bool HideCloseButton { get; private set => SetField(ref field, value); }

    public Action CloseButtonAction { get; private set => SetField(ref field, value); }

    public bool AllowCustomColor { get; private set => SetField(ref field, value); }

    /// <summary>Whether everybody may keep a mixed colour, not only members.</summary>
    public bool IgnoresVipColors { get; private set; }

    /// <summary>The colour of the selected layer.</summary>
    public Color CustomColor { get; private set => SetField(ref field, value); }

    public bool ColorEditorShown { get; private set => SetField(ref field, value); }

    public ICommand<string> LoadColorsCommand { get; }

    public ICommand<string> ItemColorSelectedCommand { get; }

    public ICommand<string> ColorLayerSelectedCommand { get; }

    public ICommand ResetColorLayersCommand { get; }

    public ICommand ShowColorEditorCommand { get; }

    /// <summary>
    /// Asked anew each time, so the answer can change while the editor is open.
    /// </summary>
    private bool MayKeepAnyColor => IgnoresVipColors || gates.ConditionsMet(VIPGatingEventType.OWN_COLORS);

    public ColorPickerViewModel WithContext(
        ColorPalette[] palettes, ColorLayerModel[] colorLayers, bool hideCloseButton, Action? closeButtonAction, bool allowCustomColor, bool ignoreVipColors)
    {
        HideCloseButton = hideCloseButton;
        CloseButtonAction = closeButtonAction ?? Close;
        AllowCustomColor = allowCustomColor;
        IgnoresVipColors = ignoreVipColors;
        // Comes last, because it builds the swatches, which copy AllowCustomColor and
        // IgnoresVipColors.
        Show(palettes, colorLayers);
        return this;
    }

    public void CustomColorChanged(Color color)
    {
        if (selectedLayer is not null)
            ResetColor(color, selectedLayer);
    }

    /// <summary>
    /// Closing without using the colour gives it up, even for a player who could keep it.
    /// </summary>
    public void ColorPickerClosed() => CloseEditor(keepsColor: false);

    /// <summary>
    /// A refusal leaves the editor open and the mixed colour on the layer, so the trial goes on
    /// until the editor is left or the colour taken back.
    /// </summary>
    public void ColorPickerUse()
    {
        if (MayKeepAnyColor)
            CloseEditor(keepsColor: true);
        else
            gates.NotifyConditionsNotMet(VIPGatingEventType.OWN_COLORS);
    }

    public override void Dispose()
    {
        // Precedes the closing event, so that a restored colour is announced while listeners still
        // count the picker as open.
        LeaveLayers();
        eventBus.Publish(new ColorPickerViewClosedEvent());
        base.Dispose();
    }

    private void UpdatePalettesAndLayer(UpdateActiveColorPickerDataEvent e) => Show(e.ColorPalette, e.ColorLayers);

    private void OnEditColorSelection(EditColorSelectionEvent e) => ShowColorEditor();

    /// <summary>
    /// Needs at least one palette, since the first is opened at once.
    /// </summary>
    private void Show(ColorPalette[] palettes, ColorLayerModel[] layers)
    {
        // Must run before the fields below are replaced: a colour to be restored goes through
        // selectedLayer, which still belongs to the old layers.
        LeaveLayers();
        colorLayers = layers;
        // A layer that raises Releasing closes the editor, so that a colour the player may not
        // keep is taken off it.
        foreach (var layer in layers)
            layer.Releasing += LeaveEditor;
        // The new layers can have the same positions as the old ones and would otherwise inherit
        // their highlights.
        selectedColorOnLayers.Clear();
        colorPalettes = palettes;
        CategoryViewModels = [.. palettes.Select(palette => new ColorPickerCategoryViewModel().WithContext(palette))];
        ColorLayerRendererViewModels = [.. layers.Select(layer => new ColorLayerRendererViewModel().WithContext(layer))];
        selectedLayer = ColorLayerRendererViewModels.FirstOrDefault();
        ShowColorsList(palettes[0].Id);
    }

    /// <summary>Closing the editor may restore a colour, which must still happen on these layers.</summary>
    private void LeaveLayers()
    {
        LeaveEditor();
        foreach (var layer in colorLayers)
            layer.Releasing -= LeaveEditor;
    }

    private void ShowColorsList(string? id)
    {
        LeaveEditor();
        // Throws if no palette has the id; the ids come from tabs built from this same array.
        var palette = colorPalettes.First(palette => palette.Id == id);
        activeCategoryId = palette.Id;
        ColumnCount = palette.ColumnCount;
        RowCount = palette.RowCount;
        // Assigned before UpdateHighlight, because the view clears the selection with each new
        // list and would lose an index set earlier.
        ColorItemRendererViewModels =
            [.. palette.GetColorObjectsArray().Select((color, index) => new ColorPickerItemRendererViewModel().WithContext(color, $"{index}", AllowCustomColor, IgnoresVipColors))];
        UpdateHighlight();
    }

    private void ColorLayerSelected(string? id)
    {
        // Comes before the change of layer, or the old layer's initial colour would be restored to
        // the new one.
        LeaveEditor();
        selectedLayer = ColorLayerRendererViewModels.Find(layer => $"{layer.LayerPosition}" == id);
        UpdateHighlight();
    }

    private void UpdateHighlight()
    {
        if (selectedLayer is null)
            return;

        CustomColor = selectedLayer.SelectedColor;
        // If a layer's pick was index 3 of palette A, opening palette B gives -1 and going back to
        // A gives 3 again.
        SelectedColorIndex = selectedColorOnLayers.TryGetValue(selectedLayer.LayerPosition, out var chosen) && chosen.PaletteId == activeCategoryId ? chosen.Index : -1;
    }

    private void ItemColorSelected(string? colorIndex)
    {
        // Ignores text that is no number and an index outside the current palette, negative ones
        // included.
        if (selectedLayer is null || !int.TryParse(colorIndex, out var index) || ColorItemRendererViewModels.ElementAtOrDefault(index) is not { } swatch)
            return;

        // Remembered for UpdateHighlight, which marks this swatch again when the player returns to
        // the layer and palette.
        selectedColorOnLayers[selectedLayer.LayerPosition] = (activeCategoryId, index);
        ResetColor(swatch.ItemColor, selectedLayer);
    }

    private void ResetColorLayers()
    {
        foreach (var layer in ColorLayerRendererViewModels)
            ResetColor(layer.DefaultColor, layer);
        // The loop leaves CustomColor at the last layer's default, so it is set back to the
        // selected layer's. initialColor follows, so that an editor still open restores the
        // default and not the colour from before the reset.
        if (selectedLayer is not null)
            initialColor = CustomColor = selectedLayer.SelectedColor;
    }

    private void ResetColor(Color newColor, ColorLayerRendererViewModel layer)
    {
        CustomColor = newColor;
        layer.SetColor(newColor);
        // Sent for each layer changed, with the colours of all: resetting three layers sends three
        // events, and only the last shows all three reset.
        eventBus.Publish(new ColorPickerColorsChangedEvent([.. ColorLayerRendererViewModels.Select(each => each.SelectedColor)]));
    }

    private void ShowColorEditor()
    {
        // Opening twice would overwrite initialColor with a colour that is already mixed.
        if (ColorEditorShown)
            return;

        initialColor = CustomColor;
        ColorEditorShown = true;
    }

    /// <summary>
    /// Used when something other than the editor's own buttons ends the mixing, such as another
    /// tab, layer or thing: the colour stays only if the player may keep it.
    /// </summary>
    private void LeaveEditor() => CloseEditor(keepsColor: MayKeepAnyColor);

    /// <summary>The editor stays open, so that the player can go on from his last colour.</summary>
    private void TakeMixedColorBack()
    {
        if (ColorEditorShown && !MayKeepAnyColor)
            RestoreColor();
    }

    private void CloseEditor(bool keepsColor)
    {
        if (!ColorEditorShown)
            return;

        // Cleared before the colour is restored, so that a call coming back through the published
        // event finds the editor closed and does not restore again.
        ColorEditorShown = false;
        if (!keepsColor)
            RestoreColor();
    }

    private void RestoreColor()
    {
        if (selectedLayer is not null)
            ResetColor(initialColor, selectedLayer);
    }
}
