namespace Vyx2.Social;

/// <summary>The steps in which a greeting is shown. It can start from the first three; the others are the step that is playing.</summary>
public enum EffectState
{
    StartFromFlyingEffect = 0,
    StartFromFullscreenEffect = 1,
    StartFromAvatarEffect = 2,
    PlayingFlyEffect = 3,
    PlayingFullscreenEffect = 4,
    PlayingAvatarEffect = 5,
}
