/*
 * Checks how the colour picker remembers swatches and takes back a mixed colour that the player
 * may not keep. The constructor opens one view model on two palettes and two layers, with gates
 * that refuse everything. Tests act through its commands, its editor methods and the event bus,
 * and read the outcome from the layers, which the picker changes directly. The palettes, layers
 * and gates are created in field initialisers because the picker needs them when it is built.
 */
using Zephra.Avatars;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Tests;

/// <summary>The player is no member here.</summary>
public sealed class ColorPickerTests : IDisposable
{
    /// <summary>
    /// Differs from the colours the layers start with, so its coming and going can be seen.
    /// </summary>
    private static readonly Color Mixed = new(0.1f, 0.2f, 0.3f);

    private readonly Runtime runtime = new();
    private readonly EventBus bus = new();
    /// <summary>
    /// Two by two gives four swatches, with indexes 0 to 3.
    /// </summary>
    private readonly ColorPalette[] palettes = [new() { Id = "a", ColumnCount = 2, RowCount = 2 }, new() { Id = "b", ColumnCount = 2, RowCount = 2 }];
    /// <summary>
    /// The second argument is the colour selected at the start and the third the default that a
    /// reset brings back.
    /// </summary>
    private readonly ColorLayerModel[] layers = [new(0, Color.Red, Color.White), new(1, Color.Green, Color.Blue)];
    private readonly ClosedGates gates = new();
    private readonly ColorPickerViewModel picker;

    public ColorPickerTests() =>
        picker = new ColorPickerViewModel(bus, gates).WithContext(palettes, layers, hideCloseButton: false, null, allowCustomColor: true, ignoreVipColors: false);

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_swatch_is_remembered_for_its_layer_and_its_palette()
    {
        picker.ItemColorSelectedCommand.Execute("3");
        Assert.Equal(palettes[0].GetColorsReadonly()[3], layers[0].SelectedColor);

        picker.LoadColorsCommand.Execute("b");
        // No swatch was chosen in palette b, which reads as -1. The 3 comes back with palette a,
        // and goes again on layer 1, where nothing was chosen.
        Assert.Equal(-1, picker.SelectedColorIndex);
        picker.LoadColorsCommand.Execute("a");
        Assert.Equal(3, picker.SelectedColorIndex);
        picker.ColorLayerSelectedCommand.Execute("1");
        Assert.Equal(-1, picker.SelectedColorIndex);
    }

    /// <summary>
    /// Each row is a different way to leave the mixed colour behind, and the colours must come out
    /// the same in all of them.
    /// </summary>
    [Theory]
    [InlineData("palette")]
    [InlineData("layer")]
    [InlineData("other item")]
    [InlineData("let go")]
    [InlineData("go on")]
    [InlineData("close")]
    public void A_mixed_colour_is_only_lent(string way)
    {
        var other = new ColorLayerModel(0, Color.Black, Color.Black);
        picker.ShowColorEditorCommand.Execute();
        picker.CustomColorChanged(Mixed);
        bus.Publish(new EditColorSelectionEvent());
        picker.ColorPickerUse();
        // The layer shows the mixed colour although the gate is closed, and the offer is made
        // once.
        Assert.Equal(Mixed, layers[0].SelectedColor);
        Assert.Equal([VIPGatingEventType.OWN_COLORS], gates.Offered);

        // Builds the action without running it, so that the checks above see the state before
        // leaving. The last arm serves the close row.
        Action leave = way switch
        {
            "palette" => () => picker.LoadColorsCommand.Execute("b"),
            "layer" => () => picker.ColorLayerSelectedCommand.Execute("1"),
            "other item" => () => bus.Publish(new UpdateActiveColorPickerDataEvent(palettes, [other])),
            "let go" => () => layers[0].Release(static () => { }),
            "go on" => () => bus.Publish(new TakeMixedColorBackEvent()),
            _ => picker.Dispose,
        };
        leave();

        // Layer 0 is red again, layer 1 was not touched, and the other item's layer has not picked
        // up the mixed colour.
        Assert.Equal([Color.Red, Color.Green, Color.Black], layers.Append(other).Select(layer => layer.SelectedColor));
        // After go on the editor stays open and itself shows red; in the other rows the right-hand
        // tuple demands that it is closed.
        Assert.Equal((Color.Red, true), way == "go on" ? (picker.CustomColor, picker.ColorEditorShown) : (Color.Red, !picker.ColorEditorShown));
    }

    [Fact]
    public void After_a_reset_the_editor_gives_each_layer_its_own_default_back()
    {
        picker.ResetColorLayersCommand.Execute();
        picker.ShowColorEditorCommand.Execute();
        picker.ColorPickerClosed();

        // Closing the editor must restore what the layers had after the reset, not the red and
        // green from before it.
        Assert.Equal([Color.White, Color.Blue], layers.Select(layer => layer.SelectedColor));
    }

    private sealed class ClosedGates : IVIPGatingController
    {
        public List<VIPGatingEventType> Offered { get; } = [];

        public bool ConditionsMet(VIPGatingEventType feature) => false;

        public void NotifyConditionsNotMet(VIPGatingEventType feature) => Offered.Add(feature);

        /// <summary>
        /// Wraps a button's action so that it only notes the offer; the action itself is never run.
        /// </summary>
        public Action Guard(Transform button, VIPGatingEventType feature, Action action) => () => NotifyConditionsNotMet(feature);
    }
}
