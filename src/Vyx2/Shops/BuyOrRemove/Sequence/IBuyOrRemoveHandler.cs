namespace Vyx2.Shops;

/// <summary>What a <see cref="BuyOrRemoveSequence"/> needs of its screen. It is disposed when the run has ended in any way.</summary>
public interface IBuyOrRemoveHandler : IDisposable
{
    /// <summary>Where the list opens.</summary>
    RectTransform GetContainer();

    string GetHeaderLocalizationKey();

    string GetBodyLocalizationKey();

    /// <summary>What the player would have to buy now.</summary>
    Task<IReadOnlyList<VYXItemRelation>> FindMissing(CancellationToken token);

    void OnPromptOpened();

    /// <summary>The two lists are of the same order.</summary>
    void OnItemsBought(IReadOnlyList<VYXItemRelation> basketItemsBought, IReadOnlyList<VYXItemRelation> ownedItemModels);

    void OnItemRemoved(VYXItemRelation model);

    string GetQuillfenFeatureName();
}
