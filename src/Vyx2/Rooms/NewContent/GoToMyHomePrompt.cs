/*
 * Offers a visit in a popup: Show starts ShowPrompt without waiting for it, ShowPrompt loads the
 * owner's profile for his name, and accepting starts the visit.
 */
using Vyx2.Creations;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Asks the player whether he wants to visit somebody's home.</summary>
public static class GoToMyHomePrompt
{
    public static void Show(string profileId) => ShowPrompt(profileId, DataModels.Get<UserSession>().CancellationToken).Detach("A visit could not be offered");

    /// <summary>
    /// Without a profile there is no name for the question, so no popup opens. The session's token
    /// can cancel both the loading and the popup.
    /// </summary>
    private static async Task ShowPrompt(string profileId, CancellationToken token)
    {
        if (await Managers.ProfileManager.GetProfileFromCacheOrService(profileId, token) is not { } owner)
            return;

        await GenericPopupBuilder.Create()
            .WithBody("VYX2_HOMES_VISITHOME", [owner.Name])
            .WithAcceptButton("YES", _ => MyHomeLevelGatingController.ClickedMyHomeButton(profileId).Detach("A home could not be visited"))
            .WithDeclineButton("NO")
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, token);
    }
}
