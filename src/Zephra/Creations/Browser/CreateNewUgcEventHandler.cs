/*
 * Hands the chosen type to UGCBrowserController, which looks up the editor registered for it.
 */
using Zephra.UI;

namespace Zephra.Creations;

public sealed class CreateNewUgcEventHandler(IViewManager viewManager) : OpenViewEventHandler<CreateNewUgcEvent>(viewManager)
{
    public override void Execute(CreateNewUgcEvent eventItem) => Controllers.Get<UGCBrowserController>().OpenUgcEditor(eventItem.SelectedCategory);
}
