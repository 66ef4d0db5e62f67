/*
 * Checks ItemList, which shows many models with few rows and loads those rows asynchronously. Show
 * from the fixture makes a list, Rows gives the rows that are in use and Placed the models that
 * have a place, whether or not a row shows them. The tests change the models, run frames or wait
 * for the returned tasks, and then compare order, position and the number of rows. Several of them
 * act in the middle of a load, a click or a scroll event.
 */
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ItemListTests : ListFixture
{
    [Fact]
    public void Every_model_gets_exactly_one_place_however_adds_and_builds_overlap()
    {
        Assets.IsSlow = true;
        var ui = Show();
        var list = ui.GetItemList()!;
        // None of these tasks is awaited: each call starts while the row asset of the first is
        // still missing, which the check below confirms.
        var work = new List<Task> { list.AddItemModels(Entries(2)) };
        Script.RunFrames();
        work.Add(list.AddItemModel(new Entry("a")));
        work.Add(list.AddItemModels([new Entry("b"), new Entry("c")], append: false));
        work.Add(list.RebuildLayout());
        work.Add(list.AddItemModel(new Entry("d")));
        work.Add(list.RebuildLayout());
        work.Add(list.AddItemModel(new Entry("e")));
        Assert.DoesNotContain(work, task => task.IsCompleted);

        for (var i = 0; i < 8; i++)
        {
            Assets.Deliver();
            Script.RunFrames(2);
        }

        Assert.All(work, task => Assert.True(task.IsCompletedSuccessfully));
        // Models put in front go there one by one, so "b" and then "c" gives "c", "b". The
        // appended ones keep the order of the calls, and the rebuilds in between neither double
        // nor drop any.
        Assert.Equal(["c", "b", "0", "1", "a", "d", "e"], Placed(ui));
        Assert.Equal(["c", "b", "0", "1", "a", "d", "e"], list.GetModels().Select(model => model.ToString()!));
        Assert.Empty(Reported.Errors);
    }

    [Fact]
    public void A_scene_that_is_left_the_moment_a_row_has_loaded_reports_no_error()
    {
        Assets.IsSlow = true;
        var ui = Show();
        ui.GetItemList()!.SetItemModels(Entries(2), rebuild: true);
        Script.RunFrames();
        // The handler runs inside the load itself, so the list loses its scene and its object
        // before the code that waited for the row can go on.
        ui.SceneObject.GetAllInChildren<Row>().Single().Loaded += _ =>
        {
            Managers.UIManager.LeaveScene();
            ui.SceneObject.Destroy();
        };

        Assets.Deliver();
        Script.RunFrames(3);

        Assert.False(ui.IsAlive());
        Assert.Empty(Reported.Errors);
    }

    [Fact]
    public void A_model_that_cannot_be_shown_costs_no_other_its_place()
    {
        var ui = Show();
        ui.GetItemList()!.SetItemModels([new Entry("a") { Height = 50f }, new Entry("b") { IsBroken = true }, new Entry("c") { Height = 50f }], rebuild: true);
        Script.RunFrames(5);

        // The broken model is reported once and passed over; its neighbours on both sides are
        // still shown.
        Assert.Equal(["a", "c"], Rows(ui).Select(row => row.Model!.ToString()!));
        Assert.Single(Reported.Exceptions);

        // Without the row asset no model can be placed. The task must still complete, and the
        // error total stays at three instead of growing with the 2000 models.
        Assets.Assets.Remove("row");
        var empty = Show();
        var work = empty.GetItemList()!.SetItemModels(Entries(2000), rebuild: true);
        Script.RunFrames(5);
        Assert.True(work.IsCompletedSuccessfully);
        Assert.Empty(Placed(empty));
        Assert.Equal(3, Reported.Errors.Count);

        Write("row", """{ "id": "row" }""");
        // The models were kept although none had a place, so a rebuild is enough once the asset is
        // back.
        Script.Finish(empty.GetItemList()!.RebuildLayout());
        Assert.Equal(2000, Placed(empty).Count());
    }

    [Fact]
    public void Rows_exist_around_the_view_only_and_click_once_for_the_model_that_they_show()
    {
        var ui = Show();
        var list = ui.GetItemList()!;
        list.SetItemModels(Entries(10_000), rebuild: true);
        Script.RunFrames(10);
        Assert.Equal(5, Rows(ui).Count);

        var pointer = Script.Pointer.PressOn(Rows(ui)[1]).DragBy(0f, 80f);
        // Holding the pointer still before the release lets the speed die down, so the list stops
        // at exactly the 80 it was dragged.
        Script.RunSeconds(0.2);
        pointer.Release();
        Assert.Equal(80f, list.GetGlobalPosition(), 0.01f);
        // The press began on a row, but a drag must not count as a click on it.
        Assert.All(Rows(ui), row => Assert.Empty(row.Clicks));

        for (var i = 0; i < 60; i++)
            Script.Pointer.Wheel(ui, -1f);
        var made = ui.SceneObject.GetAllInChildren<Row>(includeInactive: true).Count;
        // Includes the inactive rows. Thousands of units of scrolling may add a few spare rows but
        // not one for each model passed.
        Assert.InRange(made, 5, 9);
        // At 60 units a step the list stands at 80 + 60 * 60 = 3680, and with rows of 100 model 38
        // begins at 3800, inside the view.
        var row = Rows(ui).Single(row => row.Model!.ToString() == "38");
        Script.Pointer.Click(row);
        Assert.Equal("38", row.Clicks[^1]);
        // The row has shown other models before. A second entry would mean that a click handler
        // was added again on reuse.
        Assert.Single(row.Clicks);

        list.ScrollToLastElement();
        Assert.Equal(["9995", "9996", "9997", "9998", "9999"], Rows(ui).TakeLast(5).Select(shown => shown.Model!.ToString()!));
        // The top of the last row plus its height of 100 gives its lower end, which must meet the
        // view's lower edge at 250.
        Assert.Equal(250f, -Rows(ui)[^1].RectTransform.AnchoredPosition.Y + 100f, 0.1f);
    }

    [Fact]
    public void The_second_half_of_a_double_click_does_not_meet_another_model_in_the_same_row()
    {
        var ui = Show();
        var entries = Entries(2);
        ui.GetItemList()!.SetItemModels(entries, rebuild: true);
        Script.RunFrames(10);
        // Setting the same model again changes nothing for the player, so a second press stays
        // valid. With a replaced model, in the next line, it has to be ignored.
        Assert.False(IsNewAfterClick(Rows(ui)[0], () => Rows(ui)[0].SetModel(entries[0])));
        Assert.True(IsNewAfterClick(Rows(ui)[0], () => ui.GetItemList()!.ReplaceModel(entries[0], new Entry("another"))));

        var names = new List<string> { "a", "b" };
        var view = Template.Parse("""{ "name": "view", "id": "view", "rect": "stretch", "components": [{ "type": "ItemRendererView", "fields": { "container": "#view" } }] }""", "view")
            .Instantiate(Managers.UIManager.GetLayer("Front")).Get<ItemRendererView>()!;
        // The image and the button make the tile something the pointer can hit, which a bare Tile
        // would not be.
        view.MakeRenderer = () => new SceneObject("tile", rect: true).AddComponent<Image>().SceneObject.AddComponent<Button>().SceneObject.AddComponent<Tile>();
        view.BindRenderer = (renderer, index) => ((Tile)renderer).SetModel(names[index]);
        view.ModelsSource = names;
        var tile = view.Transform.Children[1].Get<Tile>()!;
        // Refresh binds again in both cases. What counts is whether the name behind the tile has
        // changed, not that binding took place.
        Assert.False(IsNewAfterClick(tile, view.Refresh));
        names[1] = "c";
        Assert.True(IsNewAfterClick(tile, view.Refresh));
    }

    [Fact]
    public void A_wheel_step_ends_a_glide()
    {
        var list = Show(""", "top_speed": 60""").GetItemList()!;
        list.SetItemModels(Entries(1000), rebuild: true);
        Script.RunFrames(10);
        var scroller = App.Scenes.Find<ScrollRectZephra>()!;
        // Released without a pause, unlike a drag that is held still, so the list goes on gliding
        // by itself.
        var pointer = Script.Pointer.PressOn(scroller).DragBy(0f, 100f).Release();
        var before = list.GetGlobalPosition();
        Script.RunFrames(3);
        Assert.True(list.GetGlobalPosition() > before + 10f);

        pointer.Wheel(scroller, -1f);
        before = list.GetGlobalPosition();
        Script.RunFrames(20);
        // Exact equality: had the wheel merely added to the glide, the position would still be
        // moving during these 20 frames.
        Assert.Equal(before, list.GetGlobalPosition());

        list.LockScroll = true;
        // Each change of LockScroll is followed by a rebuild before the wheel is tried. The
        // rebuild also puts the list back to 0, so the next step ends at exactly 60.
        Script.Finish(list.RebuildLayout());
        pointer.Wheel(scroller, -1f);
        Assert.Equal(0f, list.GetGlobalPosition());
        list.LockScroll = false;
        Script.Finish(list.RebuildLayout());
        pointer.Wheel(scroller, -1f);
        Assert.Equal(60f, list.GetGlobalPosition());
    }

    [Fact]
    public void A_list_follows_the_wheel_all_the_way_however_fast_it_is_turned()
    {
        var list = Show(""", "top_speed": 6""").GetItemList()!;
        list.SetItemModels(Entries(1000), rebuild: true);
        Script.RunFrames(10);

        Script.Pointer.Wheel(App.Scenes.Find<ScrollRectZephra>()!, -20f);
        Script.RunFrames(60);
        // Twenty steps of 60 make 1200. The low top speed may stretch the way over many frames but
        // must not swallow any of it.
        Assert.Equal(1200f, list.GetGlobalPosition(), 0.1f);
    }

    [Fact]
    public void Models_can_be_put_in_front_moved_replaced_and_grow_without_moving_what_is_above()
    {
        var ui = Show(""", "external_padding_y": 10, "internal_padding_y": 5""");
        var list = ui.GetItemList()!;
        var entries = Entries(4);
        list.SetItemModels(entries, rebuild: true);
        Script.RunFrames(10);
        var first = Rows(ui)[0];

        list.AddItemModels([new Entry("x") { Height = 40f }], append: false);
        // Adding in front leaves row 0 where the player sees it, at the outer padding of 10.
        Assert.Equal(-10f, first.RectTransform.AnchoredPosition.Y);
        list.ScrollToPosition(-100f);
        // Row 0 begins at 10. Above it lie the gap of 5 and "x" with 40, so "x" begins at 10 - 5 -
        // 40 = -35, and scrolling towards -100 stops there.
        Assert.Equal(-35f, list.GetGlobalPosition());

        entries[1].Height = 150f;
        list.UpdateModel(entries[1]);
        Assert.True(list.ReplaceModel(entries[2], new Entry("y") { Height = 100f }));
        // The size change, the replacement and the move follow each other without a frame between
        // them, so the list has to combine them into one consistent order.
        list.MoveModel(entries[3], 0);
        Script.RunFrames(10);
        Assert.Equal(["3", "x", "0", "1", "y"], Rows(ui).Select(row => row.Model!.ToString()!));
        Assert.Equal(["3", "x", "0", "1", "y"], list.GetModels().Select(model => model.ToString()!));

        var drawn = first.Drawn;
        ((Entry)first.Model!).Update();
        // Exactly one more drawing: the row still listens to its model after the moves, and it
        // listens once.
        Assert.Equal(drawn + 1, first.Drawn);
    }

    [Fact]
    public void Only_a_real_change_of_size_lays_a_list_out_again()
    {
        var ui = Show();
        var list = ui.GetItemList()!;
        list.SetItemModels(Entries(50), rebuild: true);
        Script.RunFrames(10);
        list.ScrollToPosition(300f);
        Script.RunSeconds(0.5);
        Assert.Equal(300f, list.GetGlobalPosition());

        // Only the height changes here, which does not alter how rows are laid out, so the
        // position must survive. The same goes for hiding and showing the list.
        ui.RectTransform.SizeDelta = ui.RectTransform.SizeDelta with { Y = 400f };
        Script.RunSeconds(0.5);
        Assert.Equal(300f, list.GetGlobalPosition());
        ui.Visible = false;
        Script.RunFrames(2);
        ui.Visible = true;
        Script.RunFrames(2);
        Assert.Equal(300f, list.GetGlobalPosition());
        Assert.Equal("3", First().Model!.ToString());

        foreach (var entry in list.GetModels().Cast<Entry>())
            entry.Height = 150f;
        // A new width does call for a new layout, and it picks up the heights set above. Row 3
        // stays at the top, now at 3 * 150 = 450 instead of 3 * 100.
        ui.SetWidth(200f);
        Script.RunSeconds(0.5);
        Assert.Equal(450f, list.GetGlobalPosition());
        Assert.Equal(("3", 200f), (First().Model!.ToString(), First().RectTransform.Width));

        // Rows kept above the view have a positive Y and are skipped; the 0.1 allows for rounding.
        Row First() => Rows(ui).First(row => row.RectTransform.AnchoredPosition.Y <= 0.1f);
    }

    [Fact]
    public void Rows_and_listeners_may_take_away_models_and_the_list_itself()
    {
        var ui = Show();
        var list = ui.GetItemList()!;
        list.SetItemModels(Entries(20), rebuild: true);
        Script.RunFrames(10);
        var row = Rows(ui)[1];
        // The model is removed while the click on its own row is still being handled.
        row.SubscribeButtonClick(clicked => _ = list.RemoveItemModel(clicked.Model!));
        Script.Pointer.Click(row);
        Script.RunFrames(5);
        Assert.Equal(["0", "2", "3"], Rows(ui).Take(3).Select(shown => shown.Model!.ToString()!));

        var heard = 0;
        // This listener empties the list during the event. The one after it must still be called,
        // and once only, so clearing may not raise the event a second time.
        list.OnScrollEvent += ClearOnce;
        list.OnScrollEvent += (_, _, _) => heard++;
        Script.Pointer.Wheel(ui, -1f);
        Assert.Equal(1, heard);
        Assert.Empty(Placed(ui));

        list.SetItemModels(Entries(20), rebuild: true);
        Script.RunFrames(10);
        // Destroys the list at once, not at the end of the frame, so the click handling returns
        // into objects that are already gone.
        Rows(ui)[0].SubscribeButtonClick(_ => ui.SceneObject.DestroyNow());
        Script.Pointer.Click(Rows(ui)[0]);
        Script.RunFrames(2);
        Assert.False(ui.IsAlive());
        Assert.Empty(Reported.Exceptions);
        Assert.Empty(Reported.Errors);

        void ClearOnce(ItemList sender, float moved, float asked)
        {
            // Unsubscribes before clearing, so that the listener cannot be entered again.
            list.OnScrollEvent -= ClearOnce;
            list.Clear();
        }
    }

    [Fact]
    public void Models_that_came_while_the_list_was_hidden_are_there_when_it_is_shown()
    {
        var ui = Show();
        var list = ui.GetItemList()!;
        list.SetItemModels(Entries(2), rebuild: true);
        Script.RunFrames(5);
        ui.Visible = false;
        list.AddItemModel(new Entry("x"));
        // Gives the list what its own GetModels returned. The models have to survive this, so the
        // list may not empty itself before it has read them.
        list.SetItemModels(list.GetModels(), rebuild: true);
        Script.RunFrames();

        ui.Visible = true;
        Script.RunFrames(3);

        Assert.Equal(["0", "1", "x"], Rows(ui).Select(row => row.Model!.ToString()!));
    }

    /// <summary>
    /// Clicks a row, applies the change and asks whether a second press at the same place would be
    /// ignored. No frame is run between the change and the question, so the press counts as the
    /// second half of a double click.
    /// </summary>
    private static bool IsNewAfterClick(Component row, Action change)
    {
        Script.Pointer.Click(row);
        change();
        return App.Events.IgnoresPressAt(ScriptedPointer.PlaceOf(row.SceneObject));
    }
}
