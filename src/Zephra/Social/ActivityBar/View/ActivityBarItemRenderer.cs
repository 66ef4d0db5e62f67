/*
 * Joins one ActivityBarItemModel to its picture, name, icon and bubbles. SetModel subscribes to
 * the model, and each update then hides the activity, shows the icon alone, opens a bubble, or
 * changes nothing. The animations of the bubbles report back through OnActivityBubbleOpening and
 * OnActivityBubbleClosing, which change the width. The list openedBubbles decides when the space
 * may shrink again. Reset ends the subscription and closes what is still open.
 */
using System.Numerics;
using Engine.Tweens;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A player on the activity bar. A new activity appears beside him as a bubble, and then stays as a small icon.</summary>
public sealed class ActivityBarItemRenderer : ItemListRendererClickable, IMembershipStatusRenderer
{
    public const string Layout = "activity_bar_item_renderer";

    private const string MenuPlace = "f6972462-402b-46e1-8cb4-88783be41f6d";
    private const string Crown = "c53e7710-c99e-4322-94c1-39ff17622514";
    private const string TagOfAMember = "9e82f9b0-21da-43d3-8bff-977a97916194";
    private const string Tag = "258bb321-9f93-479a-bea9-a86d0081cc03";
    private const string Face = "114730b6-1b4e-4817-8e3a-9028f3580683";
    private const string Activity = "8eaf1ac9-8d4a-4495-8f3c-9aa4a02f4c79";
    private const string NameText = "86b1cbf7-a6e4-462d-8b01-06a363e0ee09";
    private const string NameOfAMember = "2a32bbf7-de43-4351-88c4-b58618343bc8";
    private const string Bubbles = "012babfd-1c43-48cd-9010-9ed3e5721113";
    private const string FriendOnTheBarButton = "ec632b95-24bf-415a-83c7-dffee4232ecb";

    private readonly List<UILoadable> openedBubbles = [];

    private AvatarSnapshotUI? snapshot;
    private ImageUI activityIcon = null!;
    private PlayerName profileName = null!;
    private ContainerUI bubbleContainer = null!;
    private Tween? sizeTween;
    /// <summary>
    /// Measured in SetupComponents, before a bubble has widened the place; the later widths are all
    /// worked out from it.
    /// </summary>
    private float originalWidth;

    public ActivityBarItemModel? Item { get; private set; }

    public override string GetResourceId() => Layout;

    public string GetProfileId() => Item?.Profile.Id ?? "";

    public string? GetProfileName() => Item?.Profile.Name;

    public string GetActivityType() => Item?.GetActivityType() ?? "";

    public ContainerUI GetBubbleContainer() => bubbleContainer;

    /// <summary>The position for the player's menu, in the root canvas's coordinates.</summary>
    public Vector3 GetSubMenuPosition() =>
        this.GetRootCanvas()!.Transform.WorldToLocalPoint(Part(MenuPlace).Transform.Position);

    /// <summary>
    /// Leaves the previous model first, so that its updates no longer reach this renderer. The last
    /// call shows an activity that the model already had before the subscription.
    /// </summary>
    public override void SetModel(object model)
    {
        Item?.ActivityUpdated -= OnActivityUpdated;
        Item = (ActivityBarItemModel)model;
        Item.ActivityUpdated += OnActivityUpdated;
        base.SetModel(model);
        OnActivityUpdated();
    }

    public override void RenderModel()
    {
        snapshot!.Show(Item!.Profile);
        profileName.Show(Item.Profile);
        // Taken out before it is put in, so that rendering again does not leave a second
        // registration.
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }

    public void RenderVip(Membership membership)
    {
        var isMember = membership.IsMember();
        profileName.ShowMembership(isMember);
        GetComponentById<ImageUI>(Crown)?.Visible = isMember;
        GetComponentById<ImageUI>(TagOfAMember)?.Visible = isMember;
        GetComponentById<ImageUI>(Tag)?.Visible = !isMember;
    }

    public void OnActivityBubbleOpening(float duration, float extraWidth) => TweenWidth(originalWidth + extraWidth, duration);

    public void OnActivityBubbleClosing(float duration)
    {
        ShowActivityIcon();
        // The closing bubble is still in the list, because OnBubbleClosed removes it later. A
        // count of 1 therefore means that it is the last one; with 2, the other still needs the
        // space.
        if (openedBubbles.Count == 1)
            TweenWidth(originalWidth, duration);
    }

