namespace Vyx2.Creations;

/// <summary>Turns the elements of a document into objects of the scene. Whoever asks gives them their parent and their place.</summary>
public sealed class UGCElementFactory : ConfigAsset
{
    /// <summary>The first one that supports a type builds it.</summary>
    public UGCElementFactoryType[] ElementFactories { get; set; } = [];

    public UGCElementFactoryType GetFactory(UGCElementType modelType) =>
        Array.Find(ElementFactories, factory => factory.SupportedTypes.Contains(modelType))
        ?? throw new ArgumentException($"Missing supporting factory for element with type: {modelType}");

    /// <summary>Null where no object could be made. A creation that fails leaves nothing behind.</summary>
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

    /// <summary>Makes an element of an object that the caller has already.</summary>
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
