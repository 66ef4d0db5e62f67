using Engine;

namespace Gallery;

/// <summary>Shows one thing in a window, for the hands of whoever builds it.</summary>
internal static class LiveStage
{
    private const float SecondsToPose = 1.5f;

    public static async void Show(IReadOnlyList<IGalleryKind> kinds, string name)
    {
        var kind = kinds.FirstOrDefault(kind => kind.Names.Contains(name)) ?? throw new ArgumentException($"There is no \"{name}\".");
        await kind.Show(name);

        // Pages hold buttons down for their picture.
        await App.Loop.Seconds(SecondsToPose);
        App.Input.ReleaseAll();
    }
}
