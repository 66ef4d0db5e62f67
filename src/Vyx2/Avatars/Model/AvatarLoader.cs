using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>Loads a player's avatar and gives it to the components beside it.</summary>
public class AvatarLoader : Component
{
    /// <summary>False where the player has no avatar that could be loaded.</summary>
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
