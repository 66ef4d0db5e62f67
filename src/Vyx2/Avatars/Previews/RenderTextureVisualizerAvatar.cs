/*
 * Hands loading and animation requests straight on to two components, which must both be assigned
 * before the first call; awaiting LoadAvatar gives the loader's own result.
 */
using Vyx2.Assets;

namespace Vyx2.Avatars;

/// <summary>Shows a player's avatar and lets it move.</summary>
public sealed class RenderTextureVisualizerAvatar : RenderTextureVisualizer
{
    public AvatarLoader? AvatarLoader { get; set; }

    public SkeletalAnimationController? AnimationController { get; set; }

    public Task<bool> LoadAvatar(string id, CancellationToken token) => AvatarLoader!.LoadModel(id, token);

    public void PlayAnimation(string animationName, bool loop) =>
        AnimationController!.Play(animationName, loop);
}
