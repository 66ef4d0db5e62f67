/*
 * Opens the UGC browser at the category and subcategory given on creation.
 */
using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Hud;

public sealed class OpenUGCBrowserCommand(string category, string subcategory) : Command
{
    public override void Execute() => UGCBrowserManager.Instance.OpenNormalUGCBrowser(category, subcategory);
}
