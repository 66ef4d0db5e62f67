/*
 * Prepares the screen for list tests and supplies the model and the row they share. Show builds a
 * list from JSON, Entries makes its models, and Placed and Rows read back what the list did with
 * them: Placed goes by the elements of the content panels, Rows by the Row components in the
 * scene. Entry carries the height that Row reports as its space, so positions can be worked out by
 * hand.
 */
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

/// <summary>A list 300 wide and 250 high on an empty screen, whose rows are as high as their models say.</summary>
public abstract class ListFixture : ScreenFixture
{
    protected ListFixture()
    {
        App.Screen.Resize(1000, 1000);
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        Write("row", """{ "id": "row" }""");
    }

    protected static ItemListUI Show(string settings = "")
    {
        // The default renderer is left out as soon as the settings contain the text "renderer"
        // anywhere, even inside a longer key. The settings follow other members, so they must
        // begin with a comma.
        var renderer = settings.Contains("renderer") ? "" : """, "renderer": "Zephra.Tests.UI.Row" """;
        var data = JsonText.ReadObject($$"""
            { "width": 300, "height": 250, "dimensions_x": 1, "direction": 1, "constant_size_renderers": false{{renderer}} {{settings}} }
            """);
        var element = UIBaseElementsMap.Create<ItemListUI>(Managers.UIManager.GetLayer("Front"), data);
        element.SetPropertiesFromData(data);
        return element;
    }

    /// <summary>
    /// The names count from "0", so Entries(3) gives "0", "1" and "2", the texts that Placed
    /// returns.
    /// </summary>
    protected static Entry[] Entries(int count, float height = 100f) =>
        [.. Enumerable.Range(0, count).Select(i => new Entry(i.ToString()) { Height = height })];

    protected static IEnumerable<string> Placed(ItemListUI ui) =>
        ui.SceneObject.GetAllInChildren<ItemListContentPanel>().SelectMany(panel => panel.PanelElements).Select(element => element.Model.ToString()!);

    /// <summary>The rows on screen, from the top.</summary>
    protected static List<Row> Rows(Component within) =>
        [.. within.SceneObject.GetAllInChildren<Row>().Where(row => row.Model is not null).OrderByDescending(row => row.RectTransform.AnchoredPosition.Y)];
}

public sealed class Entry(string name) : IUpdatableModel
{
    public event Action? ModelUpdated;

    public float Height { get; set; }

    /// <summary>
    /// Makes Row.RenderModel throw, for tests of a model that cannot be drawn.
    /// </summary>
    public bool IsBroken { get; init; }

    public void Update() => ModelUpdated?.Invoke();

    public override string ToString() => name;
}

public sealed class Row : ItemListRendererClickable
{
    public List<string> Clicks { get; } = [];

    /// <summary>
    /// Counts finished drawings only, since a broken model throws before the count goes up.
    /// </summary>
    public int Drawn { get; private set; }

    public override string GetResourceId() => "row";

    public override void RenderModel()
    {
        if (((Entry)Model!).IsBroken)
            throw new FormatException("The model is broken.");
        Drawn++;
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, ((Entry)Model!).Height);

    protected override void SetupComponents()
    {
        // Image and Button are added in code because the "row" layout holds nothing but an id.
        // Button is set before the base call, which then finds it in place.
        SceneObject.AddComponent<Image>();
        Button = SceneObject.AddComponent<Button>();
        base.SetupComponents();
    }

    protected override void Click() => Clicks.Add(Model!.ToString()!);
}
