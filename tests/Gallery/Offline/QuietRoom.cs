/*
 * Takes the music, AutomateUpdateContent and PetCampaignMannequin components off the template
 * itself, inactive children included, and only then instantiates it. The copy therefore never has
 * them, and the passed template stays changed.
 */
using Engine;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Gallery.Offline;

/// <summary>A room without its music and without what a backend decides.</summary>
internal static class QuietRoom
{
    public static SceneObject Show(SceneObject template)
    {
        template.Get<AmbientMusic>()?.DestroyNow();
        template.Get<DayNightAmbientMusicTransition>()?.DestroyNow();
        template.GetAllInChildren<AutomateUpdateContent>(includeInactive: true).ForEach(decoration => decoration.DestroyNow());
        template.GetAllInChildren<PetCampaignMannequin>(includeInactive: true).ForEach(stand => stand.DestroyNow());
        return template.Instantiate();
    }
}
