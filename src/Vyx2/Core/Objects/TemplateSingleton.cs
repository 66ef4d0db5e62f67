namespace Vyx2.Core;

/// <summary>A setting that refers to a template and to the single object that is created from it.</summary>
public sealed class TemplateSingleton : ConfigAsset
{
    private SceneObject? instance;

    public SceneObject? Template { get; set; }

    /// <summary>The object. It is created when it is first needed, and again if it has been destroyed.</summary>
    public SceneObject Instance => instance.OrNull() ?? (instance =
        (Template ?? throw new InvalidOperationException($"{this} has no template.")).Instantiate());

    public void DestroyInstance()
    {
        instance?.Destroy();
        instance = null;
    }
}
