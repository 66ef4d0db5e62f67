/*
 * Draws an owned item by combining the base class's picture, badges and click event with an
 * InWorldCell for name, borders and tag. Setup must create that helper first, because the base
 * asks for a state controller while it sets itself up. Each render may also select the item, if
 * the avatar is using it now. Subclasses change the layout by overriding the ids.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The cell of an owned item in the shop of a room or an editor. It shows the name, and the number of copies if it has a counter.</summary>
public class InWorldShopOwnedItemRenderer : VYX2ShopInstanceItemOwnedRenderer
{
    private const int HighestCount = 999;

    private const string Counter = "2fa17155-caa7-493e-9f07-7c1212da3f30";
    private const string Count = "9752c39d-edcf-42af-aee1-7a6837d6ccce";

    private readonly NotificationRendererHandler badge = new();
    private InWorldCell cell = null!;

    protected override PartIds Parts { get; } = new(Button: "3853c065-c56f-4e3c-8c9b-32abce712a7d", Snapshot: "09dff9f9-dd64-4406-be9d-ee241ddff66d");

    protected virtual InWorldCell.Ids CellIds { get; } = new(
        Content: "e4de7229-e5ff-484a-b3f6-4411a49deed1",
        InUseBorder: "ee926d0a-8fb8-4b03-acd6-bf8b64c465ce",
        Name: "0cd75685-8ea5-4ac6-9f50-290b11db2398",
        Spinner: "d5ab6b62-5377-421f-b74c-3ac3a5589421",
        TagContainer: "3d7bfb47-2269-4581-b73e-58552a197be0");

    public override string GetResourceId() => "mood_shop_owned_item_renderer";

    public override void RenderModel()
    {
        base.RenderModel();
        var item = GetItemRelation()!;
        // Only inside a room does the current emote or mood count as the selection; elsewhere
        // rendering leaves the selection alone.
        if (CurrentMultiplayerChatRoom.Value is not null && IsShownByAvatar(item))
            item.Select();
        cell.Show(item);
    }

    /// <summary>
    /// 999 is shown as "999", while 1000 and above become "+999".
    /// </summary>
    public void SetCounterText(int amount) => badge.ShowText(amount > HighestCount ? $"+{HighestCount}" : $"{amount}");

    public void HideNotification() => badge.Hide();

    protected override void SetupComponents()
    {
        // Must precede the base call, which reaches CreateRendererStateController and would find
        // the field still null.
        cell = new InWorldCell(this, CellIds);
        base.SetupComponents();
        if (TryGetComponentById<ImageUI>(Counter) is { } background)
            badge.Initialize(background, newIcon: null, GetComponentById<TextUI>(Count));
    }

    protected override ItemRendererStateControllerBase CreateRendererStateController() => cell.CreateStateController();

    protected override UIBase? GetTagContainer() => cell.TagContainer;

    protected override void Click()
    {
        // Without an item a click does nothing. A selected item swallows it too, unless the
        // controller has been told to accept repeated clicks.
        if (GetItemRelation() is { } item && !(item.IsSelected && StateController!.IsIgnoringClicksWhenSelected))
            base.Click();
    }

    protected override void OnDisposed()
    {
        // Done before the base call, which detaches the state controller from the item.
        GetItemRelation()?.Deselect();
        badge.Dispose();
        base.OnDisposed();
    }

    private static bool IsShownByAvatar(VYXItemRelation item) => item switch
    {
        EmoteItemRelation => item.Asset == CurrentEmote.Value,
        MoodItemRelation => item.Asset == MyProfile.Instance.Attributes?.Mood,
        _ => false,
    };
}
