/*
 * Passes its view manager to OpenColorPickerViewEventHandler and adds no behaviour of its own.
 */
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Hud;

public sealed class OpenColorPickerViewEventHandlerOverride(IViewManager viewManager) : OpenColorPickerViewEventHandler(viewManager);
