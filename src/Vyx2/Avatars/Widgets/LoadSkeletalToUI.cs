/*
 * Starts loading a figure on construction and places an instance under the given parent when the
 * loader completes. OnLoaded passes the template to SetupSkeletalObject, which raises Done last,
 * or reports an error; then Done is not raised and SkeletalObject stays null. The owner must call
 * Dispose to destroy the figure and dispose of the loader.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Vyx2.Avatars;

/// <summary>Loads an animated figure into a screen, and draws it directly in front of its canvas.</summary>
public sealed class LoadSkeletalToUI : IDisposable
{
    private readonly Transform parent;
    private readonly IAssetLoader<SceneObject> assetLoader;
    private bool isDestroyed;

    public LoadSkeletalToUI(string assetKey, Transform parent)
    {
        this.parent = parent;
        assetLoader = Managers.AssetManager.LoadAssetAsync<SceneObject>(assetKey);
        assetLoader.Completed += OnLoaded;
    }

    public event Action? Done;

    public SceneObject? SkeletalObject { get; private set; }

    public async Task WaitToLoad() => await assetLoader;

    public void Dispose()
    {
        isDestroyed = true;
        SkeletalObject.OrNull()?.Destroy();
        assetLoader.Dispose();
    }

    private void OnLoaded(IAssetLoader<SceneObject> loader)
    {
        // If completion arrives after Dispose, a figure created now would be left with nothing to
        // destroy it.
        if (isDestroyed)
            return;

        if (loader.Result is { } template)
            SetupSkeletalObject(template);
        else
            Report.Error("A figure could not be loaded into a screen. " + loader.ErrorMessage);
    }

    private void SetupSkeletalObject(SceneObject template)
    {
        var figure = SkeletalObject = template.Instantiate(parent);
        figure.Name = template.Name;
        figure.Layer = LayerTable.UI;
        figure.Transform.LocalRotation = Quaternion.Identity;
        if (figure.GetInChildren<PaintedRenderer>(includeInactive: true) is { } renderer)
        {
            renderer.SceneObject.Layer = LayerTable.UI;
            // A canvas with order 5 gives 6; without a canvas the order is 1.
            renderer.SortingOrder = (figure.GetInParents<Canvas>(includeInactive: true)?.SortingOrder ?? 0) + 1;
        }

        Receivers.Tell(Done, receiver => receiver());
    }
}
