/*
 * Loads the animator controller that a style refers to and hands it to the animator when the load
 * completes. Setting a style leads to ApplyStyleData, which swaps the loader, and OnLoaded then
 * acts on the result, so the animator keeps its former controller in the meantime.
 */
using Engine.Animation;
using Zephra.Assets;

namespace Zephra.UI;

public sealed class AnimatorStyler : BaseStyler<AnimatorStyleData>
{
    /// <summary>
    /// Kept after the load completes, because its key tells which controller was requested last and
    /// Release still has to dispose it.
    /// </summary>
    private IAssetLoader<AnimatorController>? loader;

    /// <summary>The animator to style; by default the one on the same object.</summary>
    [Authored]
    private Animator? Animator { get; set; }

    protected override void ApplyStyleData(AnimatorStyleData data)
    {
        // A style with the same controller key returns here, so it does not start another load.
        if (data.AnimatorControllerReference is not { } reference || loader?.Key == reference.RuntimeKey)
            return;

        loader?.Dispose();
        loader = Managers.AssetManager.LoadAssetAsync<AnimatorController>(reference);
        loader.Completed += OnLoaded;
    }

    protected override void Release()
    {
        loader?.Dispose();
        base.Release();
    }

    /// <summary>If loading failed, the animator keeps its present controller.</summary>
    private void OnLoaded(IAssetLoader<AnimatorController> loaded)
    {
        if (loaded.Result is null)
            Report.Error($"{nameof(AnimatorStyler)}::{nameof(ApplyStyleData)} - Failed to load Animator: {loaded.Key}");
        else if ((Animator.OrNull() ?? SceneObject.Get<Animator>()) is { } animator)
            animator.Controller = loaded.Result;
    }
}
