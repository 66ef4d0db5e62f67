using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The figure on a podium, and the sparkles with which it comes.</summary>
internal sealed class PodiumAvatar
{
    private readonly SceneObject avatar;
    private readonly SceneObject? appearEffect;

    /// <param name="place">Where it stands.</param>
    /// <param name="profileId">Whose it is. Who is blocked comes without sparkles.</param>
    /// <param name="model">Changes of it are seen at once.</param>
    /// <param name="isVip">Chooses the sparkles.</param>
    /// <param name="changes">Whether it changes its clothes here; one that does not is cheaper to draw.</param>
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
