using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>Loads a player's avatar and passes it to all views on the same object.</summary>
public class AvatarLoader : Component
{
    /// <summary>Returns false if the player has no avatar, or if it could not be loaded.</summary>
    public virtual async Task<bool> LoadModel(string profileId, CancellationToken token)
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(token, Lifetime);
        var model = await AvatarModelHelper.LoadModelFromProfileId(profileId, wanted.Token, completeInventoryData: true);
        if (model is null)
            return false;

        foreach (var view in SceneObject.GetAll<IUgcModelView>())
            view.SetModel(model);
        return true;
    }
}
