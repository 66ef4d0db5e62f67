/*
 * Opens ForceUpdatePopupUI on the "Critical" layer when the app needs an update.
 */
using Vyx2.Account;
using Zephra.Startup;

namespace Vyx2.Startup;

public sealed class AppEventHandlerOverride : AppEventHandler
{
    protected override void HandleAppNeedsUpdate(AppEvent e) => Managers.UIManager.Open<ForceUpdatePopupUI>("Critical");
}
