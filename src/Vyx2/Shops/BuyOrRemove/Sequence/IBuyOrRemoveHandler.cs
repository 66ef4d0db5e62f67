namespace Vyx2.Shops;

/// <summary>What a <see cref="BuyOrRemoveSequence"/> needs of its screen. It is disposed when the run has ended in any way.</summary>
public interface IBuyOrRemoveHandler : IDisposable
{
    /// <summary>Where the list opens.</summary>
    RectTransform GetContainer();

    string GetHeaderLocalizationKey();

    string GetBodyLocalizationKey();

    bool IsUsingUnownedItems();

    void OnPromptOpened();

    /// <summary>An <see cref="ItemSelectorModel"/> for each thing to buy or remove.</summary>
    IReadOnlyList<object> CreateModelsForSelector();

    /// <summary>The two lists are of the same order.</summary>
    void OnItemsBought(IReadOnlyList<VYXItemRelation> basketItemsBought, IReadOnlyList<VYXItemRelation> ownedItemModels);

    void OnItemRemoved(VYXItemRelation model);

    string GetQuillfenFeatureName();
}
