using Engine.Drawing;
using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>Loads avatars, saves the player's own and remembers those that were loaded.</summary>
public interface IAvatarModelHelper
{
    /// <summary>Null where the avatar could not be loaded.</summary>
    Task<VyxAvatarModel?> LoadModelFromAvatarId(string avatarId, CancellationToken token);

    /// <param name="profileId">The player.</param>
    /// <param name="token">Ends the load.</param>
    /// <param name="completeInventoryData">Whether the items have to know their colours and where they are sold.</param>
    Task<VyxAvatarModel?> LoadModelFromProfileId(string profileId, CancellationToken token, bool completeInventoryData);

    /// <summary>Saves the player's avatar with its pictures; null where that failed.</summary>
    Task<UgcItem?> SaveLookData(VyxAvatarModel model, Texture? face, Texture? fullBody);

    void SetCache(string profileId, VyxAvatarModel model);

    void ClearCache();
}
