using Zephra.Creations;

namespace Vyx2.Quests;

/// <summary>Closes all browsers for players' creations.</summary>
public sealed class CloseUGCBrowser : ActionUnit
{
    protected override void Run() => Managers.ViewManager.CloseAll<UgcBrowserView>(force: false);
}
