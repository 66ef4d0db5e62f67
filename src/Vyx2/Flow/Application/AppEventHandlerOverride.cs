/*
 * Opens ForceUpdatePopupUI on the "Critical" layer when the app needs an update.
 */
using Vyx2.SignIn;
using Zephra.Flow;

namespace Vyx2.Flow;

public sealed class AppEventHandlerOverride : AppEventHandler
{
    protected override void HandleAppNeedsUpdate(AppEvent e) => Managers.UIManager.Open<ForceUpdatePopupUI>("Critical");
}
