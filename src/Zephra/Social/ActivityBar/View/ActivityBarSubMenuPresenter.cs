using Engine.Drawing;
using Engine.UI;
using Zephra.Rooms;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The menu for a player on the bar, with the card of his latest activity below it. Only one menu is open at a time.</summary>
public sealed class ActivityBarSubMenuPresenter : BasePresenter
{
    private const string SUB_MENU_ID = "009f1c51-ee7b-4919-8cd9-6ece09fcd800";
    private const string ANCHOR_ID = "0a1538b7-9973-4d8a-a96b-21adcd49ccec";
    private const string MESSENGER_BUTTON_ID = "fe146977-029f-430c-a3b5-0f3b2bd2faf6";
    private const string PROFILE_BUTTON_ID = "94c2480b-9e03-4021-869e-54624d000535";
    private const string INVITE_FRIEND_BUTTON_ID = "3e49e639-2bce-421c-8028-4b4d4c9009c2";
    private const float ReasonSeconds = 3f;
    private const string Layer = nameof(UIConfig.FixedLayers.ActivityBar);

    private static readonly StaticState<ActivityBarSubMenuPresenter?> Current = new(() => null);

    private readonly ActivityBarItemRenderer renderer;
    private readonly ActivityBarItemModel item;
    private IActivityPayload? shownActivity;
    private UILoadable? shownCard;

    private WayOut? wayOut;

    private ActivityBarSubMenuPresenter(ActivityBarItemRenderer renderer)
    {
        (this.renderer, item) = (renderer, renderer.Item!);
        View = Managers.UIManager.OpenById(SUB_MENU_ID, Layer, dontDestroy: true, new() { [UILoadable.OptionalParameterPositionKey] = renderer.GetSubMenuPosition() });
        View.Loaded += OnLoaded;
    }

    public static bool IsOpen => Current.Value is not null;

    private bool IsUpToDate => item.Payload is null || item.Payload == shownActivity;

    /// <summary>Opens the player's menu. If it is open already, it is opened again only if it does not show his latest activity.</summary>
    public static void OpenView(ActivityBarItemRenderer renderer)
    {
        if (Current.Value is { } open && open.item == renderer.Item && open.IsUpToDate)
            return;

        Current.Value?.View?.Close();
        Current.Value = new ActivityBarSubMenuPresenter(renderer);
    }

    /// <summary>Closes the open menu because something else takes its place. What the player has not answered stays on the bar for later.</summary>
    public static void PutAside()
    {
        if (Current.Value is not { } open)
            return;

        // A card that is closing has been answered.
        if (open.shownCard is ActivityUIBase card && card.IsLoaded())
            card.StayOnTheBar();
        open.View?.Close();
    }

    protected override void Clean(UILoadable source)
    {
        wayOut?.Dispose();
        if (Current.Value == this)
            Current.Value = null;
        Controllers.Get<ActivityBarController>().LetStrangerGo(item.Profile.Id!);
    }

    private void OnLoaded(UILoadable menu)
    {
        if (!renderer.IsAlive() || renderer.Item != item)
        {
            menu.Close();
            return;
        }

        wayOut = App.Events.AddWayOut(menu.Close);
        var friend = item.Profile;
        Wire(menu, PROFILE_BUTTON_ID, () => new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, friend));
        Wire(menu, MESSENGER_BUTTON_ID, () => new MessengerEvent(MessengerEventType.OPEN_MESSENGER_WITH_PROFILE, friend));
        OfferInvitation(menu);
        var closer = menu.SceneObject.AddComponent<ClickOutsideViewCloserLoadable>();
        closer.Opener = renderer.RectTransform;
        menu.SceneObject.AddComponent<CloseLoadableOnDisabled>();

        // The menu moves with its player, but must stay above everything that a game shows on top of the bar.
        var order = menu.GetCanvas()!.SortingOrder;
        menu.Transform.SetParent(renderer.GetBubbleContainer().Transform);
        var canvas = menu.SceneObject.AddComponent<Canvas>();
        (canvas.OverridesSorting, canvas.SortingOrder) = (true, order + 1);
        var place = menu.SceneObject.AddComponent<ActivityMenuPlace>();
        place.Player = renderer.RectTransform;

        if (item.Payload is not { } activity || ActivityCardFactory.Instance.Create(menu.Part(ANCHOR_ID).SceneObject, item) is not { } card)
            return;

        (shownActivity, shownCard) = (activity, card);
        card.Closed += _ => menu.Close();
        card.Loaded += _ =>
        {
            item.ClearActivity(activity);
            closer.ExtraRect = place.Card = card.RectTransform;
        };
    }

    private static void Wire(UILoadable menu, string buttonId, Func<EventBase> request) => menu.OnClick(buttonId, () =>
    {
        EventBus.Instance.Publish(request());
        menu.Close();
    });

    /// <summary>If he cannot be invited, the button is grey and says why.</summary>
    private void OfferInvitation(UILoadable menu)
    {
        var friend = item.Profile;
        if (item.WhyNotInvited is not { } reason)
        {
            Wire(menu, INVITE_FRIEND_BUTTON_ID, () => new RoomEvent(RoomEventType.INVITE_FRIEND_TO_ROOM, new RoomInvitePayload(friend)));
            return;
        }

        var button = menu.Part<ButtonUI>(INVITE_FRIEND_BUTTON_ID).Button;
        button.Colors = new StateValues<Color>(button.Colors.Disabled);
        menu.OnClick(INVITE_FRIEND_BUTTON_ID, () =>
        {
            GenericNotificationPopup.Open(reason, [friend.Name], ReasonSeconds, closeOnClickOutside: true)?.MoveBelowFriends();
            PutAside();
        });
    }
}
