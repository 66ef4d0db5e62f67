/*
 * Opens a shop either in a container that the caller passes or in one found in a layout that it
 * opens first. Both constructors start the same load and do not wait for it; callers learn of its
 * end through OnLoaded. ShopController stays null until the container is known. Dispose cancels
 * the wait for the layout and closes the shop before the layout around it.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Quests;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Opens a shop in a container. When disposed, it closes everything that it has opened.</summary>
public sealed class ShopLoaderWithContainingLayout : IDisposable
{
    private readonly CancellationTokenSource work = new();
    private readonly string containingLayoutId = "187d0107-4f53-47a4-a38e-38edbc3c54e8";
    private readonly string containerId = "6ea5d05e-ed36-4d25-a793-b7042c4f2d8f";
    private Action? onLoaded;

    /// <summary>Also opens the layout that contains the container.</summary>
    public ShopLoaderWithContainingLayout(string shopConfigName, string containingLayoutId, string containerId, bool isGenderSpecific)
    {
        (this.containingLayoutId, this.containerId) = (containingLayoutId, containerId);
        // The ids must be assigned by now, because the load reads the layout's id before its first
        // await.
        BeginLoad(shopConfigName, container: null, isGenderSpecific, beginLoadImmediately: true, extraShopFilters: null);
    }

    public ShopLoaderWithContainingLayout(
        string shopConfigName, RectTransform? container, bool isGenderSpecific, bool beginLoadImmediately, IReadOnlyList<string>? extraShopFilters) =>
        BeginLoad(shopConfigName, container, isGenderSpecific, beginLoadImmediately, extraShopFilters);

    /// <summary>Raised when the shop has loaded. A handler that is added later is called at once.</summary>
    public event Action? OnLoaded
    {
        add
        {
            // A handler added after loading is called once and not stored, so it cannot miss the
            // event by subscribing late.
            if (HasLoaded)
                value?.Invoke();
            else
                onLoaded += value;
        }

        remove => onLoaded -= value;
    }

    public ShopController? ShopController { get; private set; }

    /// <summary>The layout that contains the container; null if the caller provided the container.</summary>
    public UILoadable? ContainingLayout { get; private set; }

    public bool HasLoaded { get; private set; }

    public void Reload() => ShopController?.LoadItemsForSelectedCategories().Detach("A shop did not load again");

    public void Dispose()
    {
        work.Cancel();
        ShopController.OrNull()?.Close();
        ContainingLayout.OrNull()?.Close();
        ShopController = null;
        ContainingLayout = null;
        // A load that ends after disposal finds no handlers to call.
        onLoaded = null;
    }

    private void BeginLoad(string shopConfigName, RectTransform? container, bool isGenderSpecific, bool beginLoadImmediately, IReadOnlyList<string>? extraShopFilters)
    {
        Load().Detach("A shop did not load");

        async Task Load()
        {
            // A container from the caller skips the only await, so ShopController is then set
            // before the constructor returns.
            container ??= await OpenContainingLayout();
            // The gender tags are added to the extra filters; for a shop that is not gender
            // specific they are an empty list.
            var gender = isGenderSpecific ? CurrentAvatarGenderTagId.GetGenderShopTag(MyProfile.Instance.Attributes?.Gender) : [];
            ShopController = ShopController.Open(ShopUtility.FindConfig(shopConfigName), container, [.. extraShopFilters ?? [], .. gender], beginLoadImmediately);
            ShopController.Loaded += _ =>
            {
                // Set before the handlers run, so that one added by another handler is called at
                // once.
                HasLoaded = true;
                onLoaded?.Invoke();
            };
        }
    }

    private async Task<RectTransform> OpenContainingLayout()
    {
        // Stored before the wait, so that Dispose can close a layout that is still loading.
        var layout = ContainingLayout = ShopUtility.OpenContainingLayout(containingLayoutId);
        await ShopUtility.UntilLoaded(layout, work.Token);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_myhome_7_SelectAFurniture);
        return layout.GetComponentById(containerId)?.RectTransform ?? ShopUtility.FindContainer(containerId);
    }
}
