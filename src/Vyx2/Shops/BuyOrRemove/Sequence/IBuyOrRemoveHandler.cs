namespace Vyx2.Shops;

/// <summary>The screen's part in a <see cref="BuyOrRemoveSequence"/>. It is disposed when the sequence ends, also after an error.</summary>
public interface IBuyOrRemoveHandler : IDisposable
{
    /// <summary>Returns the container in which the list opens.</summary>
    RectTransform GetContainer();

    string GetHeaderLocalizationKey();

    string GetBodyLocalizationKey();

    /// <summary>Finds the items that the player uses but does not own.</summary>
    Task<IReadOnlyList<VYXItemRelation>> FindMissing(CancellationToken token);

    void OnPromptOpened();

    /// <summary>Both lists have the same order: the shop's item and the player's copy have the same index.</summary>
    void OnItemsBought(IReadOnlyList<VYXItemRelation> basketItemsBought, IReadOnlyList<VYXItemRelation> ownedItemModels);

    void OnItemRemoved(VYXItemRelation model);

    string GetQuillfenFeatureName();
}
