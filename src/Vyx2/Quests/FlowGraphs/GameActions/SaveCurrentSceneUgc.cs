using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Creations;

namespace Vyx2.Quests;

/// <summary>
/// Saves the creation that the player is editing, before the flow takes him elsewhere. Items that he does not own are removed from it.
/// </summary>
public sealed class SaveCurrentSceneUgc : WaitingUnit
{
    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        if (DataModels.Get<SceneData>().LastViewer.OrNull() is not { } viewer || viewer is not (ArtBookViewer or DressingRoomLooksViewer))
            return Exit;

        if (string.IsNullOrEmpty(viewer.Id))
            (viewer.Privacy, viewer.Title) = (PrivacyStatusStrings.Private, Managers.LocalizationManager.Translate("VYX_RECOVERED_ARTBOOK"));
        await viewer.RemoveUnOwnedItems();
        if (viewer is DressingRoomLooksViewer looks)
            await Controllers.Get<AvatarSavingController>().SaveAvatarFromPreview(looks.GetAvatarPreview());
        await viewer.Save(CancellationToken.None);
        return Exit;
    }
}
