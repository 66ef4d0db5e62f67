/*
 * Measures two costs of 200 short labels: laying them out with changed texts, and drawing them
 * compared with direct Skia calls. Run builds the labels with Add, changes all texts in each timed
 * round, and then hands the labels to BareLabels, which copies their texts and places. Both ways
 * of drawing use the same memory surface, so their ratio shows what the engine adds. BareLabels
 * must be created after the layout rounds, because the labels have no text before them.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using SkiaSharp;

namespace Benchmarks;

/// <summary>Two hundred short labels: measured and laid out with new words, and drawn beside bare calls.</summary>
internal static class TextBenchmark
{
    private const int Labels = 200;
    private const int Columns = 10;
    private const float Size = 18f;
    private const double WantedMilliseconds = 4.0;
    private const double WantedRatio = 1.5;

    private static readonly string[] Words = ["Coins", "Price 120", "Wardrobe", "Freunde", "Level 7", "Search", "Kaufen", "Tøj", "Gem", "Start"];

    public static void Run()
    {
        using var runtime = new Runtime();
        using var surface = new MemorySurface();
        runtime.Stage.Surface = surface;
        var canvas = ScreenCanvas.Add(ScreenCanvas.AddCamera());
        var labels = Enumerable.Range(0, Labels).Select(i => Add(canvas, i)).ToArray();

        var round = 0;
        var layout = Stopwatches.Compare(200, () =>
        {
            round++;
            for (var i = 0; i < labels.Length; i++)
            {
                // The round makes the texts differ from all earlier ones. Labels 0 and 10 both get
                // "Coins 1" in the first round, so each round brings ten new texts, each on twenty
                // labels.
                labels[i].Text = $"{Words[i % Words.Length]} {round}";
                // The results are dropped: asking for size and bounds is the work to be timed.
                _ = labels[i].GetPreferredSize(0f, 0f);
                _ = labels[i].RenderedBounds;
            }
        })[0];
        Console.WriteLine(
            $"texts: {Labels} new labels laid out in {layout:0.00} ms {Target.AtMost(WantedMilliseconds, layout)}");

        using var bare = new BareLabels(labels, runtime.Fonts);
        var times = Stopwatches.Compare(2000, () =>
        {
            // The texts no longer change here, so the stage is marked as changed before each step
            // to have something to draw.
            runtime.Stage.MarkChanged();
            runtime.Loop.Step(1.0 / 60.0);
        }, () =>
        {
            bare.Draw(surface.Begin()!);
            surface.End();
        });
        var ratio = times[0] / times[1];
        Console.WriteLine(
            $"texts: drawn in {times[0]:0.00} ms beside {times[1]:0.00} ms with bare calls, ratio {ratio:0.00} {Target.AtMost(WantedRatio, ratio)}");
    }

    private static TextGraphic Add(Canvas canvas, int number)
    {
        var label = new SceneObject("label", canvas.Transform, rect: true).AddComponent<TextGraphic>();
        label.Size = Size;
        label.RectTransform.SizeDelta = new Vector2(140f, 30f);
        // The row comes from a whole-number division: label 23 is in column 3 and row 2, at (-250,
        // -350).
        label.RectTransform.AnchoredPosition = new Vector2(number % Columns * 150f - 700f, number / Columns * 45f - 440f);
        return label;
    }

    /// <summary>The same labels at the same places, ready for the canvas.</summary>
    private sealed class BareLabels : IDisposable
    {
        private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };
        private readonly List<(SKTextBlob Letters, SKPoint Place)> labels = [];

        public BareLabels(IEnumerable<TextGraphic> originals, FontTable fonts)
        {
            var pixels = App.Screen.Height / 1000f;
            using var typeface = SKTypeface.FromFile(Path.Combine(fonts.Folder, "OpenSans-Regular.ttf"));
            using var font = new SKFont(typeface, Size * pixels) { Subpixel = true, Hinting = SKFontHinting.None };
            foreach (var original in originals)
            {
                var corner = original.RectTransform.AnchoredPosition - original.RectTransform.Size / 2f;
                // Turns units from the middle, y upwards, into pixels from the top left, y
                // downwards. On 1280 by 720 a unit is 0.72 pixels, so a corner at (-320, -365)
                // lands at (409.6, 622.8).
                var place = new SKPoint(App.Screen.Width / 2f + corner.X * pixels, App.Screen.Height / 2f - corner.Y * pixels);
                // The blob keeps what it needs of the font, which is disposed when the constructor
                // ends.
                labels.Add((SKTextBlob.Create(original.Text, font)!, place));
            }
        }

        public void Draw(SKCanvas canvas)
        {
            canvas.ResetMatrix();
            canvas.Clear(SKColors.Black);
            foreach (var (letters, place) in labels)
                canvas.DrawText(letters, place.X, place.Y, paint);
        }

        public void Dispose()
        {
            foreach (var (letters, _) in labels)
                letters.Dispose();
            paint.Dispose();
        }
    }
}
