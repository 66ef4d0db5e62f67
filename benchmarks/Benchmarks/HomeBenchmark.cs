/*
 * Measures a furnished home on a local backend: entering it, a frame with visitors about, and
 * opening its editor. Run starts the backend, signs up the residents and grants the furniture
 * before the surface calls Measure, and clears up afterwards. Measure keeps playing frames while
 * the visitors act in tasks of their own. The editor is timed last, when they have gone.
 */
using Crowd;
using Engine;
using LocalBackend;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Benchmarks;

/// <summary>A home without a free square: how soon one stands in it and in its editor, what a frame costs with visitors, and what it costs to look on.</summary>
internal sealed class HomeBenchmark : GameBenchmark
{
    private const int Pieces = 60;
    private const int Visitors = 4;

    private static readonly string[] Furniture = ["fish_bowl", "chair_heart", "lamp_mushroom", "plant_heartleaf", "pouf_strawberry", "picture_easel"];

    public static void ThroughOpenGl() => Run(Surfaces.ThroughOpenGl, "home through OpenGL");

    public static void InMemory() => Run(Surfaces.InMemory, "home in memory");

    private static void Run(Action<string, RuntimeOptions, Action<Runtime, string>> surface, string title)
    {
        var data = Directory.CreateTempSubdirectory("home-").FullName;
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend") }));
        // The first resident is the player who owns the home, the other four are the visitors.
        var residents = Aside(() => Resident.SignUpMany(backend.Address, Visitors + 1));
        // Whole-number division: 60 pieces of 6 kinds give 10 of each. With 7 kinds it would be 8
        // of each, 56 in all.
        foreach (var piece in Furniture)
            backend.Control.GrantItem(residents[0].ProfileId, piece, Pieces / Furniture.Length);
        surface(title, OptionsIn(data), (_, _) => new HomeBenchmark().Measure(title, backend.Address, residents));
        // The backend keeps its data inside this folder, so it is stopped before the folder is
        // deleted.
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();
        Directory.Delete(data, recursive: true);
    }

    private void Measure(string title, string backend, Resident[] residents)
    {
        SignIn(backend, residents[0]);
        Furnish();
        var entering = Stopwatches.Time(EnterHome);
        var count = RoomViewer.Instance!.GetAllProps().Count(prop => prop.Model?.InventoryId is not null);
        Report.AtMost(2, entering / 1000, "s", $"{title}: from the click to standing in it, with {count} pieces");
        // The end of the title decides whether this is measured, so a new title in Run can switch
        // it off.
        if (title.EndsWith("memory", StringComparison.Ordinal))
            Report.AtMost(50, ShareOfCore(), "%", $"{title}: of a core, looking on");

        using var end = new CancellationTokenSource();
        var gathering = new Gathering();
        var home = CurrentMultiplayerChatRoom.Value!.CurrentRoomType;
        var coming = Task.Run(() => gathering.Enter(residents[1..], home));
        Play(() => coming.IsCompleted);
        var strolling = Task.Run(() => gathering.Stroll(end.Token, sit: false));
        // Four visitors and the player make five avatars; measuring sooner would time an emptier
        // room.
        Play(() => App.Scenes.FindAll<RoomAvatar>().Count == Visitors + 1);
        Play(seconds: 4);
        Report.AtMost(1000.0 / 60, Pan(), "ms", $"{title}: a frame with {App.Scenes.FindAll<RoomAvatar>().Count} avatars");
        // The stroll ends only through this token, and it must be over before the gathering it
        // uses is disposed.
        end.Cancel();
        Play(() => strolling.IsCompleted);
        Task.Run(async () => await gathering.DisposeAsync()).Wait();

        var opening = Stopwatches.Time(() =>
        {
            MyHomeModeController.Instance!.SwitchMode(MyHomeModeController.ModeType.edit);
            Play(() => CurrentMyHomeEditor.EditorUi is not null && App.Scenes.FindAll<AnimationInventoryItemRendererLoadable>().Count > 0);
        });
        Report.AtMost(2, opening / 1000, "s", $"{title}: from the click into the editor");
    }
}
