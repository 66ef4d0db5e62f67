/*
 * Measures a page in the editor with ten avatars and forty stickers: opening it, a frame while a
 * sticker is dragged, and saving it back into the room. Fill adds the elements, lets Place spread
 * them over the view and returns the stickers, the last of them selected. Drag then moves that one
 * with fed mouse input. Measure deletes the stickers before it saves, so the saving is timed with
 * the avatars alone.
 */
using System.Numerics;
using Engine;
using Vyx2.Avatars;
using Vyx2.Creations;

namespace Benchmarks;

/// <summary>A full page in the editor, while one thing on it is dragged.</summary>
internal sealed class PageBenchmark : GameBenchmark
{
    private const int Avatars = 10;
    private const int Things = 40;

    public static readonly string[] Stickers = ["sticker_sun", "sticker_snail", "sticker_strawberry", "sticker_planet", "sticker_rainbow", "sticker_cactus", "sticker_cassette", "sticker_boat"];

    public static void ThroughOpenGl() => Run(Surfaces.ThroughOpenGl, "page through OpenGL");

    public static void InMemory() => Run(Surfaces.InMemory, "page in memory");

    private static void Run(Action<string, RuntimeOptions, Action<Runtime, string>> surface, string title)
    {
        using var town = new Town();
        surface(title, OptionsIn(town.Data), (_, _) => new PageBenchmark().Measure(title, town));
    }

    /// <returns>The things, of which the last one is selected.</returns>
    private static async Task<List<UGCElement>> Fill(ArtBookEditor editor)
    {
        for (var i = 0; i < Avatars; i++)
        {
            var avatar = await editor.AddElement(new AvatarElementModel((await AvatarModelHelper.LoadModelFromProfileId(OwnId, default))!, OwnId));
            // Two rows of five: avatar 7 stands at x = 2 * 3 - 6 = 0 and y = 1 * 7 - 6 = 1.
            Place(avatar!, i % 5 * 3f - 6f, i / 5 * 7f - 6f, 2.5f);
        }

        var things = new List<UGCElement>();
        for (var i = 0; i < Things; i++)
        {
            things.Add((await editor.AddElement(new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = Stickers[i % Stickers.Length] }))!);
            // Five rows of eight: the last, 39, lies at x = 7 * 1.9 - 6.6 = 6.7 and y = 4 * 3 - 6
            // = 6.
            Place(things[^1], i % 8 * 1.9f - 6.6f, i / 8 * 3f - 6f, 1f);
        }

        // Measure hands this same element to Drag, so the selection and the dragged thing must
        // stay one.
        editor.SetSelectedElement(things[^1]);
        return things;
    }

    private static void Place(UGCElement element, float x, float y, float scale)
    {
        var (view, place) = (App.Stage.MainCamera!.Transform, element.Transform);
        // Moves the element only across the view: its present share along the camera's right and
        // up is replaced by x and y, and its depth stays.
        place.Position += view.Right * (x - Vector3.Dot(place.Position, view.Right)) + view.Up * (y - Vector3.Dot(place.Position, view.Up));
        place.LocalScale = new Vector3(scale, scale, 1f);
    }

    private void Measure(string title, Town town)
    {
        SignIn(town.Backend, town.Player);
        var opening = Stopwatches.Time(OpenPage);
        Report.AtMost(2, opening / 1000, "s", $"{title}: from the click into the editor");

        Play(seconds: 2);
        var filling = Fill(ArtBookEditor.Instance!);
        // Frames go on while Fill awaits its elements. Result is read only after this, when it no
        // longer blocks.
        Play(() => filling.IsCompleted);
        Play(seconds: 2);

        Report.AtMost(1000.0 / 60, Drag(filling.Result[^1]), "ms", $"{title}: a frame with {Avatars} avatars and {Things} things, one of them dragged");

        // They were not bought, and nobody can save what is not his.
        foreach (var thing in filling.Result)
            ArtBookEditor.Instance!.DeleteElement(thing);
        var saving = Stopwatches.Time(() =>
        {
            var saved = App.Scenes.Find<ArtBookViewer>()!.Save(CancellationToken.None);
            Play(() => saved.IsCompleted);
            // Rethrows a failed save, which would otherwise pass for a quick one. The time also
            // covers the way back into the room.
            saved.GetAwaiter().GetResult();
            Return();
        });
        Report.AtMost(3, saving / 1000, "s", $"{title}: from the click that saves it back into the room");
    }

    private double Drag(UGCElement element)
    {
        var point = App.Stage.MainCamera!.WorldToScreen(element.GetGlobalCenter());
        var start = new Vector2(point.X, point.Y);
        App.Input.FeedMouse(start);
        // The step lets the pointer arrive over the element before the button goes down.
        Step();
        App.Input.FeedButton(0, down: true);
        var frame = 0;
        var time = Stopwatches.Compare(300, () =>
        {
            Step();
            // A circle of radius 100 that starts at the grabbed point, so the first move is no
            // jump. Near frame 47 the offset is (-100, 100), and a round takes about 188 frames.
            App.Input.FeedMouse(start + 100f * new Vector2(MathF.Cos(frame / 30f) - 1f, MathF.Sin(frame / 30f)));
            frame++;
        })[0];
        // The drag must be over before Measure deletes the element.
        App.Input.FeedButton(0, down: false);
        Step();
        return time;
    }
}
