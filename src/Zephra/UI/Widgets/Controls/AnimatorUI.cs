/*
 * Loads the animator controller that a style refers to and hands it to the Animator component.
 * SetStyleProperties starts the load and OnAssetLoaded finishes it later. The loader field holds
 * the one load that counts; CleanStyle, Release and a newly applied controller reference drop it
 * through ReleaseLoader.
 */
using Engine.Animation;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Animates the elements below it with the animator controller of its style.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class AnimatorUI : UIBaseStyleable<AnimatorStyle>
{
    public const string TypeName = "animator";

    private IAssetLoader<AnimatorController>? loader;

    public Animator AnimatorComponent { get; private set; } = null!;

    public override string GetTypeName() => TypeName;

    public override void Generate() => AnimatorComponent = this.GetOrAdd<Animator>();

    /// <summary>
    /// No loader counts as loaded, because null differs from false; only an unfinished load gives
    /// false.
    /// </summary>
    public override bool IsFullyLoaded() => loader?.IsDone != false;

    public override void WaitForFullyLoaded()
    {
        if (loader is not null)
            loader.Completed += _ => RaiseIfFullyLoaded();
    }

    public override void CleanStyle()
    {
        AnimatorComponent.Controller = null;
        ReleaseLoader();
    }

    public override void SetStyleProperties(Style? style)
    {
        if (style is AnimatorStyle animatorStyle)
            SetStyleProperties(animatorStyle.Data);
    }

    public void SetStyleProperties(AnimatorStyleData? data)
    {
        // Data without a reference leaves the current controller and load as they are.
        if (data?.AnimatorControllerReference is not { } reference)
            return;

        ReleaseLoader();
        loader = Managers.AssetManager.LoadAssetAsync<AnimatorController>(reference);
        loader.Completed += OnAssetLoaded;
    }

    protected override void Release()
    {
        ReleaseLoader();
        base.Release();
    }

    private void ReleaseLoader()
    {
        // The field is cleared before Dispose, so OnAssetLoaded would ignore a completion raised
        // while disposing.
        var released = loader;
        loader = null;
        released?.Dispose();
    }

    private void OnAssetLoaded(IAssetLoader<AnimatorController> loaded)
    {
        // A style set during the load has replaced the loader; without this check, the older
        // result could overwrite the newer one.
        if (loaded != loader)
            return;

        if (loaded.Status == AssetLoaderStatus.Failed)
            Report.Error($"Failed to load Animator: {loaded.Key}");
        else
            AnimatorComponent.Controller = loaded.Result;
    }
}
