using Engine.Drawing;
using Vyx2.Avatars;

namespace Vyx2.Social;

/// <summary>Lets an avatar blink in a colour while an effect plays on it.</summary>
public sealed class AvatarBlinkEffect : ZephraBehaviour
{
    private SkeletalAvatarRenderer? avatar;
    private Material? fill;
    private float timeSpent;
    private int frames;

    [Authored]
    private float EffectDuration { get; set; }

    /// <summary>The number of frames after which the avatar changes between its normal look and the colour.</summary>
    [Authored]
    private int BlinkFrequency { get; set; } = 1;

    [Authored]
    private Color BlinkColorInEffect { get; set; } = Color.White;

    protected override void OnStart()
    {
        avatar = Transform.Parent?.SceneObject.GetInParents<SkeletalAvatarRenderer>();
        if (avatar?.TrySwitchToFillMaterial(out fill) == true)
            fill.SetColor("_FillColor", BlinkColorInEffect);
    }

    protected override void OnUpdate()
    {
        if (timeSpent >= EffectDuration)
            Stop();
        timeSpent += App.Clock.DeltaTime;
        fill?.SetFloat("_FillPhase", ++frames / Math.Max(1, BlinkFrequency) % 2 == 0 ? 1f : 0f);
    }

    protected override void OnDestroyed() => Stop();

    private void Stop()
    {
        if (fill is not null)
            avatar.OrNull()?.TrySwitchToNormalMaterial(out _);
        fill = null;
    }
}
