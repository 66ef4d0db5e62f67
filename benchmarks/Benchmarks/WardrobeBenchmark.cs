/*
 * Measures how long the wardrobe takes to open, and how a frame scrolls in a shop with 2000
 * listings against one with 100. Visit is the frame for both: it times the opening until IsOnShow
 * holds, runs the given action while the wardrobe is open, then closes it and waits for the room.
 * Measure first makes six plain visits, then swaps the shop's data provider and does all scrolling
 * inside one more visit. The order matters, since the opening times are meant for the ordinary
 * shop.
 */
using System.Numerics;
using Crowd;
using Engine;
using Engine.UI;
using LocalBackend;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;

namespace Benchmarks;

/// <summary>How long the wardrobe takes until avatar and clothes show, and how a long shop scrolls beside a short one.</summary>
internal sealed class WardrobeBenchmark : GameBenchmark
{
    private const double WantedSeconds = 0.5;
    private const double WantedRatio = 1.1;
    private const int Frames = 150;

    /// <summary>Enough to fill the view at every place: at its ends a grid has a line less to show.</summary>
    private const int Few = 100;

    private const int Many = 2000;
    private const float Notches = 0.4f;

    private static ShopController? Shop => Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>();

    /// <summary>
    /// Three things must hold at once: the avatar has nothing left to load or rebuild, the shop
    /// sits in its container, and eight pictures have lost their spinners. Further pictures may
    /// still be loading.
    /// </summary>
    private static bool IsOnShow =>
        SkeletalAvatarPreview.Instance is { IsInitialized: true, AvatarRenderer: { CountToLoad: 0 } avatar } && !avatar.IsDirty()
        && Shop is { } shop && shop.Transform.Parent == WardrobeLayout.Find(WardrobeLayout.ShopContainer)
        && shop.GetAllInChildren<VYX2GameContentSnapshotUI>().Count(picture => !picture.Spinner.Visible) >= 8;

    public static void Run()
    {
        var data = Directory.CreateTempSubdirectory("wardrobe-").FullName;
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend") }));
        var player = Aside(() => Resident.SignUp(backend.Address, 0));
        Surfaces.ForEach("wardrobe", OptionsIn(data), (_, title) => new WardrobeBenchmark().Measure(title, backend.Address, player));
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();
        Directory.Delete(data, recursive: true);
    }

    private void Measure(string title, string backend, Resident player)
    {
        SignIn(backend, player);
        var visits = Enumerable.Range(0, 6).Select(_ => Visit(() => Play(seconds: 0.5))).ToList();
        // The middle of the five later visits: 0.30, 0.28, 0.41, 0.29 and 0.33 give 0.30. The
        // verdict takes the worse of this and the first visit.
        var later = visits.Skip(1).Order().ElementAt(2);
        Console.WriteLine($"{title}: it opens in {visits[0]:0.00} s at the first time, {later:0.00} s later {Target.AtMost(WantedSeconds, Math.Max(visits[0], later))}");

        foreach (var gender in (string[])["girls", "boys"])
        {
            var config = Managers.ShopConfigManager.GetShopConfig("wardrobe_shop_clothes_" + gender)!;
            config.Categories[0].DataProviderType = nameof(ManyListingsProvider);
            config.PageSize = 1000;
            // The wardrobe opens before Scroll sets a count, so the provider needs one already.
            ManyListingsProvider.Count = Few;
        }

        // The rounds that the rest of the machine has disturbed least count.
        List<(double Few, double Many)> rounds = [];
        // The rounds are played while Visit keeps the wardrobe open; the opening time it returns
        // is not used.
        Visit(() => rounds.AddRange(Enumerable.Range(0, 5).Select(_ => (Scroll(Few), Scroll(Many)))));
        var (few, many) = (rounds.Min(round => round.Few), rounds.Min(round => round.Many));
        Console.WriteLine($"{title}: a scrolled frame takes {many:0.00} ms with {Many} listings and {few:0.00} ms with {Few}, ratio {many / few:0.00} {Target.AtMost(WantedRatio, many / few)}");
    }

    /// <returns>The seconds that the opening took.</returns>
    private double Visit(Action stay)
    {
        var opening = Stopwatches.Time(() =>
        {
            FeatureManager.Instance.OpenFeature(FeatureType.Wardrobe, WardrobeModel.Mode.Shop);
            Play(() => IsOnShow);
        });
        stay();
        WardrobeController.CloseFeature();
        Play(seconds: 1);
        // The next visit must start from the room again, or its opening time would not be
        // comparable.
        Play(() => IsInRoom);
        return opening / 1000;
    }

    /// <returns>The median of the frames, in milliseconds.</returns>
    private double Scroll(int listings)
    {
        var times = new double[Frames];
        // Has to be set before the reload, which fetches the listings anew.
        ManyListingsProvider.Count = listings;
        var loading = Shop!.LoadItemsForSelectedCategories();
        Play(() => loading.IsCompleted);
        Play(seconds: 0.5);
        var (content, way) = (Shop.GetComponentById("grid")!.Get<ScrollView>()!.Content!, -Notches);
        App.Input.FeedMouse(ScreenPoint.FromWorld(Shop.Transform.Position, Managers.UIManager.Camera));
        for (var i = 0; i < Frames; i++)
        {
            // A wheel turn that leaves the content where it was means that an end is reached, so
            // the way is reversed. That still frame is timed too, but such frames are too few to
            // move the median, as long as the list is much longer than the view.
            var stood = content.AnchoredPosition;
            App.Input.FeedWheel(new Vector2(0f, way));
            times[i] = Stopwatches.Time(Step);
            if (content.AnchoredPosition == stood)
                way = -way;
        }

        return times.Order().ElementAt(Frames / 2);
    }
}
