using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Hud;

public static class MyHomeLevelRequirementInfoPopup
{
    public static void Show()
    {
        // Whoever has reached the level waits for the builders only.
        var (header, body) = MyHomeLevelGatingController.HasReachedFirstHomeLevel() ? ("VYX2_WORLDMAP_HOME", "VYX2_MYHOME_SOON") : ("VYX2_EARNMOREFAME", "VYX2_MYHOME_GATINGPOPUP");
        var text = string.Format(Managers.LocalizationManager.Translate(body), MyHomeLevelGatingController.FirstHomeLevel);
        GenericPopupHelper.ShowPopup(header, text, "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
    }
}
