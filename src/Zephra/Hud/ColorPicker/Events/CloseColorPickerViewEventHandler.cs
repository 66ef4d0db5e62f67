/*
 * Answers CloseColorPickerViewEvent by having the view manager close all ColorPickerViews, without
 * force.
 */
using Zephra.UI;

namespace Zephra.Hud;

public sealed class CloseColorPickerViewEventHandler(IViewManager viewManager) : IEventHandler<CloseColorPickerViewEvent>
{
    public void Execute(CloseColorPickerViewEvent e) => viewManager.CloseAll<ColorPickerView>(force: false);
}
