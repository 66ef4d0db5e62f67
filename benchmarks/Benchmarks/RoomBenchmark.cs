/*
 * Measures a frame of the empty plaza in two states of the year, near and zoomed out. Run first
 * fetches the year's days from a short-lived backend, then for each surface builds both plazas
 * side by side in one scene and moves one camera between them. The four cases are timed in turns,
 * so they share whatever else the machine is doing.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Gallery.Offline;
using LocalBackend;
using Vyx2;
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Benchmarks;

/// <summary>The plaza without people under a camera that pans: in spring, and on the day of the year that has most in it.</summary>
internal static class RoomBenchmark
{
    /// <summary>Both plazas are there all the time, so that neither is measured with what it costs to show it.</summary>
    private const float Apart = 5000f;

    /// <summary>
    /// The position in this list is also the plaza's number: 0 is spring and stands at x = 0, 1 is
    /// 31 December and stands at x = 5000. FindYear takes the year from the first entry.
    /// </summary>
    private static readonly DateOnly[] Days = [new(2027, 4, 25), new(2027, 12, 31)];

    public static void Run()
    {
        var year = Task.Run(FindYear).GetAwaiter().GetResult();
        Surfaces.ForEach("room", new RuntimeOptions().WithGameNames(), (runtime, title) =>
        {
            _ = new Zephra.Core.EventBus();
            var camera = new SceneObject("camera").AddComponent<Camera>();
            camera.FieldOfView = 3f;
            camera.Near = 20f;
            camera.Transform.LocalEuler = new Vector3(30f, -45f, 0f);
            foreach (var (index, day) in Days.Index())
            {
                var plaza = App.Resources.Load<SceneObject>("rooms/basic_plaza");
                // The mannequins go before the room is shown, so that the figure is that of the
                // room alone.
                plaza.GetAllInChildren<SkeletalMannequinRenderer>(includeInactive: true).ForEach(mannequin => mannequin.SceneObject.DestroyNow());
                plaza = QuietRoom.Show(plaza);
                plaza.Transform.Position = new Vector3(index * Apart, 0f, 0f);
                // Takes the last entry that has begun by that day, which relies on the list being
                // in order of date. It throws if none has begun.
                year.Last(days => days.First <= day).ShowIn(plaza);
            }

            var times = Stopwatches.Compare(120, () => Pan(0, distance: 150f), () => Pan(1, distance: 150f), () => Pan(0, distance: 260f), () => Pan(1, distance: 260f));
            Console.WriteLine($"{title}: {times[0]:0.0} ms a frame in spring and {times[1]:0.0} ms on 31 December, zoomed out {times[2]:0.0} and {times[3]:0.0} ms");

            void Pan(int plaza, float distance)
            {
                var eye = camera.Transform;
                // The eye sways up to 3 units to either side and stands back by the distance along
                // its own line of sight. For plaza 1 the point it sways around is x = 5000 - 3 =
                // 4997.
                eye.Position = new Vector3(plaza * Apart - 3f, 1f, 3f) + eye.Right * 3f * MathF.Sin((float)App.Clock.Time) - eye.Forward * distance;
                runtime.Loop.Step(1.0 / 60.0);
            }
        });
    }

    private static async Task<IReadOnlyList<TownDays>> FindYear()
    {
        // The backend is needed just to read the days and is shut down when the method returns.
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        return TownDays.Of(Days[0].Year, backend.Control);
    }
}
