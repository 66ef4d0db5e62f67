/*
 * Tells the player the level for his first home. The translated text must be a valid format
 * string, with {0} where the level belongs.
 */
using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Hud;

public static class MyHomeLevelRequirementInfoPopup
{
    public static void Show()
    {
        var text = string.Format(Managers.LocalizationManager.Translate("VYX2_MYHOME_GATINGPOPUP"), MyHomeLevelGatingController.FirstHomeLevel);
        GenericPopupHelper.ShowPopup("VYX2_EARNMOREFAME", text, "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
    }
}
