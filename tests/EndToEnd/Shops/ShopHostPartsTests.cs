/*
 * Checks three parts that a shop's host relies on: the popup layers, the colour picker and the
 * sliding shop panel. Each test builds its objects under the "Back" layer of an offline runtime
 * and steps the loop by hand, because closing and sliding take effect over frames. What the parts
 * report is caught through bus events, or for the slide through OnComplete and the shared
 * selection model.
 */
using EndToEnd.Content;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Gallery.Offline;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;
using static Vyx2.Shops.ShopPopupController.ShopPopupLayer;
using static Vyx2.Shops.ShopPopupEvent.EventType;

namespace EndToEnd.Shops;

public sealed class ShopHostPartsTests : IDisposable
{
    private readonly Runtime runtime = Repository.StartRuntime();

    public ShopHostPartsTests() => OfflineFramework.Start();

    private static RectTransform Back => Managers.UIManager.GetLayer("Back")!;

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_shop_counts_as_covered_until_its_last_popup_has_gone()
    {
        List<ShopPopupEvent.EventType> told = [];
        EventBus.Instance.BindToEvent<ShopPopupEvent>(e => told.Add(e.Type));
        var popups = new ShopPopupController();
        popups.Initialize(Back);
        var (first, front, last) = (Popup(), Popup(), Popup());

        popups.ShowLoadablePopup(first, LayerBehind);
        // Showing the same popup again moves it to the other layer. It must survive the move and
        // raise no second PopupOpened.
        popups.ShowLoadablePopup(first, LayerInFront);
        popups.ShowLoadablePopup(front, LayerInFront);
        runtime.Loop.Step(0.02);
        // The first popup is still alive although another was opened in front of it in the same
        // layer.
        Assert.True(first.IsAlive());

        // A new popup behind clears away what was in front as well, so both earlier ones are gone
        // after the next frame.
        popups.ShowLoadablePopup(last, LayerBehind);
        runtime.Loop.Step(0.02);
        Assert.False(first.IsAlive() || front.IsAlive());

        last.Close();
        runtime.Loop.Step(0.02);
        // Four calls give three openings. The closing is told once, at the very end, and not when
        // the first two popups went, since the last one was already there.
        Assert.Equal([PopupOpened, PopupOpened, PopupOpened, AllPopupsClosed], told);
    }

    [Fact]
    public void Colours_picked_for_one_thing_leave_the_next_one_alone()
    {
        List<OpenColorPickerViewEvent> opened = [];
        EventBus.Instance.BindToEvent<OpenColorPickerViewEvent>(opened.Add);
        var (picker, rose, balloon) = (new ColorPickerController(), WhiteThing(), WhiteThing());

        picker.Show(null, rose, [], Back, hideCloseButton: true, allowCustomColor: true);
        opened[0].ColorLayers[0].SetColor(Color.Red);
        picker.Show(null, balloon, [], Back, hideCloseButton: true, allowCustomColor: true);
        // Uses a layer from the first opening on purpose, after the picker has moved on to the
        // balloon. Such a late change may reach neither thing: the rose stays red and the balloon
        // white.
        opened[0].ColorLayers[0].SetColor(Color.Black);

        Assert.Equal((Color.Red, Color.White), (rose.Colors[0], balloon.Colors[0]));
    }

    [Fact]
    public void An_editor_knows_at_the_start_of_a_slide_how_much_room_the_shop_will_leave()
    {
        var container = new SceneObject("Container", Back, rect: true).AddComponent<ContainerUI>();
        container.RectTransform.SizeDelta = new(300f, 500f);
        var tweener = new SceneObject("Shop", container.Transform, rect: true).AddComponent<ArtbookShopTweener>();
        // The model is shared with the tweener, so its boundary can be read here while the panel
        // moves.
        var (selection, slides) = (tweener.UGCSelectionModel = new UGCSelectionModel(), 0);
        tweener.SetContainerRefForTweening(container);
        tweener.OnComplete += () => slides++;

        tweener.CloseInstantly();
        // Closed means shifted right by the container's full width of 300, which leaves the editor
        // the whole screen, a boundary of 1.
        Assert.Equal((300f, 1f), (tweener.RectTransform.AnchoredPosition.X, selection.RightBoundary));
        tweener.Open();
        // Checked before any frame has run: the boundary takes its final value as soon as the
        // slide starts. On a canvas 1200 wide it would be 1 - 300/1200 = 0.75.
        Assert.Equal(1f - (300f / Managers.UIManager.RootCanvas!.RectTransform.Width), selection.RightBoundary, 3);

        // Thirty steps make 0.6 seconds, enough for the slide to end. The instant close and the
        // slide together may report only one completion.
        for (var frame = 0; frame < 30; frame++)
            runtime.Loop.Step(0.02);
        Assert.Equal((0f, 1), (tweener.RectTransform.AnchoredPosition.X, slides));
    }

    private static UILoadable Popup() => Managers.UIManager.OpenByResourceId<UILoadable>(null, "vip_sale_sticker", "Back");

    private static ZephraItemRelation WhiteThing() => new(new ItemDescription()) { Colors = [Color.White] };
}
