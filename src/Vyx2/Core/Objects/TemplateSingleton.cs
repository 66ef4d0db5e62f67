namespace Vyx2.Core;

/// <summary>Settings that stand for the one object made from a template.</summary>
public sealed class TemplateSingleton : ConfigAsset
{
    private SceneObject? instance;

    public SceneObject? Template { get; set; }

    /// <summary>Made when it is first asked for, and again when it has been destroyed.</summary>
    public SceneObject Instance => instance.OrNull() ?? (instance =
        (Template ?? throw new InvalidOperationException($"{this} has no template.")).Instantiate());

    public void DestroyInstance()
    {
        instance?.Destroy();
        instance = null;
    }
}
