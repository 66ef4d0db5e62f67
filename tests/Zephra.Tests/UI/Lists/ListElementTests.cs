/*
 * Drives item lists, a centered list, an item container and a renderer factory through scripted
 * frames, and checks which rows exist, where they stand and what they report. Most tests build an
 * element from JSON, hand it models, let Script run frames and then look at the scene. Where
 * Assets.IsSlow is set, a load stays open until Assets.Deliver, so a test can cancel, remove or
 * destroy something in between. The two renderers at the end serve the toggle test and the
 * sideways case of the centered list.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ListElementTests : ListFixture
{
    /// <summary>The runner waits for what begins before the first frame, even when it is given up.</summary>
    private static void Begin() => Script.RunFrames();

    [Fact]
    public void A_list_reads_its_settings_and_writes_them_back()
    {
        // The settings are pasted behind those of the fixture, hence the leading comma. The second
        // call then sets only three keys, and what the first one set, such as top_speed 7.25, must
        // survive it.
        var ui = Show(""", "top_speed": 7.25, "lock_scroll": true, "internal_padding_x": 3, "deceleration": 2""");
        ui.SetPropertiesFromData(JsonText.ReadObject("""{ "direction": 3, "external_padding_y": 9, "renderer": "Nobody" }"""));

        var written = ui.ToData();
        // Direction 3 is written back as 1. The unknown renderer "Nobody" is written back as
        // given, while the list keeps Row as its renderer type. The twelve values are compared in
        // the order in which they are written, so a new or moved setting at the end changes this
        // line.
        Assert.Equal(
            "1,0,1,Nobody,0,9,3,0,True,False,7.25,2",
            string.Join(',', written.Values.TakeLast(12)));
        Assert.Equal("dimensions_x,dimensions_y,direction,renderer", string.Join(',', written.Keys.TakeLast(12).Take(4)));
        Assert.Equal(typeof(Row), ui.GetItemList()!.ItemRendererType);
    }

    /// <summary>
    /// The offset is half of the space left over. Upright, one row of 100 in 250 gives (250 - 100)
    /// / 2 = 75 and two give 25, negative because it goes down. Sideways, the width of 450 gives
    /// 175 and then 125.
    /// </summary>
    [Theory]
    [InlineData(1, 0f, -75f, -25f)]
    [InlineData(2, 175f, 0f, 125f)]
    public void A_short_list_stands_in_the_middle_however_often_it_grows(int direction, float x, float y, float second)
    {
        Begin();
        var data = JsonText.ReadObject($$"""
            { "width": 450, "height": 250, "dimensions_x": 1, "dimensions_y": 1, "direction": {{direction}}, "renderer": "{{(direction == 1 ? "Row" : "Square")}}", "constant_size_renderers": false }
            """);
        var ui = UIBaseElementsMap.Create<ItemListCenteredUI>(Managers.UIManager.GetLayer("Front"));
        ui.SetPropertiesFromData(data);
        var list = ui.GetItemList()!;

        list.SetItemModels(Entries(1), rebuild: true);
        var view = App.Scenes.Find<ScrollRectZephra>()!.RectTransform;
        Assert.Equal(new Vector2(x, y), view.AnchoredPosition);
        list.AddItemModel(new Entry("b") { Height = 100f });
        Assert.Equal(second, direction == 1 ? view.AnchoredPosition.Y : view.AnchoredPosition.X);
        // Seven entries of 100 take 700, more than either 250 or 450, so nothing is left to share
        // out and the view goes back to zero.
        list.AddItemModels(Entries(5));
        Assert.Equal(Vector2.Zero, view.AnchoredPosition);
        // Growing must reuse the one child below the element and not add another beside it.
        Assert.Single(ui.Transform.Children);
    }

    [Fact]
    public void A_container_takes_models_in_and_lets_them_go_at_any_time()
    {
        Begin();
        Assets.IsSlow = true;
        var data = JsonText.ReadObject("""{ "renderer": "Row" }""");
        var container = UIBaseElementsMap.Create<ItemContainerUI>(Managers.UIManager.GetLayer("Front"));
        container.SetPropertiesFromData(data);
        var (a, b) = (new Entry("a"), new Entry("b") { Height = 100f });

        // The tasks are kept and not awaited, because nothing is delivered yet. Removing the model
        // cancels the first one, and adding the same model again starts a second that must finish
        // by itself.
        var first = container.AddItem(a, createAsLayoutElement: true);
        Assert.True(container.ItemAlreadyAdded(a));
        Assert.True(container.RemoveItem(a));
        var second = container.AddItem(a, createAsLayoutElement: true);
        Script.RunFrames();
        Assets.Deliver();
        Script.RunFrames(2);
        Assert.True(first.IsCanceled);
        Assert.True(second.IsCompletedSuccessfully);

        // Setting the same properties again must not drop the renderer that is already showing its
        // model.
        container.SetPropertiesFromData(data);
        Assert.True(container.TryGetItemRendererForModel(a, out var renderer));
        Assert.True(container.RemoveItem(a));
        Assert.False(container.RemoveItem(a));
        // Assets are still slow and no frame runs here, so the task can only be complete at once
        // because the renderer freed by the first model is taken again. Assert.Same below confirms
        // it.
        Assert.True(container.AddItem(b, createAsLayoutElement: false).IsCompletedSuccessfully);
        Assert.True(container.TryGetItemRendererForModel(b, out var again));
        Assert.Same(renderer, again);
        Assert.Single(container.Transform.Children);
    }

    [Fact]
    public void A_row_hears_of_its_toggle_only_from_the_player()
    {
        Write("toggle-row", """{ "id": "toggle-row", "children": [{ "type": "toggle", "instance-id": "toggle" }] }""");
        Begin();
        var ui = Show(""", "renderer": "ToggleRow" """);
        ui.GetItemList()!.SetItemModels([true], rebuild: true);
        Script.RunFrames(3);
        var row = ui.SceneObject.GetInChildren<ToggleRow>()!;
        // Drawing the row calls SetValue(true), which must not arrive in ValueChanged. Only the
        // click does, and it turns true into false.
        Assert.Empty(row.Changes);

        Script.Pointer.Click(row);
        Assert.Equal([false], row.Changes);
    }

    [Fact]
    public void A_renderer_that_is_taken_away_while_it_loads_costs_only_its_own_model()
    {
        Begin();
        Assets.IsSlow = true;
        var ui = Show();
        var work = ui.GetItemList()!.SetItemModels(Entries(3), rebuild: true);
        Script.RunFrames();
        // One frame is enough for the first row to exist while its layout is still loading.
        // Destroying it loses model "0", and the loop gives the other two the rounds of frames and
        // deliveries they need.
        App.Scenes.Find<Row>()!.SceneObject.Destroy();
        for (var i = 0; i < 4; i++)
        {
            Script.RunFrames(2);
            Assets.Deliver();
        }

        Assert.True(work.IsCompletedSuccessfully);
        Assert.Equal(["1", "2"], Placed(ui));
    }

    [Fact]
    public void The_rows_of_a_screen_that_outlives_its_scene_outlive_it_too()
    {
        Write("shop", """{ "children": [{ "type": "item-list", "instance-id": "list", "width": 300, "height": 250, "dimensions_x": 1, "direction": 1, "renderer": "Row" }] }""");
        var screen = Managers.UIManager.OpenByResourceId<UILoadable>("shop", "shop", "Front", dontDestroy: true);
        screen.GetComponentById<ItemListUI>("list")!.GetItemList()!.SetItemModels(Entries(2), rebuild: true);
        Script.RunFrames(3);

        // The screen was opened with dontDestroy, so closing with keepPersistent must spare it
        // together with the two rows made for it later.
        Managers.UIManager.CloseAll(keepPersistent: true);
        Script.RunFrames(2);

        Assert.Equal(2, Rows(screen).Count);
    }

    [Fact]
    public void A_renderer_that_is_not_waited_for_any_more_leaves_nothing_behind()
    {
        Begin();
        Assets.IsSlow = true;
        var factory = new LoadableRendererFactory(typeof(Row));
        using var cancellation = new CancellationTokenSource();
        var first = factory.Create(default);
        var second = factory.Create(cancellation.Token);
        // Both loads are under way when the second is canceled. After the delivery, just one Row
        // may be in the scenes, and it has to be the one the first task returns.
        cancellation.Cancel();
        Script.RunFrames();
        Assets.Deliver();
        Script.RunFrames(2);

        Assert.True(second.IsCanceled);
        Assert.Same(Assert.Single(App.Scenes.FindAll<Row>()), Script.Finish(first));
    }
}

public sealed class ToggleRow : ItemListRendererToggle
{
    public List<bool> Changes { get; } = [];

    public override string GetResourceId() => "toggle-row";

    /// <summary>
    /// The model is a plain bool here, so any other type, or null, throws in the cast.
    /// </summary>
    public override void RenderModel() => SetValue((bool)Model!);

    protected override void SetupComponents()
    {
        // Toggle is assigned before the base call, so it is already there when the base class does
        // its own setup.
        Toggle = GetComponentById<ToggleUI>("toggle");
        base.SetupComponents();
    }

    protected override void ValueChanged(bool state) => Changes.Add(state);
}

/// <summary>As wide as its model says.</summary>
public sealed class Square : ItemListRendererBase
{
    public override string GetResourceId() => "row";

    public override void RenderModel()
    {
    }

    /// <summary>
    /// Takes the model's Height as its width and fills the panel's height, which lets the same
    /// Entry serve lists that run sideways.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(((Entry)Model!).Height, panel.Height);
}
