using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Hud;

public static class MyHomeLevelRequirementInfoPopup
{
    public static void Show() => GenericPopupHelper.ShowPopup(
        "VYX2_EARNMOREFAME", string.Format(Managers.LocalizationManager.Translate("VYX2_MYHOME_GATINGPOPUP"), MyHomeLevelGatingController.FirstHomeLevel),
        "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
}