    public override void Reset()
    {
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        Item?.ActivityUpdated -= OnActivityUpdated;
        Item = null;
        // The elements may be gone already when the renderer is reset, and then there is nothing
        // left to clean or hide.
        if (snapshot.IsAlive())
        {
            snapshot.Clean();
            HideActivity();
        }

        base.Reset();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        DontDestroy = true;
        RegisterDependency<TextAsset>(ActivityBubble.Layout);
    }

    protected override void SetupComponents()
    {
        snapshot = GetComponentById<AvatarSnapshotUI>(Face);
        activityIcon = Part<ImageUI>(Activity);
        profileName = new PlayerName(GetComponentById<TextUI>(NameText), GetComponentById<TextUI>(NameOfAMember));
        bubbleContainer = Part<ContainerUI>(Bubbles);
        Button = GetComponentById<ButtonUI>(FriendOnTheBarButton)?.Button;
        activityIcon.Visible = false;
        originalWidth = RectTransform.Width;
        base.SetupComponents();
    }

    protected override void Click() => EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.ITEM_RENDERER_CLICKED, GetProfileId()));

    /// <summary>
    /// The order of the cases matters: without an icon style nothing is shown, and without news the
    /// icon is enough. News opens a further bubble even beside an open one, except for a chat
    /// message. With one bubble open, a new invitation makes two, but a chat message leaves it at
    /// one.
    /// </summary>
    private void OnActivityUpdated()
    {
        if (Item is not { HasIconStyle: true })
            HideActivity();
        else if (!Item.HasNews)
            ShowOpenInvitation();
        else if (Item.GetActivityType() != ActivityType.CHAT_MESSAGE_RECEIVED || openedBubbles.Count == 0)
            OpenBubble(Item);
    }

    private void ShowOpenInvitation()
    {
        HideActivity();
        ShowActivityIcon();
    }

    private void OpenBubble(ActivityBarItemModel item)
    {
        var bubble = ActivityBubbleFactory.Create(bubbleContainer, item);
        openedBubbles.Add(bubble);
        bubble.Closed += OnBubbleClosed;
    }

    private void OnBubbleClosed(UILoadable bubble)
    {
        // The bubble is no longer in the list if HideActivity has closed it, and then neither the
        // icon nor the width may be touched here.
        if (!openedBubbles.Remove(bubble) || !activityIcon.IsAlive())
            return;

        // A bubble that was clicked, or that failed to load, has played no closing animation, which would have shown the icon.
        if (!activityIcon.Visible)
            ShowActivityIcon();
        if (openedBubbles.Count == 0)
            Narrow();
    }

    private void ShowActivityIcon()
    {
        // Without a payload or a style the icon is left as it is, neither shown nor hidden.
        if (Item?.Payload?.GetActivityIconStyle() is not { } style)
            return;

        activityIcon.SetStyle(Managers.StyleManager.GetStyle(style, this));
        activityIcon.Visible = true;
        Managers.TweenManager.ApplyTween(activityIcon, ActivityIconStyle.APPEAR_TWEEN);
    }

    private void HideActivity()
    {
        activityIcon.Visible = false;
        // Closing a bubble can call OnBubbleClosed, which changes the list. Working on a copy
        // keeps the loop intact, and emptying the list first makes that handler return before it
        // shows the icon again.
        UILoadable[] bubbles = [.. openedBubbles];
        openedBubbles.Clear();
        foreach (var bubble in bubbles.Where(bubble => bubble.IsAlive()))
            bubble.Close();
        Narrow();
    }

    private void Narrow()
    {
        // A tween still running would go on changing the width after it has been set.
        sizeTween?.Kill();
        SetWidth(originalWidth);
    }

    private void TweenWidth(float width, float duration)
    {
        // Brings an earlier tween to its end first, so that the new one starts from a settled
        // size. With an original width of 80 and a bubble of 120, opening leads to 200 and closing
        // the last bubble back to 80; the height is kept.
        sizeTween?.Complete();
        sizeTween = RectTransform.TweenSizeDelta(RectTransform.SizeDelta with { X = width }, duration);
    }
}
