namespace Vyx2.Creations;

/// <summary>One way of building elements, and the types that it is used for.</summary>
public abstract class UGCElementFactoryType : ConfigAsset
{
    public UGCElementType[] SupportedTypes { get; set; } = [];

    /// <summary>Null where the object cannot be made.</summary>
    public abstract Task<SceneObject?> CreateSceneObject(UGCElementModel model, CancellationToken token);

    /// <summary>Adds the element to the object, or finds the one that it carries.</summary>
    public abstract UGCElement? GetComponent(UGCElementModel model, SceneObject sceneObject, CancellationToken token);
}
