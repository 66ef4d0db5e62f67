using Zephra.Avatars;

namespace Vyx2.Avatars;

/// <summary>Shows an avatar that is being dressed.</summary>
public abstract class AvatarPreview : Component
{
    public abstract VyxAvatarModel Model { get; }

    /// <summary>Takes the pictures of the avatar by which others know it.</summary>
    public abstract Task<LookDataModel> GenerateLookAsync();

    public abstract void SetActiveSkeletalAvatarModel(VyxAvatarModel model);
}
