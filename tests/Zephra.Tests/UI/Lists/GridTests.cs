/*
 * Checks two grids that show long lists with few renderers: ItemGridUI, filled from a model
 * provider, and ItemRendererGridView, filled from a list and callbacks. ShowGrid and ShowTiles
 * build them from templates. Tests then scroll, resize or swap the models, run frames so that the
 * grid can catch up, and compare which models stand where. Rows and Tile are the renderers, and
 * they are used again for other models as the grid moves.
 */
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class GridTests : ListFixture
{
    /// <summary>
    /// The stated size of 200 by 200 is deliberately not what the grid needs: the first test
    /// expects rows to be fitted to cells of 300.
    /// </summary>
    public GridTests() => Write("row", """{ "id": "row", "width": 200, "height": 200 }""");

    [Fact]
    public void A_grid_fills_its_view_with_cells_that_are_used_again_line_by_line()
    {
        var (ui, scroll) = ShowGrid();
        var entries = Entries(50);
        var models = new Models(entries);
        var moves = 0;
        ui.OnScrolled += () => moves++;
        ui.Initialize(models, new SimpleRendererTypeProvider(typeof(Row)));
        Script.RunFrames(5);

        // Cells are 320 high with their gap, so 4 lines show and one is spare.
        Assert.Equal(15, Rows(ui).Count);
        Assert.Equal(new Vector2(300f, 300f), Rows(ui)[0].RectTransform.Size);
        // Fifty entries in lines of three make 17 lines: 17 * 320 less the gap after the last one
        // is 5420.
        Assert.Equal(5420f, scroll.Content!.Height, 0.1f);

        Script.Pointer.Wheel(scroll, -12f);
        Script.RunFrames(3);
        // Two whole lines have gone past the top, so the first row object now stands for model 6.
        Assert.Equal(["6", "7", "8"], FirstLine(ui));
        scroll.VerticalPosition = 0f;
        Script.RunFrames(3);
        Assert.Equal(["39", "40", "41"], FirstLine(ui));
        Assert.Equal(11, Rows(ui).Count);
        // The four rows not needed at the end are kept inactive: there are still 15 in all, so
        // scrolling made no new ones.
        Assert.Equal(15, ui.SceneObject.GetAllInChildren<Row>(includeInactive: true).Count);
        Assert.True(moves > 0);

        // Setting Count announces the change to the grid. The list is now much shorter than the
        // scrolled distance, so the grid has to return to the top and not show an empty stretch.
        models.Count = 4;
        Script.RunSeconds(1);
        Assert.Equal(["0", "1", "2"], FirstLine(ui));
        Assert.Equal(4, Rows(ui).Count);
        Assert.Equal(0f, scroll.Content.AnchoredPosition.Y, 0.5f);
        models.Count = 0;
        Script.RunFrames(2);
        Assert.Empty(Rows(ui));
        Assert.Empty(Reported.Exceptions);
    }

    [Fact]
    public void A_grid_with_other_columns_can_still_be_scrolled_to_its_end()
    {
        var (ui, scroll) = ShowGrid();
        ui.Initialize(new Models(Entries(50)), new SimpleRendererTypeProvider(typeof(Row)));
        Script.RunFrames(5);
        scroll.VerticalPosition = 0.5f;
        Script.RunFrames(3);

        // With two columns the 50 models need 25 lines instead of 17. If the content kept its old
        // height, the last models could not be reached.
        ui.SetDimensions(new IntVector2(2, 0));
        Script.RunFrames(5);
        scroll.VerticalPosition = 0f;
        Script.RunFrames(3);

        Assert.Equal(["48", "49"], Rows(ui).TakeLast(2).Select(row => row.Model!.ToString()));
    }

    [Fact]
    public void Renderers_that_load_slowly_arrive_all_the_same()
    {
        // Assets now arrive only when Deliver is called. Loading may take several rounds, so the
        // loop alternates frames and deliveries instead of counting on one.
        Assets.IsSlow = true;
        var (ui, _) = ShowGrid();
        ui.Initialize(new SimpleRendererModelProvider(Entries(5)), new SimpleRendererTypeProvider(typeof(Row)));
        for (var i = 0; i < 20; i++)
        {
            Script.RunFrames(3);
            Assets.Deliver();
        }

        Assert.Equal(5, Rows(ui).Count);
    }

    [Fact]
    public void The_chosen_look_stays_with_the_chosen_model()
    {
        var view = ShowTiles();
        view.MakeRenderer = () => new SceneObject("tile", rect: true).AddComponent<Tile>();
        // The renderer callback is set before this, as the grid needs it to build tiles once it
        // has models.
        view.ModelsSource = Enumerable.Range(0, 100).Select(i => i.ToString()).ToList();
        Script.RunFrames(5);
        // Three columns in a width of 480 give tiles of 160 by 150, and with the gap of 10 a line
        // takes 160. A height of 500 touches four lines, and one is spare: 5 * 3 = 15.
        Assert.Equal(15, Tiles(view).Count);
        Tiles(view)[2].Click();
        Assert.Equal(2, view.SelectedIndex);

        view.ScrollRect.VerticalPosition = 0.5f;
        Script.RunFrames(3);
        Assert.NotEqual(0, view.FirstRendererIndex);
        // The selection belongs to model 2, now out of view. The tile that showed it has another
        // model and must have lost the look.
        Assert.DoesNotContain(Tiles(view), tile => tile.IsSelected);
        var first = view.FirstRendererIndex;
        Tiles(view)[1].Click();
        // A click on a used tile has to count from the first model now shown, not from the tile's
        // place among the renderers.
        Assert.Equal(first + 1, view.SelectedIndex);

        view.ResetPosition();
        Script.RunFrames(3);
        Assert.DoesNotContain(Tiles(view), tile => tile.IsSelected);
        var rect = view.RectTransform;
        rect.SizeDelta = new Vector2(480f, 780f);
        Script.RunFrames(3);
        // A height of 780 touches five lines of 160, and with the spare one that is 6 * 3 = 18.
        // Growing and shrinking again changes the set of renderers before the selection is looked
        // for.
        Assert.Equal(18, Tiles(view).Count);
        rect.SizeDelta = new Vector2(480f, 500f);

        view.ScrollRect.VerticalPosition = 0.5f;
        Script.RunFrames(3);
        Assert.Equal(view.SelectedIndex.ToString(), Assert.Single(Tiles(view), tile => tile.IsSelected).Model);

        view.ModelsSource = new List<string> { "a", "b" };
        Script.RunFrames(5);
        Assert.Equal(["a", "b"], Tiles(view).Select(tile => tile.Model));
        // The new list is far shorter than the old position, so its first tile must be near the
        // top again.
        Assert.True(Tiles(view)[0].RectTransform.AnchoredPosition.Y > -200f);
    }

    [Fact]
    public void Models_stand_in_their_order_also_after_a_list_that_needed_more_renderers()
    {
        var view = ShowTiles();
        // With both callbacks on the pool, tiles that a list gives up come back for the next one,
        // which is the situation this test needs.
        var pool = new ItemRendererPool(new TileFactory(), view.Container);
        (view.MakeRenderer, view.UnmakeRenderer) = (pool.GetInstance, pool.ReturnInstance);
        // The tall view comes first, so that the second round needs fewer tiles than the pool
        // already holds.
        foreach (var height in (float[])[780f, 500f])
        {
            // Emptying the list first gives the tiles back before the height changes.
            view.ModelsSource = new List<string>();
            view.RectTransform.SizeDelta = new Vector2(480f, height);
            view.ModelsSource = Enumerable.Range(0, 100).Select(i => i.ToString()).ToList();
            Script.RunFrames(5);
            foreach (var place in (float[])[0.9f, 0f, 0.5f])
            {
                view.ScrollRect.VerticalPosition = place;
                Script.RunFrames(5);
                // Sorts by what the eye sees, lines from the top and then from the left, whatever
                // the order in the scene. The models must then run on without a gap from
                // FirstRendererIndex.
                var shown = Tiles(view).OrderByDescending(tile => tile.RectTransform.AnchoredPosition.Y).ThenBy(tile => tile.RectTransform.AnchoredPosition.X);
                Assert.Equal(Enumerable.Range(view.FirstRendererIndex, Tiles(view).Count), shown.Select(tile => int.Parse(tile.Model!)));
            }
        }
    }

    private ItemRendererGridView ShowTiles()
    {
        WriteContent("templates/tiles.json", """
            {
              "name": "tiles", "rect": "center 480 500",
              "components": [
                { "type": "ScrollView", "id": "scroll", "fields": { "content": "#content", "movement": "Clamped" } },
                { "type": "ItemRendererGridView", "fields": { "scrollRect": "#scroll", "layoutGroup": "#content", "container": "#content" } }
              ],
              "children": [{ "name": "content", "id": "content", "components": [
                { "type": "ZephraGridLayout", "fields": { "constraintCount": 3, "spacing": [0, 10], "overrideAspectRatio": 1.0666667 } }] }]
            }
            """);
        var view = App.Resources.Load<Template>("templates/tiles").Instantiate(Managers.UIManager.GetLayer("Front")).Get<ItemRendererGridView>()!;
        // The index counts in ModelsSource, not among the tiles. The callback reads the source at
        // the time of the call, so it also suits a list that is set later.
        view.BindRenderer = (renderer, index) => ((Tile)renderer).SetModel((string)view.ModelsSource[index]!);
        return view;
    }

    private (ItemGridUI Grid, ScrollView Scroll) ShowGrid()
    {
        // Takes the grid's template from the test's output folder, so ItemGrid.json has to be
        // copied there by the build.
        WriteContent("templates/UI/ItemGrid.json", File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "ItemGrid.json")));
        // Three columns with gaps of 20 fill a width of 940, as 3 * 300 + 2 * 20 = 940, which is
        // where the cells of 300 come from.
        var data = JsonText.ReadObject("""
            { "type": "ItemGridUI", "width": -60, "height": 0, "dimensions_x": 3, "internal_padding_x": 20, "internal_padding_y": 20 }
            """);
        var grid = (ItemGridUI)UIBaseElementsMap.Create("ItemGridUI", data, Managers.UIManager.GetLayer("Front"))!;
        grid.SetPropertiesFromData(data);
        return (grid, grid.Get<ScrollView>()!);
    }

    /// <summary>
    /// Takes the first three rows in scene order and sorts just these by X, so it relies on rows
    /// lying line by line in the scene.
    /// </summary>
    private static List<string> FirstLine(Component grid) =>
        [.. Rows(grid).Take(3).OrderBy(row => row.RectTransform.AnchoredPosition.X).Select(row => row.Model!.ToString()!)];

    private static List<Tile> Tiles(Component view) => view.SceneObject.GetAllInChildren<Tile>();

    private sealed class TileFactory : IItemRendererFactory
    {
        public IItemRenderer CreateInstance() => new SceneObject("tile", rect: true).AddComponent<Tile>();

        public void Dispose()
        {
        }
    }

    /// <summary>
    /// Count can be lowered without touching the entries, and SetField tells listeners about it. It
    /// must not exceed the number of entries, or GetModelAt would read past the array.
    /// </summary>
    private sealed class Models(Entry[] entries) : ObservableObject, IRendererModelProvider
    {
        private int count = entries.Length;

        public int Count
        {
            get => count;
            set => SetField(ref count, value);
        }

        public object GetModelAt(int index) => entries[index];
    }
}

public sealed class Tile : Component, IItemRenderer<string>, ISelectable
{
    public event ItemRendererEventHandler? Clicked;

    public event ItemRendererEventHandler? Resized;

    public string? Model { get; private set; }

    public bool IsSelected { get; private set; }

    public void SetModel(string model) => Model = model;

    /// <summary>
    /// Drops the model but leaves IsSelected alone, so the look stays until Deselect is called. A
    /// view that reuses a tile has to do both.
    /// </summary>
    public void Reset() => Model = null;

    public void Select() => IsSelected = true;

    public void Deselect() => IsSelected = false;

    public void Click() => Clicked?.Invoke(this, new ItemRendererEventArgs(Model!, ""));

    public void Resize() => Resized?.Invoke(this, new ItemRendererEventArgs(Model!, ""));
}
