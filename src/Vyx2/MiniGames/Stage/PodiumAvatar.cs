using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The avatar on a podium, with the particles that are shown when it appears.</summary>
internal sealed class PodiumAvatar
{
    private readonly SceneObject avatar;
    private readonly SceneObject? appearEffect;

    /// <param name="place">The object on which the avatar stands.</param>
    /// <param name="profileId">The id of the player's profile. If the user has blocked him, no particles are shown.</param>
    /// <param name="model">The avatar's model. Changes of the model are visible at once.</param>
    /// <param name="isVip">Whether to show the particles for VIPs.</param>
    /// <param name="changes">Whether the avatar changes its clothes on the podium. If not, it can be drawn faster.</param>
    public PodiumAvatar(SceneObject place, string? profileId, VyxAvatarModel model, bool isVip, bool changes)
    {
        avatar = App.Resources.Load<SceneObject>("templates/SkeletalAvatar").Instantiate(place.Transform);
        avatar.Name = "MiniGameAvatar";
        (Renderer, Controller) = (avatar.Get<SkeletalAvatarRenderer>()!, avatar.Get<AvatarController>()!);
        Renderer.BakeSkin = !changes;
        if (!Managers.RelationshipManager.IsBlockedBySelf(profileId))
        {
            var effect = App.Resources.Load<ChatRoomConfig>("config/ChatRoomConfig").AppearEffect(isVip, wasAlreadyInRoom: false);
            appearEffect = App.Resources.Load<SceneObject>(effect).Instantiate(avatar.Transform);
        }

        Renderer.SkinReady += OnSkinReady;
        Renderer.SetModel(model);
    }

    public SkeletalAvatarRenderer Renderer { get; }

    public AvatarController Controller { get; }

    public void Destroy()
    {
        if (Renderer.IsAlive())
            Renderer.SkinReady -= OnSkinReady;
        avatar.OrNull()?.Destroy();
    }

    private void OnSkinReady(SkeletalAvatarRenderer renderer) => appearEffect.OrNull()?.Get<AvatarAppearController>()?.LoadingDone(renderer);
}
