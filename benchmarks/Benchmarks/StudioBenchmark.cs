/*
 * Measures the browser of player-made creations in two ways: the time of a scrolled frame with
 * many creations against few, and how often a picture is late when leafing. Run starts one
 * backend, signs up a player and two makers and publishes the pictures once; Surfaces.ForEach then
 * calls Measure for each kind of surface against that same backend. Measure signs in, lets Scroll
 * open and close the browser for each maker in turn, then opens it once more for Leaf. Open must
 * come before anything that uses Grid or the view model, because both are looked up in the open
 * view.
 */
using System.Numerics;
using Crowd;
using Engine;
using Engine.UI;
using LocalBackend;
using SkiaSharp;
using Vyx2.Creations;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Benchmarks;

/// <summary>How 500 creations scroll beside 20, and how long a player waits for the next one when he leafs through them.</summary>
internal sealed class StudioBenchmark : GameBenchmark
{
    private const double WantedRatio = 1.1;
    private const int Few = 20;
    private const int Many = 500;
    private const int Frames = 200;
    private const int Leaves = 20;
    private const float Notches = 0.4f;

    /// <summary>
    /// Looked up afresh at each use, because the browser is closed and reopened between rounds.
    /// Without an open browser this throws.
    /// </summary>
    private static ItemRendererGridView Grid => Managers.ViewManager.GetExistingViewByType<UgcBrowserView>()!.GetInChildren<ItemRendererGridView>()!;

    public static void Run()
    {
        var data = Directory.CreateTempSubdirectory("studio-").FullName;
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend") }));
        var player = Aside(() => Resident.SignUp(backend.Address, 0));
        // The count is also the number with which the maker signs up, so player and makers use 0,
        // 20 and 500 and do not share one.
        var makers = new[] { Few, Many }.ToDictionary(count => count, count => Publish(backend.Control, Aside(() => Resident.SignUp(backend.Address, count)).ProfileId, count));
        Surfaces.ForEach("studio", OptionsIn(data), (_, title) => new StudioBenchmark().Measure(title, backend.Address, player, makers));
        // The backend keeps its data inside the folder, so it has to be stopped before the folder
        // is deleted.
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();
        Directory.Delete(data, recursive: true);
    }

    private static string Publish(BackendControl backend, string maker, int count)
    {
        for (var i = 0; i < count; i++)
            backend.AddCreation(maker, UGCTypeStrings.ArtBooks, $"Page {i}", Picture(i));
        return maker;
    }

    private static byte[] Picture(int number)
    {
        using var bitmap = new SKBitmap(512, 512);
        using var canvas = new SKCanvas(bitmap);
        // Hues repeat after 360 numbers, but the circles' places repeat only after 512, so all 500
        // pictures differ: number 360 has the colours of number 0, with its first circle at x =
        // 104 instead of 0.
        canvas.Clear(SKColor.FromHsv(number * 37 % 360, 40, 95));
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < 40; i++)
        {
            paint.Color = SKColor.FromHsv((number + i) * 53 % 360, 60, 90);
            canvas.DrawCircle((number + i) * 97 % 512, i * 71 % 512, 30 + i, paint);
        }

        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private void Measure(string title, string backend, Resident player, Dictionary<int, string> makers)
    {
        SignIn(backend, player);

        // The rounds that the rest of the machine has disturbed least count.
        var rounds = Enumerable.Range(0, 4).Select(_ => (Few: Scroll(makers[Few]), Many: Scroll(makers[Many]))).ToList();
        // Each minimum is taken for itself: rounds of (2.0, 2.4) and (2.2, 2.1) give 2.0 and 2.1,
        // a ratio of 1.05.
        var (few, many) = (rounds.Min(round => round.Few), rounds.Min(round => round.Many));
        Console.WriteLine($"{title}: a scrolled frame takes {many:0.00} ms with {Many} creations and {few:0.00} ms with {Few}, ratio {many / few:0.00} {Target.AtMost(WantedRatio, many / few)}");

        Open(makers[Many]);
        var late = Leaf();
        Console.WriteLine($"{title}: the wheel turned at {late} of {Leaves} creations to which the player leafed, one each second {Target.Zero(late)}");
        Managers.ViewManager.CloseAll<UgcBrowserView>(force: false);
    }

    private void Open(string maker)
    {
        UGCBrowserManager.Instance.OpenForSpecificProfile(ProfileManager.Instance.GetOrCreateProfile(maker)!);
        // The view may be missing or still without its model; both count as not ready, as the next
        // line needs both.
        Play(() => Managers.ViewManager.GetExistingViewByType<UgcBrowserView>()?.ViewModel is not null);
        Managers.ViewManager.GetExistingViewByType<UgcBrowserView>()!.ViewModel!.ChangeCategoryCommand.Execute(UGCTypeStrings.ArtBooks);
        Play(() => Grid.ModelsSource.Count > 0 && Grid.RenderersRequired > 1);
        Play(seconds: 1);
    }

    /// <returns>The median of the frames, in milliseconds.</returns>
    private double Scroll(string maker)
    {
        Open(maker);
        var times = new double[Frames];
        // A negative way leads down the list. It turns once the last creation is among the
        // renderers: with 20 creations and 12 renderers, at first index 8.
        var (content, way) = (Grid.ScrollRect.Content!, -Notches);
        App.Input.FeedMouse(ScreenPoint.FromWorld(Grid.Transform.Position, Managers.UIManager.Camera));
        for (var i = 0; i < Frames; i++)
        {
            App.Input.FeedWheel(new Vector2(0f, way));
            // The wheel is fed before the clock starts, so the time covers the frame alone.
            times[i] = Stopwatches.Time(Step);

            // At its ends a list stands still and has a line less to draw: the short one would mostly be there.
            if (content.AnchoredPosition.Y < 1f)
                way = -Notches;
            else if (Grid.FirstRendererIndex + Grid.RenderersRequired >= Grid.ModelsSource.Count)
                way = Notches;
        }

        Managers.ViewManager.CloseAll<UgcBrowserView>(force: false);
        Play(seconds: 0.5);
        return times.Order().ElementAt(Frames / 2);
    }

    /// <returns>How many creations were not there at once.</returns>
    private int Leaf()
    {
        Managers.ViewManager.GetExistingViewByType<UgcBrowserView>()!.ViewModel!.OpenItemAtCommand.Execute(0);
        Play(() => Managers.UIManager.GetFirstInstanceOf<UGCPreview>() is { AssetState: LoadableState.Loaded });
        Play(seconds: 2);
        var preview = Managers.UIManager.GetFirstInstanceOf<UGCPreview>()!;
        var late = 0;
        for (var i = 0; i < Leaves; i++)
        {
            preview.GetComponentByName<ButtonUI>("Next")!.Button.Clicked.Invoke();
            // Exactly one frame passes between the click and the look at the wheel. More would
            // hide late pictures, none would give the preview no chance to react.
            Step();
            late += preview.GetComponentByName<UIBase>("Wheel")!.Visible ? 1 : 0;
            Play(seconds: 1);
        }

        preview.Close();
        Play(seconds: 1);
        return late;
    }
}
