using System.Numerics;
using Engine;
using Engine.Drawing;
using Vyx2;
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Benchmarks;

/// <summary>The plaza without people and festivals, under a camera that pans.</summary>
internal static class RoomBenchmark
{
    public static void Run() => Surfaces.ForEach("room", new RuntimeOptions().WithGameNames(), (runtime, title) =>
    {
        _ = new Zephra.Core.EventBus();
        var plaza = App.Resources.Load<SceneObject>("rooms/basic_plaza");
        plaza.Get<AmbientMusic>()!.DestroyNow();
        plaza.GetInChildren<SkeletalMannequinRenderer>(includeInactive: true)!.SceneObject.DestroyNow();
        foreach (var prop in plaza.GetAllInChildren<PropInfo>(includeInactive: true).Where(prop => prop is { ConfigValue.Length: > 0, HideIfOn: false }))
            prop.SceneObject.SetActive(false);
        plaza.Instantiate();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.FieldOfView = 3f;
        camera.Near = 20f;
        camera.Transform.LocalEuler = new Vector3(30f, -45f, 0f);

        var times = Stopwatches.Compare(120, () => Pan(distance: 150f), () => Pan(distance: 260f));
        Console.WriteLine($"{title}: {times[0]:0.0} ms a frame, zoomed out {times[1]:0.0} ms");

        void Pan(float distance)
        {
            var eye = camera.Transform;
            eye.Position = new Vector3(-3f, 1f, 3f) + eye.Right * 3f * MathF.Sin((float)App.Clock.Time) - eye.Forward * distance;
            runtime.Loop.Step(1.0 / 60.0);
        }
    });
}
