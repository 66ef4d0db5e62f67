/*
 * Times how long a screen of 200 elements takes to open within one frame, and what the next frame
 * costs. Open builds a template once; a round copies it, shows the copy and steps the loop, steps
 * again, and then destroys the copy. Build nests line groups in one another, so placing rows
 * inside columns inside the screen is part of what is timed.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Benchmarks;

/// <summary>Opening a screen of 200 elements: copying its template, laying it out and drawing it, all in one frame.</summary>
internal static class LayoutBenchmark
{
    private const double Wanted = 1000.0 / 60.0;
    /// <summary>
    /// A row counts as four elements, its panel, its icon and two texts, so 50 rows make 200. They
    /// are spread over five columns of ten.
    /// </summary>
    private const int Rows = 50;

    public static void Run() => Surfaces.ForEach("layout", new RuntimeOptions(), Open);

    private static void Open(Runtime runtime, string title)
    {
        var canvas = ScreenCanvas.Add(ScreenCanvas.AddCamera());
        var template = Build(canvas.Transform, new Sprite(Figures.DrawAtlas(0), new Rect(0f, 0f, 32f, 32f), border: new Vector4(8f)));
        // Hidden, the template adds nothing to the timed steps. Its copies have to be switched on
        // for the same reason.
        template.SetActive(false);

        SceneObject? screen = null;
        // The actions rely on running in turn, as the third destroys what the first has made;
        // otherwise screens would pile up and slow later rounds. The time of the third is not
        // printed.
        var times = Stopwatches.Compare(
            100,
            () =>
            {
                screen = template.Instantiate(canvas.Transform);
                screen.SetActive(true);
                runtime.Loop.Step(1.0 / 60.0);
            },
            () => runtime.Loop.Step(1.0 / 60.0),
            () => screen!.DestroyNow());
        Console.WriteLine(
            $"{title}: a screen of {Rows * 4} elements opens in {times[0]:0.00} ms {Target.AtMost(Wanted, times[0])}, " +
            $"the frame after it takes {times[1]:0.000} ms");
    }

    /// <summary>Rows of a picture and two texts on a panel, five columns of them.</summary>
    private static SceneObject Build(Transform parent, Sprite sprite)
    {
        var screen = Group<RowGroup>("screen", parent);
        screen.RectTransform.Stretch(20f, 20f, 20f, 20f);
        for (var column = 0; column < 5; column++)
        {
            var list = Group<ColumnGroup>("list", screen.Transform);
            for (var i = 0; i < Rows / 5; i++)
            {
                var row = Group<RowGroup>("row", list.Transform);
                row.Padding = new Padding(8, 8, 8, 8);
                row.ExpandsWidth = false;
                var panel = row.SceneObject.AddComponent<Image>();
                (panel.Sprite, panel.Type) = (sprite, ImageType.Sliced);
                new SceneObject("icon", row.Transform).AddComponent<Image>().Sprite = sprite;
                // The 10 is Rows / 5 written out, which keeps the labels distinct from Item 0 to
                // Item 49. Column 2 with i = 3 gives "Item 23" and "24 coins".
                AddText(row.Transform, $"Item {column * 10 + i}", 28f);
                AddText(row.Transform, $"{i * 7 + 3} coins", 20f);
            }
        }

        return screen.SceneObject;
    }

    private static T Group<T>(string name, Transform parent)
        where T : LineGroup, new()
    {
        var group = new SceneObject(name, parent, rect: true).AddComponent<T>();
        group.Spacing = 8f;
        return group;
    }

    private static void AddText(Transform parent, string content, float size)
    {
        var text = new SceneObject("text", parent).AddComponent<TextGraphic>();
        (text.Text, text.Size) = (content, size);
    }
}
