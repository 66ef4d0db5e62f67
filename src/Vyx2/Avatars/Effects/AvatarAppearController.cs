/*
 * Handles the moment when an avatar has finished loading. OnAwake attaches a
 * LoopingParticlesController to the loading particles, and LoadingDone uses it to stop them, after
 * playing a sound if one is named. Blink then plays the final particles and fades a fill colour
 * over the avatar, with isBlinking set until the tween ends.
 */
using Engine.Particles;
using Engine.Tweens;
using Vyx2.Assets;

namespace Vyx2.Avatars;

/// <summary>Shows particles until an avatar has loaded, and lets the avatar flash once when it appears.</summary>
public sealed class AvatarAppearController : ZephraBehaviour
{
    private const string FillColor = "_FillColor";
    private const string FillPhase = "_FillPhase";

    private LoopingParticlesController? waiting;
    private bool isBlinking;

    [Authored]
    private SceneObject? LoadingParticles { get; set; }

    [Authored]
    private SceneObject? LoadingDoneParticles { get; set; }

    [Authored]
    private Color LoadingDoneTransitionFillColor { get; set; } = Color.White;

    /// <summary>How much the fill colour covers the avatar, as a curve over time in seconds.</summary>
    [Authored]
    private Curve LoadingDoneTransitionFillAmount { get; set; } = Curve.Linear(0f, 1f, 0.5f, 0f);

    [Authored]
    private string? LoadingDoneSoundMappingName { get; set; }

    public void LoadingDone(SkeletalAvatarRenderer renderer)
    {
        if (!string.IsNullOrEmpty(LoadingDoneSoundMappingName))
            AudioMappingController.Instance.PlaySound(LoadingDoneSoundMappingName);
        waiting.OrNull()?.Stop();
        // A call during a flash leaves the running tween and its material alone.
        if (!isBlinking)
            Blink(renderer);
    }

    protected override void OnAwake() => waiting = LoadingParticles?.AddComponent<LoopingParticlesController>();

    private void Blink(SkeletalAvatarRenderer renderer)
    {
        foreach (var particles in LoadingDoneParticles?.GetAllInChildren<ParticleSystem>() ?? [])
            particles.Play();
        // Without a fill material only the particles play, and isBlinking stays false.
        if (!renderer.TrySwitchToFillMaterial(out var material))
            return;

        isBlinking = true;
        material.SetColor(FillColor, LoadingDoneTransitionFillColor);
        material.SetFloat(FillPhase, LoadingDoneTransitionFillAmount.Evaluate(0f));
        // With the curve as its ease, the tween from 0 to 1 yields the curve's own values: by
        // default the phase falls from 1 to 0 in 0.5 seconds. Restoring the material in OnKill
        // also covers a tween that is cut short.
        App.Tweens.To(() => 0f, phase => material.SetFloat(FillPhase, phase), 1f, LoadingDoneTransitionFillAmount.Duration)
            .SetEase(LoadingDoneTransitionFillAmount)
            .SetTarget(renderer)
            .OnKill(() =>
            {
                renderer.OrNull()?.TrySwitchToNormalMaterial(out _);
                isBlinking = false;
            });
    }
}
