/*
 * Opens a shop that lists friends and reports the outcome through two events: a chosen profile, or
 * a cancellation. The constructor starts the load, and OnShopLoaded connects the buttons once the
 * shop and its frame exist. A click on a cell arrives over the EventBus instead of through the
 * shop, so the selector is bound to the bus from construction until Dispose. A choice does not
 * close the shop; the owner does that by disposing the selector.
 */
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Lets the player choose one of his friends. The owner of the selector must dispose it to close it.</summary>
public sealed class FriendAvatarSelector : IDisposable
{
    private readonly ShopLoaderWithContainingLayout shopLoader;

    /// <param name="includesSelf">Whether the player can also choose himself.</param>
    public FriendAvatarSelector(bool includesSelf = false)
    {
        shopLoader = new ShopLoaderWithContainingLayout(
            includesSelf ? "select_self_or_friend_for_role_shop_config" : "select_friend_for_role_shop_config",
            containingLayoutId: "63efbada-df0e-4a8d-ac3c-22cbb4482825",
            containerId: "098799d9-47ce-48d4-be63-5053640d799a",
            isGenderSpecific: false);
        shopLoader.OnLoaded += OnShopLoaded;
        EventBus.Instance.BindToEvent<FriendAvatarSelectorClickedEvent>(HandleItemRendererEvent);
    }

    public event Action<Profile>? OnAvatarSelected;

    public event Action? OnCancelled;

    /// <summary>
    /// Clears both events before it disposes the loader, so that a shop which closes as a result no
    /// longer reports a cancellation to the owner.
    /// </summary>
    public void Dispose()
    {
        (OnAvatarSelected, OnCancelled) = (null, null);
        shopLoader.Dispose();
        EventBus.Instance.UnbindFromEvent<FriendAvatarSelectorClickedEvent>(HandleItemRendererEvent);
    }

    private void OnShopLoaded()
    {
        var (shop, frame) = (shopLoader.ShopController!, shopLoader.ContainingLayout!);
        // Both buttons below only close the shop, so every way of closing it ends here and counts
        // as a cancellation while the owner is still subscribed.
        shop.Closed += _ => OnCancelled?.Invoke();
        frame.GetComponentByName<ButtonUI>("Overlay Button")!.Clicked += shop.Close;
        frame.GetComponentByName<ButtonUI>("Close selector")!.Clicked += shop.Close;
        shop.OnClick("find", () => FindFriends(shop));
        ShowWayToFriends(shop);
        // The account's standing can change while the shop is open, so the hint and the button are
        // worked out again on each event.
        shop.Listen<StandingEvent>(_ => ShowWayToFriends(shop));
    }

    /// <summary>Tells a player without friends where he finds some, or what he has to do before he may have any.</summary>
    private static void ShowWayToFriends(UILoadable shop)
    {
        var (isOpen, words) = (AccountGate.IsOpen(Wish.Friends), AccountGate.ButtonFor(Wish.Friends));
        shop.Part<TextUI>("hint").SetLocalizeKey(AccountGate.LineFor(Wish.Friends)?.Key ?? "VYX2_SELECTOR_NOBODY");
        var button = shop.Part<ButtonUI>("find");
        // The button is hidden only if the gate is closed and offers no words for a way out. With
        // an open gate and no words it is visible and shows VYX2_SELECTOR_FIND.
        button.Visible = isOpen || words is not null;
        button.SetLocalizeKey(words ?? "VYX2_SELECTOR_FIND");
    }

    private static void FindFriends(UILoadable shop)
    {
        if (!AccountGate.IsOpen(Wish.Friends))
        {
            // The shop stays open here, so the player can still choose after he has dealt with the
            // gate.
            AccountGate.TakeWayOut(Wish.Friends);
            return;
        }

        // Closing comes first, so the owner hears OnCancelled before the friends browser is asked
        // to open.
        shop.Close();
        EventBus.Instance.Publish(new FriendsBrowserOpenEvent(FriendsBrowserOpenEventPayload.Search));
    }

    private void HandleItemRendererEvent(FriendAvatarSelectorClickedEvent e) => OnAvatarSelected?.Invoke(e.ItemRenderer.Profile!);
}
