namespace Vyx2.Creations;

/// <summary>Creates scene objects for the elements of a document. The caller sets their parents and positions.</summary>
public sealed class UGCElementFactory : ConfigAsset
{
    /// <summary>The factories for the different types. If several support a type, the first one is used.</summary>
    public UGCElementFactoryType[] ElementFactories { get; set; } = [];

    public UGCElementFactoryType GetFactory(UGCElementType modelType) =>
        Array.Find(ElementFactories, factory => factory.SupportedTypes.Contains(modelType))
        ?? throw new ArgumentException($"Missing supporting factory for element with type: {modelType}");

    /// <summary>Creates an element; returns null if its object could not be created. If it fails, no object is left in the scene.</summary>
    public async Task<UGCElement?> Create(UGCElementModel model, CancellationToken token)
    {
        var factory = GetFactory(model.Type);
        var sceneObject = await factory.CreateSceneObject(model, token);
        if (!sceneObject.IsAlive())
            return null;

        try
        {
            return await Create(factory, model, sceneObject, token);
        }
        catch
        {
            sceneObject.OrNull()?.Destroy();
            throw;
        }
    }

    /// <summary>Creates an element on an existing object.</summary>
    public async Task<UGCElement> Create(UGCElementModel model, SceneObject sceneObject, CancellationToken token) =>
        await Create(GetFactory(model.Type), model, sceneObject, token);

    private static async Task<UGCElement> Create(UGCElementFactoryType factory, UGCElementModel model, SceneObject sceneObject, CancellationToken token)
    {
        var element = factory.GetComponent(model, sceneObject, token)
            ?? throw new InvalidOperationException($"{sceneObject.Name} carries no element for the type {model.Type}.");
        await element.SetModel(model);
        if (token.IsCancellationRequested)
        {
            sceneObject.OrNull()?.Destroy();
            token.ThrowIfCancellationRequested();
        }

        return element;
    }
}
