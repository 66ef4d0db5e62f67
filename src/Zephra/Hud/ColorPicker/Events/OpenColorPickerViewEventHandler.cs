/*
 * Opens the picker's view under the given parent, then fills a view model from the event and hands
 * it over. Execute returns without waiting for this.
 */
using Zephra.UI;

namespace Zephra.Hud;

public class OpenColorPickerViewEventHandler(IViewManager viewManager) : IEventHandler<OpenColorPickerViewEvent>
{
    private const string Address = "color_picker_prefab";

    public void Execute(OpenColorPickerViewEvent e) => Open(e).Detach("The colour picker did not open");

    private async Task Open(OpenColorPickerViewEvent e)
    {
        // Thrown inside the task, so it reaches Detach and not the caller of Execute.
        if (e.ColorPalettes.Length == 0 || e.ColorLayers.Length == 0)
            throw new ArgumentException("A colour picker needs a palette and a layer.");

        var view = await viewManager.OpenExclusiveTemplateAsync<ColorPickerView>(Address, e.Parent, CancellationToken.None);
        // The view can be destroyed while its opening is awaited.
        if (!view.IsAlive())
            return;

        view.ViewModel = ViewModelFactory.Create<ColorPickerViewModel>()
            .WithContext(e.ColorPalettes, e.ColorLayers, e.ShowCloseButton, e.CloseButtonAction, e.AllowCustomColor, e.IgnoreVipColors);
    }
}
