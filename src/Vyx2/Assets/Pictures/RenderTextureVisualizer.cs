using Engine.Drawing;
using Zephra.Assets;

namespace Vyx2.Assets;

/// <summary>Draws one object with its own camera into a texture, which screens can show.</summary>
public class RenderTextureVisualizer : Component
{
    private IAssetLoader<SceneObject>? loader;
    private string? currentAssetKey;
    private string? currentAssetExtension;
    private TaskCompletionSource? loading;
    private RenderTexture? newTexture;
    private SceneObject? loadedContent;

    public Camera? RenderCamera { get; set; }

    /// <summary>The parent for the object. The object is put on this parent's layer, which the camera draws.</summary>
    public SceneObject? Root { get; set; }

    /// <summary>Whether each instance of the template gets a texture of its own.</summary>
    public bool CreateNewRenderTexture { get; set; }

    /// <summary>Side length of the square texture that is created for a camera without one.</summary>
    public int TextureSize { get; set; }

    /// <summary>Loads an object and shows it. Ends when it is shown, when it could not be loaded, or when another one is loaded instead.</summary>
    public Task LoadAsset(string assetKey) => Load(assetKey, null, () => Managers.AssetManager.LoadAssetAsync<SceneObject>(assetKey));

    /// <inheritdoc cref="LoadAsset"/>
    public Task LoadBlindAsset(string assetKey, string extension) =>
        Load(assetKey, extension, () => Managers.AssetManager.LoadAssetBlind<SceneObject>(assetKey, extension));

    public void SetContent(SceneObject content) => VisualizeContent(content);

    public void Unload()
    {
        Forget();
        Root.OrNull()?.Transform.DestroyChildren();
    }

    public void SetCameraSize(float size) => RenderCamera!.OrthographicSize = size;

    /// <summary>Draws the texture with another camera from now on.</summary>
    public void ReplaceCamera(Camera newCamera)
    {
        var oldCamera = RenderCamera!;
        (newCamera.Target, newCamera.Mask) = (oldCamera.Target, oldCamera.Mask);

        // The old camera may have been destroyed together with the object that was shown before.
        if (oldCamera.IsAlive())
            (oldCamera.Target, oldCamera.Enabled) = (null, false);
        RenderCamera = newCamera;
        newCamera.Enabled = true;
        newCamera.SceneObject.SetActive(true);
    }

    public RenderTexture? GetRenderTexture() => RenderCamera!.Target;

    public Transform GetRootTransform() => Root!.Transform;

    public SceneObject? GetLoadedContent() => loadedContent.OrNull();

    protected override void OnCreated()
    {
        RenderCamera ??= this.Get<Camera>();
        if (CreateNewRenderTexture && RenderCamera?.Target is { } shared)
            RenderCamera.Target = newTexture = new RenderTexture(shared.Width, shared.Height);
        else if (TextureSize > 0)
            RenderCamera!.Target = newTexture = new RenderTexture(TextureSize, TextureSize);
    }

    protected override void OnRemoved()
    {
        Unload();
        newTexture?.Destroy();
    }

    private Task Load(string key, string? extension, Func<IAssetLoader<SceneObject>> start)
    {
        if (key == currentAssetKey && extension == currentAssetExtension)
            return loading?.Task ?? Task.CompletedTask;

        Forget();
        (currentAssetKey, currentAssetExtension) = (key, extension);
        var ending = loading = new TaskCompletionSource();
        loader = start();
        loader.Completed += loaded => Show(loaded, ending);
        return ending.Task;
    }

    private void Show(IAssetLoader<SceneObject> loaded, TaskCompletionSource ending)
    {
        if (loading != ending)
            return;

        loading = null;
        if (loaded is { Status: AssetLoaderStatus.Succeeded, Result: { } template })
        {
            VisualizeContent(template.Instantiate());
        }
        else
        {
            Report.Error("[RenderTextureVisualizer] Failed to load texture: " + loaded.Key);
            Forget();
        }

        ending.SetResult();
    }

    /// <summary>Cancels a load and forgets its key, so that the same object can be loaded again. The object that is shown stays.</summary>
    private void Forget()
    {
        var (ending, old) = (loading, loader);
        loading = null;
        loader = null;
        currentAssetKey = null;
        currentAssetExtension = null;
        old?.Dispose();
        ending?.SetResult();
    }

    private void VisualizeContent(SceneObject content)
    {
        var root = Root!;
        root.Transform.DestroyChildren();
        content.Transform.SetParent(root.Transform, keepWorldPlacement: false);
        content.SetLayer(root.Layer, includeChildren: true);
        loadedContent = content;
    }
}
