/*
 * Measures how long avatars hold up the main loop as they are built and re-dressed. Run starts the
 * offline game, spawns one avatar, changes its top six times and then lets six more avatars enter.
 * After each change Wait steps the loop until the renderer has another skin, and reports the whole
 * time and the longest single step.
 */
using System.Diagnostics;
using Engine;
using Engine.Skeletons;
using Gallery.Offline;
using Vyx2;
using Vyx2.Avatars;

namespace Benchmarks;

/// <summary>How long a garment takes to show, and the longest frame while avatars are built. Drawing and downloads are not in it.</summary>
internal static class DressingBenchmark
{
    private const double WantedMilliseconds = 100;
    private const double LongestFrameMilliseconds = 50;
    private const double FrameSeconds = 1.0 / 60;

    private static readonly TimeSpan BetweenClicks = TimeSpan.FromSeconds(0.15);
    private static readonly string[] Tops = ["girl_top_hoodie", "girl_top_tee", "girl_top_blouse", "boy_top_hoodie", "boy_top_rocket", "boy_top_shirt"];

    public static void Run()
    {
        using var runtime = new Runtime(new RuntimeOptions().WithGameNames());
        OfflineFramework.Start();
        // Finishes the packer's preparation first, so that it isn't charged to the first avatar.
        SkinPacker.GetReady().Wait();
        var model = Outfit("girl_1");
        var dressed = Spawn(model, forRoom: false);
        var first = Wait(dressed).Longest;
        Console.WriteLine($"dressing: the very first avatar holds a frame for {first:0} ms {Target.AtMost(LongestFrameMilliseconds, first)}");

        // The clicks depend on ToList: it runs them here, in order, each one waiting for the
        // garment before. Otherwise the two Max calls below would each run them again.
        var changes = Tops.Select(top =>
        {
            Thread.Sleep(BetweenClicks);
            model.AddItem(new SimpleVyxAvatarItemModel { Asset = top, Types = [AvatarContentConstants.TypeTop] });
            return Wait(dressed);
        }).ToList();
        var (slowest, longest) = (changes.Max(change => change.Whole), changes.Max(change => change.Longest));
        Console.WriteLine($"dressing: a garment shows after {slowest:0} ms {Target.AtMost(WantedMilliseconds, slowest)}");
        Console.WriteLine($"dressing: its longest frame takes {longest:0} ms {Target.AtMost(LongestFrameMilliseconds, longest)}");

        // Each of the six avatars is awaited before the next is spawned, so their work doesn't
        // overlap.
        var entering = Enumerable.Range(1, 6).Max(number => Wait(Spawn(Outfit("boy_" + number), forRoom: true)).Longest);
        Console.WriteLine($"dressing: the longest frame while a player enters takes {entering:0} ms {Target.AtMost(LongestFrameMilliseconds, entering)}");
    }

    private static VyxAvatarModel Outfit(string name) => AvatarModelHelper.ParseRaw(App.Resources.Load<TextAsset>("outfits/" + name).Bytes);

    private static SkeletalAvatarRenderer Spawn(VyxAvatarModel model, bool forRoom)
    {
        // The bake settings are set before SetModel, which hands over the outfit to be built.
        var renderer = App.Resources.Load<Template>("templates/" + AvatarModelHelper.TEMPLATE_NAME).Instantiate().Get<SkeletalAvatarRenderer>()!;
        (renderer.BakeSkin, renderer.ForCrowds) = (forRoom, forRoom);
        renderer.SetModel(model);
        return renderer;
    }

    /// <summary>
    /// Call it while the old skin is still in place: whatever is there now counts as old, and the
    /// loop ends when a different one appears. Its clock starts here, after the caller's change.
    /// </summary>
    private static (double Whole, double Longest) Wait(SkeletalAvatarRenderer avatar)
    {
        var (before, whole, longest) = (avatar.GetCharacterSkin(), Stopwatch.StartNew(), 0.0);
        while (avatar.GetCharacterSkin() == before)
        {
            var frame = Stopwatch.StartNew();
            // Steps follow each other without a pause, so the whole time is that of the work and
            // not of a 60 Hz display.
            App.Loop.Step(FrameSeconds, draw: false);
            longest = Math.Max(longest, frame.Elapsed.TotalMilliseconds);
        }

        return (whole.Elapsed.TotalMilliseconds, longest);
    }
}
