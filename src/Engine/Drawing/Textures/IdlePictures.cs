namespace Engine.Drawing;

/// <summary>
/// Lets go of the large pictures of rooms and screens that the player has left. What an object of a scene shows stays, also
/// while it is hidden or outside the view.
/// </summary>
internal sealed class IdlePictures
{
    /// <summary>Smaller ones would gain little.</summary>
    private const int LeastPixels = 128 * 128;

    private const double Period = 5;

    /// <summary>From this many bytes on it is worth to look for more that has become garbage.</summary>
    private const long WorthCollecting = 8 * 1024 * 1024;

    private static readonly TimeSpan RestOnCard = TimeSpan.FromSeconds(10);

    private readonly Lock adding = new();
    private readonly List<WeakReference<Texture>> pictures = [];
    private double due = Period;

    /// <summary>Works on any thread; false for a small one, which keeps its pixels.</summary>
    public bool Add(Texture texture)
    {
        if (texture.Width * texture.Height < LeastPixels)
            return false;

        lock (adding)
            pictures.Add(new WeakReference<Texture>(texture));
        return true;
    }

    /// <summary>Called after a frame was drawn, which has asked for all that can be seen.</summary>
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
