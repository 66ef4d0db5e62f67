/*
 * Measures which share of a processor core the game takes in memory while the player does nothing,
 * first in the plaza and then before the open wardrobe. Run starts a backend and signs up a player
 * in a temporary folder, and Measure does the rest inside the surface's callback.
 */
using Crowd;
using LocalBackend;
using Vyx2.Avatars;
using Vyx2.Core;

namespace Benchmarks;

/// <summary>How busy the game keeps a machine without a graphics card while the player only looks on.</summary>
internal sealed class QuietBenchmark : GameBenchmark
{
    public static void Run()
    {
        var data = Directory.CreateTempSubdirectory("quiet-").FullName;
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend") }));
        var player = Aside(() => Resident.SignUp(backend.Address, 0));
        Surfaces.InMemory("quiet", OptionsIn(data), (_, _) => new QuietBenchmark().Measure(backend.Address, player));
        // The backend keeps its data inside the folder, so it has to be gone before the folder is
        // deleted.
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();
        Directory.Delete(data, recursive: true);
    }

    private void Measure(string backend, Resident player)
    {
        SignIn(backend, player);
        Report.AtMost(50, ShareOfCore(), "%", "quiet: of a core, alone in the plaza");

        FeatureManager.Instance.OpenFeature(FeatureType.Wardrobe, WardrobeModel.Mode.Shop);
        // Waits until no part of the avatar is left to load, so that loading is not counted as
        // looking on.
        Play(() => SkeletalAvatarPreview.Instance is { IsInitialized: true, AvatarRenderer.CountToLoad: 0 });
        Report.AtMost(33, ShareOfCore(), "%", "quiet: of a core, before the open wardrobe");
    }
}
