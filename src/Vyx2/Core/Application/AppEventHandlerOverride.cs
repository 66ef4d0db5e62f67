/*
 * Opens the forced update popup when the app needs an update.
 */
using Vyx2.Account;

namespace Vyx2.Core;

public sealed class AppEventHandlerOverride : AppEventHandler
{
    protected override void HandleAppNeedsUpdate(AppEvent e) => Managers.UIManager.Open<ForceUpdatePopupUI>("Critical");
}
