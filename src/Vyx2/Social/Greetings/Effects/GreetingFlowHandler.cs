/*
 * Drives a greeting as a small state machine: PlayNextStep looks at the current state and starts
 * the step that follows, which stores itself as the new state. A step calls PlayNextStep again
 * when it ends, either at once or through the Finished event of the flight or of the particle
 * effect. After the last step, Finish tells the owner and disposes of the handler. RemoveAvatar
 * can set either avatar to null on the way, and the later steps then go on with the one that is
 * left.
 */
using System.Numerics;
using Vyx2.Rooms;
using Zephra.Assets;

namespace Vyx2.Social;

/// <summary>Shows a greeting: it flies to the receiver, fills both players' screens, and ends with an effect above their heads.</summary>
public sealed class GreetingFlowHandler(RoomAvatar? sender, RoomAvatar? receiver, GreetingEffectDefinition definition, EffectState state, bool isTarget) : IDisposable
{
    /// <summary>Cancels the flight.</summary>
    private readonly CancellationTokenSource cts = new();
    private IAssetLoader<SceneObject>? assetLoader;
    /// <summary>
    /// Set by Dispose, so that a flight or effect that ends later cannot start another step.
    /// </summary>
    private bool isOver;

    public event Action? Finished;

    public void PlayNextStep()
    {
        if (isOver)
            return;

        switch (state)
        {
            case EffectState.StartFromFlyingEffect:
                PlayFlyingEffect().Detach("A greeting did not fly");
                break;
            // A start state shares its case with the step that would come before it:
            // PlayingFlyEffect leads to the full-screen effect, just as StartFromFullscreenEffect
            // does.
            case EffectState.StartFromFullscreenEffect or EffectState.PlayingFlyEffect:
                PlayFullscreenEffect();
                break;
            case EffectState.StartFromAvatarEffect or EffectState.PlayingFullscreenEffect:
                PlayAvatarEffects();
                break;
            default:
                Finish();
                break;
        }
    }

    public void RemoveAvatar(int avatarRoomId)
    {
        if (sender?.Id == avatarRoomId)
            sender = null;
        if (receiver?.Id == avatarRoomId)
        {
            receiver = null;
            // The flight has lost its target. Its Finished event still comes after the
            // cancellation and moves the flow on for a sender who is still here.
            cts.Cancel();
        }

        if (sender is null && receiver is null)
            Finish();
    }

    public void Dispose()
    {
        isOver = true;
        cts.Cancel();
        assetLoader?.Dispose();
    }

    private async Task PlayFlyingEffect()
    {
        // Stored before the first await, so that a flight that has to be skipped leads on to the
        // full-screen effect instead of being tried again.
        state = EffectState.PlayingFlyEffect;
        assetLoader = Managers.AssetManager.LoadAssetAsync<SceneObject>(definition.FlyingEffectBase);
        var template = await assetLoader;
        if (template is null && !isOver)
            Report.Error($"The flying greeting {definition.FlyingEffectBase} did not load");
        // Checked after the await, because either avatar may have left while the template was
        // loading.
        if (isOver || template?.Get<FlyingGreeting>() is null || sender is null || receiver is null)
        {
            PlayNextStep();
            return;
        }

        var flying = template.Instantiate().Get<FlyingGreeting>()!;
        flying.Transform.Position = sender.HeadPosition;
        flying.Transform.Euler = new Vector3(RoomConfig.Instance.XAxisRotation, -RoomConfig.Instance.YAxisRotation, 0f);
        flying.Finished += PlayNextStep;
        flying.SetData(sender.HeadPosition, receiver.Transform, receiver.HeadPosition, definition.FlyingEffectTrail, isTarget, cts.Token);
    }

    private void PlayFullscreenEffect()
    {
        state = EffectState.PlayingFullscreenEffect;
        if (isTarget)
            Managers.ParticlesManager.PlayParticleEffectOnUi(definition.FullscreenEffect, nameof(UIConfig.FixedLayers.Back));
        PlayNextStep();
    }

    private void PlayAvatarEffects()
    {
        state = EffectState.PlayingAvatarEffect;
        var onReceiver = PlayOn(receiver);
        var onSender = definition.AvatarEffectOnlyOnReceiver ? null : PlayOn(sender);
        // Only one effect carries the flow on, the receiver's if there is one; listening to both
        // would call PlayNextStep twice.
        if ((onReceiver ?? onSender) is { } effect)
            effect.Finished += PlayNextStep;
        else
            Finish();

        ParticleInstance? PlayOn(RoomAvatar? avatar) => Managers.ParticlesManager.PlayParticleEffectOnAvatarHead(avatar, definition.AvatarEffect);
    }

    private void Finish()
    {
        Finished?.Invoke();
        // Emptied so that a second call of Finish does not reach the owner again.
        Finished = null;
        Dispose();
    }
}
