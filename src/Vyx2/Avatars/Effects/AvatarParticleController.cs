/*
 * Listens to the skeletal animations on its own object from OnAwake until OnDestroyed. When an
 * event with the expected name arrives, its text selects a template, which is instantiated under
 * this object and given a ParticleTemplateDestroyer for its later removal. A text that matches no
 * template is reported as an error.
 */
using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Shows particles on an avatar when one of its animations requests them.</summary>
public sealed class AvatarParticleController : ZephraBehaviour
{
    private const string EventName = "AvatarParticle";

    private SkeletalAnimationController? animations;

    protected override void OnAwake()
    {
        animations = SceneObject.Get<SkeletalAnimationController>();
        animations?.OnAnimationEvent += OnAnimationEvent;
    }

    protected override void OnDestroyed() => animations?.OnAnimationEvent -= OnAnimationEvent;

    private void OnAnimationEvent(SkeletalAnimationController sender, SkeletonEvent reached)
    {
        if (reached.Name != EventName)
            return;

        if (App.Resources.Find<Template>(reached.Text) is { } template)
        {
            template.Instantiate(Transform).AddComponent<ParticleTemplateDestroyer>();
            return;
        }

        Report.Error("AvatarParticleController::Failed to play AvatarParticle", $"The template of '{reached.Text}' is missing");
    }
}
