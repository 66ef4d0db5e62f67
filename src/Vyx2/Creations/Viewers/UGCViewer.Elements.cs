using System.Numerics;

namespace Vyx2.Creations;

public partial class UGCViewer
{
    public const int MaxPropLoadingTries = 10;

    // More elements than any editor allows. A stranger's document could list any number.
    private const int MostElements = 2_500;
    private const int MostAvatars = 20;

    /// <summary>All elements, in the order in which they finished loading.</summary>
    protected readonly List<UGCElement> elements = [];

    /// <summary>How many effects a document may have, and how many songs. An editor replaces the former one.</summary>
    protected virtual int MostEffects => 1;

    public IEnumerator<UGCElement> GetElementEnumerator() => elements.GetEnumerator();

    public IEnumerable<UGCElement> AllElements() => elements.Where(element => element.IsAlive());

    /// <summary>Adds an element to the document and shows it. Returns null if it cannot be created.</summary>
    public Task<UGCElement?> CreateElement(UGCElementModel elementModel, CancellationToken token)
    {
        AddToModel(elementModel);
        return CreateElementWithoutAddingToModel(elementModel, token);
    }

    /// <summary>Creates an element and adds it to the document. If that fails or is cancelled, it is removed from the document again.</summary>
    public async Task<UGCElement?> CreateWholeElement(UGCElementModel elementModel, CancellationToken token)
    {
        UGCElement? element = null;
        try
        {
            element = await CreateElement(elementModel, token);
            token.ThrowIfCancellationRequested();
            return element;
        }
        finally
        {
            if (element is null)
                model?.Elements?.Remove(elementModel);
            else if (token.IsCancellationRequested && element.IsAlive())
                RemoveElement(element);
        }
    }

    /// <summary>Adds an existing object as an element. It stays where it is.</summary>
    public async Task<UGCElement> CreateElement(UGCElementModel elementModel, SceneObject sceneObject, CancellationToken token)
    {
        AddToModel(elementModel);
        var element = await ElementFactory.Create(elementModel, sceneObject, token);
        AddElement(element);
        return element;
    }

    public void RemoveElement(UGCElement element)
    {
        elements.Remove(element);
        if (element.GetModel() is { } elementModel)
            model?.Elements?.Remove(elementModel);
        element.Destroy();
    }

    /// <summary>Removes all elements whose items the player has only tried on and not bought.</summary>
    public virtual Task RemoveUnOwnedItems()
    {
        for (var i = elements.Count - 1; i >= 0; i--)
        {
            if (elements[i].GetModel()?.ItemRelation?.IsPurchasable(false) == true)
                Discard(elements[i]);
        }

        return Task.CompletedTask;
    }

    protected virtual void Discard(UGCElement element) => RemoveElement(element);

    protected virtual async Task PopulateFromModel(CancellationToken token)
    {
        if (!ShowGifted)
            await GiftedItemsInUGCsUtility.RemoveItemsThatHaveBeenGiftedAway(model!, GetOwnerId(), token);

        var failures = await Task.WhenAll(ShownOf(model!.Elements ?? []).Select(elementModel => TryLoadElement(elementModel, token)));
        token.ThrowIfCancellationRequested();
        if (failures.OfType<Exception>().FirstOrDefault() is { } first)
            Log.Warning($"A creation is shown without what could not be made of it: {first.Message}");
        OnAllElementsLoaded();
    }

    protected async Task<UGCElement?> CreateElementWithoutAddingToModel(UGCElementModel elementModel, CancellationToken token)
    {
        var element = await ElementFactory.Create(elementModel, token);
        if (!this.IsAlive())
        {
            element.OrNull()?.Destroy();
            throw new OperationCanceledException();
        }

        if (!element.IsAlive())
            return null;

        element.Transform.SetParent(Transform, keepWorldPlacement: false);
        PlaceAsStored(element, elementModel);
        AddElement(element);
        return element;
    }

    protected static void PlaceAsStored(UGCElement element, UGCElementModel elementModel)
    {
        element.Transform.LocalPosition = Finite(elementModel.Position);
        element.Transform.LocalRotation = elementModel.GetOrientation();
        element.SetScale(Finite(elementModel.Scale));
    }

    protected void AddElement(UGCElement element)
    {
        elements.Add(element);
        OnElementLoaded(element);
    }

    protected virtual void OnElementLoaded(UGCElement element)
    {
    }

    protected virtual void OnAllElementsLoaded()
    {
    }

    /// <summary>Called when an element could not be created after several attempts. It stays in the document.</summary>
    protected virtual void OnElementCreationError(UGCElementModel elementModel)
    {
    }

    private static Vector3 Finite(Vector3 v) => new(StoredValue.Finite(v.X), StoredValue.Finite(v.Y), StoredValue.Finite(v.Z));

    private UGCElementModel[] ShownOf(List<UGCElementModel> all)
    {
        var (avatars, effects, songs) = (MostAvatars, MostEffects, MostEffects);
        return [.. all.Take(MostElements).Where(element => element switch
        {
            AvatarElementModel => avatars-- > 0,
            EffectElementModel => effects-- > 0,
            MusicElementModel => songs-- > 0,
            _ => true,
        })];
    }

    /// <summary>Loads an element. If its type is unknown or its file is missing, only this element is left out; the error is returned.</summary>
    private async Task<Exception?> TryLoadElement(UGCElementModel elementModel, CancellationToken token)
    {
        try
        {
            await LoadElement(elementModel, token);
            return null;
        }
        catch (Exception e) when (e is ArgumentException or InvalidCastException or InvalidDataException)
        {
            OnElementCreationError(elementModel);
            return e;
        }
    }

    private async Task LoadElement(UGCElementModel elementModel, CancellationToken token)
    {
        for (var attempt = 0; attempt < MaxPropLoadingTries; attempt++)
        {
            if (await CreateElementWithoutAddingToModel(elementModel, token) is not null || token.IsCancellationRequested)
                return;
        }

        OnElementCreationError(elementModel);
    }

    private void AddToModel(UGCElementModel elementModel)
    {
        if (model is not null)
            (model.Elements ??= []).Add(elementModel);
    }

    private void RemoveAllElements()
    {
        for (var i = elements.Count - 1; i >= 0; i--)
            elements[i].OrNull()?.Destroy();
        elements.Clear();
    }

    private void UpdateElementModels()
    {
        foreach (var element in elements)
            element.OrNull()?.UpdateModelTransform();
    }

    private bool HasElement(UGCElementType type) => elements.Exists(element => element.GetModel()?.Type == type);
}
