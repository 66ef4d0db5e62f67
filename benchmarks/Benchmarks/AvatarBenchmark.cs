/*
 * Dresses 24 skeleton avatars and times each stage of their life on the main thread: dressing,
 * repacking and starting a bake. It then times whole engine frames against the same crowd drawn
 * through bare Skia calls. Run builds the avatars one after another, swaps in their baked skins,
 * adds the renderers and steps the loop once, so that BareAvatar.Of can copy posed triangles. Pose
 * comes last and advances the same avatars without drawing, to measure time and allocated bytes.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Skeletons;
using SkiaSharp;

namespace Benchmarks;

/// <summary>24 different avatars walking, baked as in a room, beside their triangles of one moment drawn with bare Skia calls.</summary>
internal static class AvatarBenchmark
{
    /// <summary>
    /// Dress sets the avatars out eight to a row, so 24 fill three rows.
    /// </summary>
    private const int Count = 24;
    /// <summary>
    /// About 90.6 pixels to a world unit. Positions are written in pixels and divided by this;
    /// BareAvatar.Of multiplies by it to get back to pixels.
    /// </summary>
    private const float PixelsPerUnit = 163f / 1.8f;
    private const double Frame = 1.0 / 60.0;

    /// <summary>
    /// One row for each kind of item, from which avatar n takes entry n % length. The lengths 2, 3,
    /// 4 and 5 repeat together only after 60 avatars, so 24 of them all differ.
    /// </summary>
    private static readonly string[][] Choices =
    [
        ["jaw_round", "jaw_square"], ["eyes_round", "eyes_almond"], ["brows_soft"], ["nose_button"], ["mouth_smile"],
        ["girl_hair_waves", "boy_hair_curls", "girl_hair_buns", "boy_hair_fringe", "girl_hair_bob"],
        ["girl_top_stripes", "boy_top_hoodie", "boy_top_tee"], ["girl_bottom_pleats", "boy_bottom_jeans", "boy_bottom_shorts", "girl_bottom_skirt"],
        ["girl_shoe_boots", "boy_shoe_sneakers"], ["girl_jacket_denim", "glasses_round", "headwear_beanie"],
    ];

    public static void Run() => Surfaces.ForEach("avatars", new RuntimeOptions(), (runtime, title) =>
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = true;
        camera.OrthographicSize = 360f / PixelsPerUnit;
        camera.Background = Color.Black;
        // Puts the camera over the middle of a 1280 by 720 picture, so that world zero falls on
        // its lower-left corner. BareAvatar.Of counts on this when it adds no offset to x and
        // takes y from 720.
        camera.Transform.Position = new Vector3(640f, 360f, -900f) / PixelsPerUnit;

        var (dressing, repacking, baking) = (new List<double>(), new List<double>(), new List<double>());
        var crowd = new List<SkeletonAnimator>();
        for (var number = 0; number < Count; number++)
        {
            // Loaded outside the stopwatch, so dressing doesn't include reading the garments.
            var outfit = Choices.Select(choice => App.Resources.Load<SkeletalJsonAsset>($"skeletons/items/{choice[number % choice.Length]}_asset")).ToList();
            dressing.Add(Stopwatches.Time(() => crowd.Add(Dress(number, outfit))));
            var skeleton = crowd[^1].Skeleton;
            // Must come before Bake, which replaces the skeleton's skin with the packed one. The
            // repacked skin serves the timing alone and is disposed at once.
            repacking.Add(Stopwatches.Time(() => SkinPacker.Repack(skeleton.Skin!, "repacked", new PackOptions(2048)).Dispose()));
            baking.Add(Bake(skeleton));
        }

        crowd.ForEach(avatar => avatar.SceneObject.AddComponent<SkeletonRenderer>());
        // Poses the crowd once before its triangles are copied. The bare side keeps this one
        // moment, while the engine goes on animating.
        runtime.Loop.Step(Frame);
        var bare = crowd.Select(BareAvatar.Of).ToList();
        var surface = runtime.Stage.Surface!;
        var times = Stopwatches.Compare(surface is MemorySurface ? 60 : 300, () => runtime.Loop.Step(Frame), () =>
        {
            var canvas = surface.Begin()!;
            canvas.Clear(SKColors.Black);
            bare.ForEach(avatar => avatar.Draw(canvas));
            surface.End();
        });

        var (posing, allocated) = Pose(crowd);
        Console.WriteLine(
            $"{title}: {times[0]:0.00} ms, bare calls {times[1]:0.00} ms, ratio {times[0] / times[1]:0.00} {Target.AtMost(1.5, times[0] / times[1])}, " +
            $"{bare.Average(avatar => avatar.Corners.Length / 3):0} triangles each; posing {posing:0.00} ms and {allocated} bytes {Target.Zero(allocated)}; " +
            $"main thread for one avatar: dressing {Median(dressing):0.0} ms, repacking {Median(repacking):0.0} ms {Target.AtMost(50, Median(repacking))}, " +
            $"starting a bake {Median(baking):0.0} ms");
    });

    /// <summary>
    /// Takes the upper of the two middle values when the count is even: of 24 times, the 13th
    /// smallest. A single slow first load hardly moves it.
    /// </summary>
    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);

    private static SkeletonAnimator Dress(int number, List<SkeletalJsonAsset> outfit)
    {
        var avatar = new SceneObject("avatar").AddComponent<SkeletonAnimator>();
        avatar.Asset = App.Resources.Load<SkeletalJsonAsset>("skeletons/avatar");
        // Avatar 9 stands in column 1 of row 1, at pixel (245, 260).
        avatar.Transform.Position = new Vector3(90f + number % 8 * 155f, 30f + number / 8 * 230f, 0f) / PixelsPerUnit;
        foreach (var item in outfit)
            avatar.Skeleton.Skin!.Append(avatar.Skeleton.Merge(item).Skin!);

        var mood = App.Resources.Load<SkeletalJsonAsset>("skeletons/items/default");
        // Four tracks run at once, one for each animation. The start time shifts by 0.37 for each
        // avatar, so that the crowd isn't in step.
        foreach (var (track, name) in ((string[])["walk", "mouth", "eyes", "eyebrows"]).Index())
            avatar.Tracks.SetAnimation(track, mood.Animations[name], loop: true).TrackTime = number * 0.37f;
        return avatar;
    }

    private static double Bake(Skeleton skeleton)
    {
        Task<PackedSkin> bake = null!;
        // Times the call that starts the bake, not the bake itself, which the loop below waits
        // for.
        var time = Stopwatches.Time(() => bake = SkinPacker.BakeAsync(skeleton.Skin!, skeleton, "baked", new PackOptions(1024, Gap: 2).ForCrowds(), CancellationToken.None));
        // Keeps stepping the main loop instead of blocking on the task, so that work queued for
        // the loop can run. A step of zero seconds moves no animation on.
        while (!bake.IsCompleted)
        {
            App.Loop.WaitForWork(TimeSpan.FromMilliseconds(5));
            App.Loop.Step(0);
        }

        skeleton.Skin = bake.Result.Skin;
        return time;
    }

    private static (double Time, long Allocated) Pose(List<SkeletonAnimator> crowd)
    {
        const int Frames = 600;
        var (time, allocated) = (0.0, 0L);
        // Created before the bytes are counted, so the delegate itself isn't among them.
        var play = () =>
        {
            for (var frame = 0; frame < Frames; frame++)
            {
                foreach (var avatar in crowd)
                {
                    avatar.Tracks.Update((float)Frame);
                    _ = avatar.Skeleton.Area;
                }
            }
        };

        // The first round meets every state of the face once.
        for (var round = 0; round < 2; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            time = Stopwatches.Time(play);
            // Each round overwrites the last, so the second is returned. The bytes cover all 600
            // frames of the whole crowd, whereas the time is divided down to one frame.
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        return (time / Frames, allocated);
    }

    private sealed record BareAvatar(SKPoint[] Points, SKPoint[] TexturePoints, ushort[] Corners, SKPaint Paint)
    {
        public static BareAvatar Of(SkeletonAnimator avatar)
        {
            // One run is asked for, starting at 0, so an avatar has one texture and one paint.
            // Positions are turned into pixels with y down: the origin of avatar 0 lands on (90,
            // 690).
            using var mesh = new TriangleMesh();
            var next = 0;
            var texture = avatar.Skeleton.Figure.FillRun(mesh, ref next)!;
            var place = avatar.Transform.Position;
            return new BareAvatar(
                [.. mesh.Positions.ToArray().Select(point => new SKPoint((place.X + point.X) * PixelsPerUnit, 720f - (place.Y + point.Y) * PixelsPerUnit))],
                [.. mesh.TexturePoints.ToArray().Select(point => new SKPoint(point.X, point.Y))],
                mesh.Indices.ToArray(),
                new SKPaint { Shader = texture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear)) });
        }

        public void Draw(SKCanvas canvas)
        {
            // Copied anew on each draw, so the bare time includes handing the triangles over.
            using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, Points, TexturePoints, null, Corners);
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, Paint);
        }
    }
}
