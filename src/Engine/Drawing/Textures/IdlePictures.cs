namespace Engine.Drawing;

/// <summary>
/// Frees the pixels of large pictures from rooms and screens that the player has left. A picture stays
/// as long as an object of a loaded scene shows it, even if that object is hidden or out of view.
/// </summary>
internal sealed class IdlePictures
{
    /// <summary>The fewest pixels for which freeing a picture pays.</summary>
    private const int LeastPixels = 128 * 128;

    private const double Period = 5;

    /// <summary>If at least this many bytes were released, the garbage collector is started to free them and to look for more.</summary>
    private const long WorthCollecting = 8 * 1024 * 1024;

    private static readonly TimeSpan RestOnCard = TimeSpan.FromSeconds(10);

    private readonly Lock adding = new();
    private readonly List<WeakReference<Texture>> pictures = [];
    private double due = Period;

    /// <summary>Registers a picture. Returns false if it is small, so that its pixels are never freed. May run on any thread.</summary>
    public bool Add(Texture texture)
    {
        if (texture.Width * texture.Height < LeastPixels)
            return false;

        lock (adding)
            pictures.Add(new WeakReference<Texture>(texture));
        return true;
    }

    /// <summary>Must be called after a frame was drawn, because drawing marks all visible pictures as used.</summary>
    public void Update()
    {
        if (App.Clock.RealTime < due)
            return;

        due = App.Clock.RealTime + Period;
        var scenes = App.Scenes.All;
        for (var i = 0; i < scenes.Count; i++)
            MarkShown(scenes[i]);
        MarkShown(App.Scenes.Kept);
        if (LetGo() >= WorthCollecting)
            PictureMemory.Collect();
        App.Stage.Surface?.FreeIdle(RestOnCard);
    }

    private static void MarkShown(Scene scene)
    {
        foreach (var root in scene.RootList)
            MarkShown(root);
    }

    private static void MarkShown(Transform transform)
    {
        var components = transform.SceneObject.Components;
        for (var i = 1; i < components.Count; i++)
        {
            if (components[i] is IPictured { Picture: { } picture })
                picture.MarkWanted();
        }

        for (var i = 0; i < transform.ChildCount; i++)
            MarkShown(transform.Children[i]);
    }

    private long LetGo()
    {
        var bytes = 0L;
        lock (adding)
        {
            pictures.RemoveAll(static picture => !picture.TryGetTarget(out var texture) || texture.IsDestroyed);
            foreach (var picture in pictures)
            {
                if (picture.TryGetTarget(out var texture))
                    bytes += texture.LetGoIfIdle();
            }
        }

        return bytes;
    }
}
