using System.Numerics;
using Vyx2.Account;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Shows an error on the loading screen if the player's own avatar cannot be loaded.</summary>
public sealed class ChatRoomAvatarSpawner : ZephraBehaviour
{
    public Vector3 SpawnAvatarAt { get; set; }

    public void RequestAvatarSpawn() => Check().Detach("The player's avatar could not be loaded");

    private static async Task Check()
    {
        if (await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, CancellationToken.None, completeInventoryData: true) is null)
            SplashScreenController.Instance.SetErrorText("Error loading avatar model");
    }
}
