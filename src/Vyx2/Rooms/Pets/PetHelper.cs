/*
 * Counts the strokes and warps that PetAI reports and starts effects at fixed counts: 30, 40 and
 * 50 strokes, or 20 warps. The two series exclude each other: once one has started an effect, the
 * next event of the other clears its counter and calls Reset. Running effects use the token of the
 * current source in effects, so one cancellation ends them together. Reset restores the look from
 * defaultColor and fullScale, which must therefore hold the normal values.
 */
using System.Numerics;
using Vyx2.Avatars;
using Vyx2.Core;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Hidden effects that appear if a pet is stroked or teleported very often. The remote configuration switches them on.</summary>
public sealed class PetHelper : IDisposable
{
    private const string PetParticleEffectKey = "greeting_avatar_effect_flower";
    private const int MaxWarpingCount = 20;
    private const int FirstPettingStepCount = 30;
    private const int SecondPettingStepCount = 40;
    private const int ThirdPettingStepCount = 50;

    /// <summary>
    /// Kept per pet and not static, because CycleColors overwrites the entries while it blends.
    /// </summary>
    private readonly Color[] randomColors =
    [
        new(1f, 0.68f, 0.68f), new(1f, 0.84f, 0.65f), new(0.99f, 1f, 0.71f), new(0.79f, 1f, 0.75f),
        new(0.61f, 0.96f, 1f), new(0.63f, 0.77f, 1f), new(0.74f, 0.7f, 1f), new(1f, 0.78f, 1f),
    ];

    private readonly PetAI pet;
    private readonly SkeletalPetRenderer? petRenderer;

    /// <summary>The pet's normal scale. It is not the same on all axes, because pets are stretched to look right from the camera's angle.</summary>
    private readonly Vector3 fullScale;

    private CancellationTokenSource effects = new();
    private IReadOnlyList<Color> defaultColor = [];
    private ParticleInstance? particle;
    private int pettingCounter;
    private int warpingCounter;

    public PetHelper(PetAI pet)
    {
        this.pet = pet;
        petRenderer = pet.Get<SkeletalPetRenderer>();
        fullScale = pet.Transform.LocalScale;
        // Without the switch no handler is attached and both counters stay at 0. Dispose may still
        // remove the handlers, since removing an absent one does nothing.
        if (!RemoteConfigData.GetBoolValue(RemoteConfigData.EasterEggsName))
            return;

        pet.PettingCompleted += OnPettingCompleted;
        pet.OnWarped += OnWarpCompleted;
    }

    public void SetDefaultColor(IReadOnlyList<Color> colors) => defaultColor = colors;

    public void Dispose()
    {
        pet.PettingCompleted -= OnPettingCompleted;
        pet.OnWarped -= OnWarpCompleted;
        effects.Cancel();
    }

    /// <summary>Calls a function in each frame with the fraction of the time that has passed.</summary>
    private static async Task Over(float seconds, Action<float> show, CancellationToken token)
    {
        // With 1 second and frames of 0.4 seconds, show receives 0.4, 0.8 and 1. The cap makes the
        // last value exactly 1, so an effect reaches its end state.
        for (var time = 0f; time < seconds;)
        {
            time += App.Clock.DeltaTime;
            show(MathF.Min(time / seconds, 1f));
            await App.Loop.NextFrame(token);
        }
    }

    private void OnWarpCompleted()
    {
        // A warp after 35 strokes ends the stroking effects; after 12 strokes none has begun, so
        // the count is kept.
        if (pettingCounter >= FirstPettingStepCount)
        {
            pettingCounter = 0;
            Reset();
        }

        // Testing for equality starts the pulse once; the 21st warp does not start another.
        if (++warpingCounter == MaxWarpingCount)
            Run("Warping effect is running", Pulse(effects.Token));
    }

    private void OnPettingCompleted(PetAI petted)
    {
        if (warpingCounter >= MaxWarpingCount)
        {
            warpingCounter = 0;
            Reset();
        }

        switch (++pettingCounter)
        {
            case FirstPettingStepCount:
                Run("Petting effect 1 is running", ScalePet(0.5f, effects.Token));
                break;
            case SecondPettingStepCount:
                Run("Petting effect 2 is running", CycleColors(effects.Token));
                break;
            case ThirdPettingStepCount:
                particle = Managers.ParticlesManager.PlayParticleEffectOnObject(pet.Transform, PetParticleEffectKey);
                particle?.Transform.LocalScale = new Vector3(0.5f);
                Run("Petting effect 3 is running", Task.WhenAll(CycleColors(effects.Token), ScalePet(1f, effects.Token)));
                break;
        }
    }

    private void Run(string message, Task effect)
    {
        // An effect has already run up to its first wait when it arrives here. The report below
        // announces its start, not a failure.
        effect.Detach("A pet's surprise has failed");
        Report.Error((pet.IsMyPet ? "My Pet - " : "Others Pet - ") + message);
    }

    private void Reset()
    {
        // Cancelling comes first, so that no running effect overwrites the look restored below. A
        // cancelled source cannot be used again, hence the new one.
        effects.Cancel();
        effects = new CancellationTokenSource();
        petRenderer?.SetColors(defaultColor);
        petRenderer?.ChangePetNonColorsWith(Color.White);
        pet.Transform.LocalScale = fullScale;
        particle.OrNull()?.SceneObject.Destroy();
        particle = null;
    }

    private async Task Pulse(CancellationToken token)
    {
        while (petRenderer is not null)
        {
            // Each round draws its own length from 1 to 5 seconds, used for both fades.
            var seconds = 1f + 4f * Random.Shared.NextSingle();
            await Over(seconds, share => SetAlpha(1f - 0.8f * share), token);
            await Over(seconds, SetAlpha, token);
        }
    }

    private void SetAlpha(float alpha)
    {
        // Starts from defaultColor each time, so changes of earlier frames do not add up.
        petRenderer!.SetColors([.. defaultColor.Select(color => color.WithAlpha(alpha))]);
        petRenderer.ChangePetNonColorsWith(Color.White.WithAlpha(alpha));
    }

    private async Task CycleColors(CancellationToken token)
    {
        for (var i = 0; petRenderer is not null; i = (i + 1) % randomColors.Length)
        {
            // Both colours are copied before blending, because Blend writes into the slot that the
            // first one comes from.
            var (from, to) = (randomColors[i], randomColors[(i + 1) % randomColors.Length]);
            await Over(1f, Blend, token);

            void Blend(float share)
            {
                randomColors[i] = Color.Lerp(from, to, share);
                petRenderer.SetColors(randomColors);
            }
        }
    }

    /// <summary>Scales the pet to the target size. At the end it springs part of the way back.</summary>
    private Task ScalePet(float target, CancellationToken token)
    {
        // Starts from the present share of the full size. From 1 to a target of 0.5, the pet
        // reaches 0.5 after two thirds of a second and ends near 0.65; a later call with target 1
        // starts there and ends near 0.9.
        var start = pet.Transform.LocalScale.X / fullScale.X;
        return Over(1f, time => pet.Transform.LocalScale = fullScale * Maths.Lerp(start, target, MathF.Sin(0.75f * MathF.PI * time)), token);
    }
}
