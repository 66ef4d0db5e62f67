namespace Vyx2.Social;

/// <summary>The step that a greeting's show starts from, or is playing.</summary>
public enum EffectState
{
    StartFromFlyingEffect = 0,
    StartFromFullscreenEffect = 1,
    StartFromAvatarEffect = 2,
    PlayingFlyEffect = 3,
    PlayingFullscreenEffect = 4,
    PlayingAvatarEffect = 5,
}
