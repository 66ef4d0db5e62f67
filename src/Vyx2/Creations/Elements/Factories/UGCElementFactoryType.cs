namespace Vyx2.Creations;

/// <summary>Creates elements of certain types.</summary>
public abstract class UGCElementFactoryType : ConfigAsset
{
    public UGCElementType[] SupportedTypes { get; set; } = [];

    /// <summary>Returns null if the object cannot be created.</summary>
    public abstract Task<SceneObject?> CreateSceneObject(UGCElementModel model, CancellationToken token);

    /// <summary>Adds the element to the object, or returns the one that the object already has.</summary>
    public abstract UGCElement? GetComponent(UGCElementModel model, SceneObject sceneObject, CancellationToken token);
}
