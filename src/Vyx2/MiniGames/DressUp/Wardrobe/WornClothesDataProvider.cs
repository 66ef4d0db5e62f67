using Vyx2.Avatars;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.MiniGames;

/// <summary>Provides clothes that do not come from a shop: those that a contestant wore when he joined, or those that the game offers.</summary>
public sealed class WornClothesDataProvider : BasePagingHandler<IReadOnlyList<object>>, IDataProvider
{
    private static readonly StaticState<Dictionary<ClothesCollectionType, IReadOnlyList<IVyxAvatarItemModel>>> Collections = new(() => []);
    private static readonly StaticState<Action<ClothesCollectionType>?> Watchers = new(() => null);

    private readonly DressUpGameProviderSettings settings;
    private IReadOnlyList<IVyxAvatarItemModel>? itemsFiltered;

    public WornClothesDataProvider(DressUpGameProviderSettings settings, ShopModel shopModel)
    {
        this.settings = settings;
        ForgetWhatChanges(new WeakReference<WornClothesDataProvider>(this));
    }

    public static event Action<ClothesCollectionType> CollectionChanged
    {
        add => Watchers.Value += value;
        remove => Watchers.Value -= value;
    }

    public int PageSize => 100;

    public static void SetCollection(IReadOnlyList<IVyxAvatarItemModel> collection, ClothesCollectionType type)
    {
        Collections.Value[type] = collection;
        Watchers.Value?.Invoke(type);
    }

    public Task<bool> HasData(CancellationToken ct) => Task.FromResult(itemsFiltered is not null || Filter() is { Count: > 0 });

    /// <summary>Returns all items as the only page.</summary>
    protected override Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct) =>
        Task.FromResult<IReadOnlyList<object>?>(page < 1 ? Filter() ?? [] : null);

    /// <summary>
    /// Clears the filtered items when the collection changes. The event refers to the provider only weakly, because nobody disposes a provider when
    /// its shop closes.
    /// </summary>
    private static void ForgetWhatChanges(WeakReference<WornClothesDataProvider> provider)
    {
        CollectionChanged += OnCollectionChanged;

        void OnCollectionChanged(ClothesCollectionType type)
        {
            if (!provider.TryGetTarget(out var living))
                CollectionChanged -= OnCollectionChanged;
            else if (type == living.settings.CollectionType)
                living.itemsFiltered = null;
        }
    }

    /// <summary>Filters the items by the tags. The result has the order of the tags and contains each item once.</summary>
    private IReadOnlyList<IVyxAvatarItemModel>? Filter()
    {
        if (Collections.Value.GetValueOrDefault(settings.CollectionType) is not { Count: > 0 } collection)
            return itemsFiltered;

        var found = (settings.TagIds ?? []).SelectMany(tag => collection.Where(item => item.TagIds.Contains(tag))).Distinct();
        return itemsFiltered = [.. settings.LimitAmount > 0 ? found.Take(settings.LimitAmount) : found];
    }
}
